/**
 * Decides by account age, or by a list of testers, whether a popup is meant for a user. An
 * audience it does not know takes in whoever has a creation date.
 */
const NEW_FOR_DAYS = 7;

/** Who has no account, or none of a known age, counts as new. */
export function matchesAudience(
  audience: string,
  userCreatedAt: string | null | undefined,
  userId: string | null | undefined,
  testUserIds?: readonly string[] | null,
): boolean {
  if (audience === 'all') return true;
  // Without a list of testers every signed-in user passes; a guest never does.
  if (audience === 'test_devices') return !!userId && (!testUserIds?.length || testUserIds.includes(userId));
  if (!userCreatedAt) return audience === 'new_users';

  const cutOff = new Date();
  cutOff.setDate(cutOff.getDate() - NEW_FOR_DAYS);
  const createdAt = Date.parse(userCreatedAt);
  if (audience === 'new_users') return createdAt >= cutOff.getTime();
  if (audience === 'returning_users') return createdAt < cutOff.getTime();
  return true;
}
