import { claimProfile } from './store';
import type { UserProfile } from './userProfile';

let begun = 0;
/** Of each field, which save was answered last. */
const answered: { [Field in keyof UserProfile]?: number } = {};

/**
 * Saves something of this shopper's account, and then does what follows from it. Somebody else may have the phone by
 * then: the new shopper sees no message, no badge count and no failure. What was saved may be old by then, too, and
 * changes nothing: the shopper can close a sheet, and save something else, before the answer comes.
 */
export async function saveOwn<Field extends keyof UserProfile>(
  userId: string,
  field: Field,
  save: () => Promise<UserProfile[Field]>,
  onSaved: (changes: Partial<UserProfile>) => unknown,
): Promise<void> {
  const isStillHere = claimProfile(userId);
  const place = ++begun;
  try {
    const saved = await save();
    const isOld = place < (answered[field] ?? 0);
    if (!isOld) answered[field] = place;
    if (isStillHere()) await onSaved(isOld ? {} : { [field]: saved });
  } catch (failure) {
    if (isStillHere()) throw failure;
  }
}
