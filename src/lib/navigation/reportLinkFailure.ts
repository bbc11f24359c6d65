import { redactIncomingLink } from '@/lib/redactLink';
import { reportException } from '@korvanta/utils/crashReporter';
import { errorText } from '@korvanta/utils/errorText';

/** Tells the team of a link that could not be followed, without what nobody may see of it. */
export function reportLinkFailure(
  link: string,
  error: unknown,
  { extra, tags }: { extra: Record<string, unknown>; tags: Record<string, string> },
): void {
  const shown = redactIncomingLink(link);
  reportException(error, {
    extra: {
      original_path: shown,
      path_length: link.length,
      contains_dealhash: link.includes('dealHash'),
      contains_collection: link.includes('collection'),
      error_message: errorText(error),
      ...extra,
    },
    tags: { ...tags, path_prefix: shown.slice(0, 50) },
  });
}
