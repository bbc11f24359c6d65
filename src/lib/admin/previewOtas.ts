/*
 * Fetches the preview updates of open pull requests, checks their shape and picks the channel for
 * a number typed by an admin. A reply passes through readPreviewOtas before anything else sees it,
 * so findPreviewChannel can rely on the three required fields. A pull request may appear several
 * times, once for each runtime.
 */
import { platformName } from '@/lib/platform/device';
import { WEB_API_BASE_URL } from '@korvanta/constants';
import { asText } from '@korvanta/utils/texts';

/** The update of one open pull request, for one runtime. */
export interface PreviewOta {
  prNumber: number;
  channel: string;
  runtimeVersion: string;
  commitHash?: string;
  title?: string;
  message?: string;
  createdAt?: string;
}

const NOT_A_LIST = 'The reply is no list of previews';

function readPreview(item: Partial<PreviewOta> | null): PreviewOta {
  // A null entry becomes an empty object here, and then fails the check below with the same
  // message as other bad entries.
  const { prNumber, channel, runtimeVersion, commitHash, title, message, createdAt } = item ?? {};
  if (typeof prNumber !== 'number' || typeof channel !== 'string' || typeof runtimeVersion !== 'string') {
    throw new Error(NOT_A_LIST);
  }
  return {
    prNumber,
    channel,
    runtimeVersion,
    commitHash: asText(commitHash),
    title: asText(title),
    message: asText(message),
    createdAt: asText(createdAt),
  };
}

/** Fails for a reply of the wrong kind. */
export function readPreviewOtas(reply: unknown): PreviewOta[] {
  // A reply without previews means an empty list; a reply of null throws at this access.
  const previews = (reply as { previews?: unknown }).previews ?? [];
  if (!Array.isArray(previews)) throw new Error(NOT_A_LIST);
  // One bad entry fails the whole list.
  return previews.map(readPreview);
}

export async function fetchPreviewOtas(runtimeVersion: string | null): Promise<PreviewOta[]> {
  // Spreading null adds nothing, so an unknown runtime leaves the parameter out instead of sending
  // the text "null".
  const query = new URLSearchParams({ ...(runtimeVersion && { runtimeVersion }), platform: platformName });
  const reply = await fetch(`${WEB_API_BASE_URL}/api/internal/preview-otas?${query}`, {
    credentials: 'omit',
  });
  if (!reply.ok) throw new Error(`HTTP ${reply.status}`);
  return readPreviewOtas(await reply.json());
}

/** A build that does not know its runtime may try every preview. */
export const isForeignRuntime = (preview: PreviewOta, runtime: string | null): boolean =>
  !!runtime && preview.runtimeVersion !== runtime;

/** The channel of a pull request's preview, or why it cannot be loaded. */
export function findPreviewChannel(
  previews: readonly PreviewOta[],
  input: string,
  runtime: string | null,
): { channel: string } | { refusal: string } {
  // parseInt stops at the first character that is no digit: "12a" looks up 12, while "#12" is no
  // number.
  const number = parseInt(input, 10);
  if (Number.isNaN(number)) return { refusal: 'Enter a PR number.' };
  const candidates = previews.filter(({ prNumber }) => prNumber === number);
  // The fallback to the first candidate serves two cases: an unknown runtime, which may load it,
  // and a foreign one, whose refusal names the runtime it needs.
  const pick = candidates.find(({ runtimeVersion }) => runtimeVersion === runtime) ?? candidates[0];
  if (!pick) return { refusal: `No preview OTA for PR #${number}.` };
  if (!isForeignRuntime(pick, runtime)) return { channel: pick.channel };
  return { refusal: `PR #${number} needs the ${pick.runtimeVersion} binary · this build is ${runtime}.` };
}
