import { addBreadcrumb, reportException } from '@korvanta/utils/crashReporter';

/** What any phone meets in daily use. */
const EXPECTED_FAILURES = [
  /failed to check for update/i,
  /failed to download (remote|new) update/i,
  /failed to download asset/i,
  /failed to load all assets/i,
  /^unknown error:/i,
  /timed? ?out/i,
  /offline|network|internet|connection|unable to resolve host|unknownhost/i,
  /not supported when expo-updates is not enabled/i,
];

export function toOtaError(failure: unknown): Error {
  if (failure instanceof Error) return failure;
  const hasMessage = typeof failure === 'object' && failure !== null && 'message' in failure;
  return Object.assign(new Error(String(hasMessage ? failure.message : failure)), { name: 'OtaUpdateError' });
}

export const isExpectedOtaFailure = ({ message }: Error): boolean =>
  EXPECTED_FAILURES.some((pattern) => pattern.test(message));

/** An expected failure is only noted for later reports; any other is a report of its own. */
export function reportOtaFailure(failure: unknown, source: string, extra: Record<string, unknown>): void {
  const error = toOtaError(failure);
  if (isExpectedOtaFailure(error)) {
    addBreadcrumb({ category: 'ota', level: 'warning', message: error.message, data: { source, ...extra } });
  } else {
    reportException(error, { level: 'warning', tags: { source }, extra });
  }
}
