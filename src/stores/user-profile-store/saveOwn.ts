import { claimProfile } from './store';

/**
 * Saves something of this shopper's account, and then does what follows from it. Somebody else may have the phone by
 * then: the new shopper sees no message, no badge count and no failure.
 */
export async function saveOwn<Saved>(
  userId: string,
  save: () => Promise<Saved>,
  onSaved: (saved: Saved) => unknown,
): Promise<void> {
  const isStillHere = claimProfile(userId);
  try {
    const saved = await save();
    if (isStillHere()) await onSaved(saved);
  } catch (failure) {
    if (isStillHere()) throw failure;
  }
}
