import { claimProfile } from './store';

/**
 * Saves something of this shopper's account, and then does what follows from it. Somebody else may have the phone by
 * then: the new shopper sees no message, no badge count and no failure.
 */
export async function saveOwn(
  userId: string,
  save: () => Promise<unknown>,
  onSaved: () => unknown,
): Promise<void> {
  const isStillHere = claimProfile(userId);
  try {
    await save();
  } catch (failure) {
    if (isStillHere()) throw failure;
  }
  if (isStillHere()) await onSaved();
}
