import type { PhotoSource, PickedPhoto } from './photoPicker';

export type { PhotoSource, PickedPhoto };

const LONGEST_SIDE = 1024;
const QUALITY = 0.7;

/** Choosing a file is the permission. */
export const requestPhotoPermission = async (_source: PhotoSource): Promise<boolean> => true;

function chooseFile(source: PhotoSource): Promise<File | undefined> {
  const input = Object.assign(document.createElement('input'), { type: 'file', accept: 'image/*' });
  if (source === 'camera') input.capture = 'user';
  return new Promise((resolve) => {
    input.onchange = input.oncancel = () => resolve(input.files?.[0]);
    input.click();
  });
}

/** A browser neither crops nor shrinks, so the middle square is cut out here. Fails on a file that is no picture. */
export async function pickSquarePhoto(source: PhotoSource): Promise<PickedPhoto | null> {
  const file = await chooseFile(source);
  if (!file) return null;
  const picture = await createImageBitmap(file);
  const cut = Math.min(picture.width, picture.height);
  const side = Math.min(cut, LONGEST_SIDE);
  const canvas = Object.assign(document.createElement('canvas'), { width: side, height: side });
  const paint = canvas.getContext('2d')!;
  // What is see-through would turn black.
  paint.fillStyle = '#FFFFFF';
  paint.fillRect(0, 0, side, side);
  paint.imageSmoothingQuality = 'high';
  paint.drawImage(picture, (picture.width - cut) / 2, (picture.height - cut) / 2, cut, cut, 0, 0, side, side);
  picture.close();
  return { uri: canvas.toDataURL('image/jpeg', QUALITY), mimeType: 'image/jpeg' };
}

export const readPhotoBytes = async ({ uri }: PickedPhoto): Promise<ArrayBuffer> =>
  (await fetch(uri)).arrayBuffer();
