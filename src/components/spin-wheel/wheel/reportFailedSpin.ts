import { reportMessage } from '@korvanta/utils/crashReporter';

import type { SpinFailure } from '../spinAwards';

interface Spin {
  wonAmount: number;
  isBonus: boolean;
  userId: string | undefined;
  spinAt: string;
}

export function reportFailedSpin(
  { message, code, status, details }: SpinFailure,
  { isBonus, ...spin }: Spin,
): void {
  reportMessage('Daily spin save failed', {
    level: 'error',
    fingerprint: ['daily-spin-save-failed', code ?? (status ? `http-${status}` : 'unknown')],
    tags: {
      'spin.error_code': code ?? 'unknown',
      'spin.http_status': String(status || 'unknown'),
      'spin.won_amount': String(spin.wonAmount),
      'spin.bonus': String(isBonus),
    },
    extra: {
      ...spin,
      message,
      code,
      status,
      details,
      deviceTimezone: Intl.DateTimeFormat().resolvedOptions().timeZone,
      reportedAt: new Date().toISOString(),
    },
  });
}
