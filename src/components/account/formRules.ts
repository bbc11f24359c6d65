import {
  matchesAccountDeletionConfirmation,
  type AccountDeletionVerification,
} from '@/lib/account/accountDeletion';
import { isEmailAddress } from '@korvanta/utils/isEmailAddress';

/* What each form objects to, as keys of its own texts. The forms differ on purpose. */

const SHORTEST_PASSWORD = 6;

const isBlank = (text: string) => text.trim() === '';

interface NewPassword {
  newPassword: string;
  confirmPassword: string;
}

export function resetProblems({ newPassword, confirmPassword }: NewPassword) {
  const length = newPassword.length < SHORTEST_PASSWORD ? 'passwordTooShort' : undefined;
  const match = confirmPassword === newPassword ? undefined : 'passwordsNotMatch';
  return {
    newPassword: isBlank(newPassword) ? 'passwordRequired' : length,
    confirmPassword: isBlank(confirmPassword) ? 'passwordRequired' : match,
  } as const;
}

export function passwordChangeProblems(entries: NewPassword & { currentPassword: string }) {
  const { currentPassword, newPassword, confirmPassword } = entries;
  const length = newPassword.length < SHORTEST_PASSWORD ? 'passwordMinLength' : undefined;
  const match = confirmPassword === newPassword ? undefined : 'passwordsNotMatch';
  return {
    currentPassword: isBlank(currentPassword) ? 'currentPasswordRequired' : undefined,
    newPassword: isBlank(newPassword) ? 'newPasswordRequired' : length,
    confirmPassword: isBlank(confirmPassword) ? 'confirmPasswordRequired' : match,
  } as const;
}

export function emailChangeProblems(
  entries: { newEmail: string; password: string },
  requiresPassword: boolean,
) {
  const form = isEmailAddress(entries.newEmail.trim()) ? undefined : 'invalidEmail';
  return {
    newEmail: isBlank(entries.newEmail) ? 'newEmailRequired' : form,
    password: requiresPassword && !entries.password ? 'passwordRequired' : undefined,
  } as const;
}

export function deletionProblems(
  { password, email, confirmation }: { password: string; email: string; confirmation: string },
  proof: AccountDeletionVerification | null,
  keyword: string,
) {
  const match = matchesAccountDeletionConfirmation(confirmation, keyword)
    ? undefined
    : 'confirmationMismatch';
  return {
    password: proof === 'password' && isBlank(password) ? 'passwordRequired' : undefined,
    email: proof === 'email' && isBlank(email) ? 'emailRequired' : undefined,
    confirmation: isBlank(confirmation) ? 'confirmationRequired' : match,
  } as const;
}
