import { updateAccount } from '@/lib/auth/updateAccount';
import { LOG_CONTEXTS, logger } from '@/lib/logger';
import { readPhotoBytes, type PickedPhoto } from '@/lib/platform/photoPicker';
import { supabase } from '@/lib/supabase';

const CONTENT_TYPES = { jpg: 'image/jpeg', png: 'image/png', webp: 'image/webp' } as const;

type Extension = keyof typeof CONTENT_TYPES;

const EXTENSIONS = Object.keys(CONTENT_TYPES) as Extension[];

const bucket = () => supabase.storage.from('avatars');
const pathOf = (userId: string, extension: Extension) => `${userId}/avatar.${extension}`;

async function tidy(complaint: string, step: () => Promise<{ error: unknown }>): Promise<void> {
  const { error } = await step().catch((failure: unknown) => ({ error: failure }));
  if (error) logger.error({ context: LOG_CONTEXTS.UI }, complaint, error);
}

/**
 * Makes this address the shopper's picture, and gives it back; the empty text removes it. Once the row holds it the
 * change is done: what fails after that is only logged.
 */
export async function storeAvatar(userId: string, address: string, keptFile?: Extension): Promise<string> {
  const { error } = await supabase.rpc('update_user_avatar_url', {
    user_id: userId,
    new_avatar_url: address,
  });
  if (error) throw error;
  await tidy('Failed to sync avatar to auth metadata:', () =>
    updateAccount(userId, { avatar_url: address || null }),
  );
  const stale = EXTENSIONS.filter((extension) => extension !== keptFile).map((extension) =>
    pathOf(userId, extension),
  );
  await tidy('Failed to delete stale avatar objects:', () => bucket().remove(stale));
  return address;
}

export async function uploadAvatar(userId: string, photo: PickedPhoto): Promise<string> {
  const extension = EXTENSIONS.find((known) => CONTENT_TYPES[known] === photo.mimeType) ?? 'jpg';
  const path = pathOf(userId, extension);
  const bytes = await readPhotoBytes(photo);
  const { error } = await bucket().upload(path, bytes, {
    contentType: CONTENT_TYPES[extension],
    upsert: true,
  });
  if (error) throw error;
  // The path stays the same from one photo to the next, and caches go by the address.
  return storeAvatar(userId, `${bucket().getPublicUrl(path).data.publicUrl}?v=${Date.now()}`, extension);
}
