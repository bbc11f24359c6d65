import { getAccountDeletionVerification } from '@/lib/account/accountDeletion';

import { deletionProblems, emailChangeProblems, passwordChangeProblems, resetProblems } from './formRules';

jest.mock('@/lib/supabase', () => ({}));

const found = (problems: object) => Object.values(problems).filter(Boolean);

test.each([
  ['abcde', 'abcde', ['passwordTooShort'], ['passwordMinLength']],
  ['abcde ', 'abcde ', [], []],
  ['abcdef', 'abcdef ', ['passwordsNotMatch'], ['passwordsNotMatch']],
  [
    '      ',
    '',
    ['passwordRequired', 'passwordRequired'],
    ['newPasswordRequired', 'confirmPasswordRequired'],
  ],
])('a new password %j, repeated as %j', (newPassword, confirmPassword, onReset, onChange) => {
  expect(found(resetProblems({ newPassword, confirmPassword }))).toEqual(onReset);
  expect(found(passwordChangeProblems({ currentPassword: 'old', newPassword, confirmPassword }))).toEqual(
    onChange,
  );
});

test.each([
  [' a@b.c ', false, []],
  ['a@b.', false, ['invalidEmail']],
  [' ', true, ['newEmailRequired', 'passwordRequired']],
])('a new address %j', (newEmail, requiresPassword, problems) =>
  expect(found(emailChangeProblems({ newEmail, password: '' }, requiresPassword))).toEqual(problems),
);

test.each([
  [['google', 'email'], 'delete account', ['passwordRequired', 'confirmationMismatch']],
  [['google'], '', ['emailRequired', 'confirmationRequired']],
  [['apple'], ' DELETE ACCOUNT ', []],
  [['apple', 'google'], 'DELETE ACCOUNT', ['emailRequired']],
  [[], 'DELETE ACCOUNT', ['emailRequired']],
])('deleting an account of %j with %j alone', (providers, confirmation, problems) => {
  const proof = getAccountDeletionVerification(providers.map((provider) => ({ provider })));
  expect(found(deletionProblems({ password: '', email: '', confirmation }, proof, 'DELETE ACCOUNT'))).toEqual(
    problems,
  );
});
