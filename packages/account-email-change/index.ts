export const EMAIL_CHANGE_CODE_LENGTH = 6;
export const EMAIL_CHANGE_CODE_TTL_MINUTES = 15;
export const EMAIL_CHANGE_RESEND_COOLDOWN_SECONDS = 60;

const MESSAGE_KEYS = {
  invalid_email: 'validation.invalidEmail',
  same_email: 'validation.sameEmail',
  email_in_use: 'validation.emailInUse',
  password_required: 'validation.passwordRequired',
  password_incorrect: 'validation.passwordIncorrect',
  rate_limited: 'validation.rateLimited',
  send_failed: 'validation.sendFailed',
  no_pending_request: 'validation.noPendingRequest',
  code_expired: 'validation.codeExpired',
  code_invalid: 'validation.codeInvalid',
  too_many_attempts: 'validation.tooManyAttempts',
  update_failed: 'validation.updateFailed',
} as const;

export type EmailChangeErrorCode = keyof typeof MESSAGE_KEYS;

export interface EmailChangeFailure {
  success: false;
  error: EmailChangeErrorCode;
  retryAfterSeconds?: number;
  attemptsRemaining?: number;
}

export type EmailChangeResult = { success: true; newEmail?: string } | EmailChangeFailure;

export const isEmailChangeErrorCode = (value: unknown): value is EmailChangeErrorCode =>
  typeof value === 'string' && Object.hasOwn(MESSAGE_KEYS, value);

export const emailChangeErrorKey = (code: string) =>
  MESSAGE_KEYS[isEmailChangeErrorCode(code) ? code : 'update_failed'];

/** After these the mailed code is of no more use. */
export const isTerminalConfirmEmailChangeError = (code: EmailChangeErrorCode): boolean =>
  ['code_expired', 'too_many_attempts', 'no_pending_request', 'email_in_use'].includes(code);
