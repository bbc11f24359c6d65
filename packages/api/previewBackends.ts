import { STAGING_VANDRELL_URL } from '@korvanta/constants';

/** A backend that runs for a pull request. */
export interface PreviewBackend {
  url: string;
  pr_number: number;
  sha?: string;
  owner?: string;
  healthy?: boolean;
}

/** The preview backends that are running, for an admin's token. */
export async function fetchPreviewBackends(token: string): Promise<PreviewBackend[]> {
  const reply = await fetch(`${STAGING_VANDRELL_URL}/previews`, {
    headers: { Authorization: `Bearer ${token}` },
  });
  if (!reply.ok) throw new Error(`Failed to fetch preview backends (${reply.status})`);
  return ((await reply.json()) as { previews?: PreviewBackend[] }).previews ?? [];
}
