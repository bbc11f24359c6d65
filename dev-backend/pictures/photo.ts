import { createHash, randomUUID } from 'node:crypto';
import { mkdir, readFile, rename, writeFile } from 'node:fs/promises';
import { join } from 'node:path';

import sharp, { type Sharp } from 'sharp';

const DRAWN_SIZE = 'width="800" height="800"';
const USUAL_SIDE = 500;
const LARGEST_SIDE = 1600;
/** How the retailers are told the size of a picture. */
const ASKED_SIDE = /(?:[._][SU]L|odnWidth=|maxWidth=|\/s-l|resize-h)(\d+)/;
/** A picture takes a while to make, so all backends of a checkout share them. */
const KEPT = join(__dirname, '../../.cache/photos');

const TYPEFACE = join(__dirname, '../../assets/fonts/PlusJakartaSans-Bold.ttf');
let typeface: Promise<unknown> | undefined;

/** Once a text has been set in a font's file, drawings find it by its name; a font of their own is ignored. */
const loadTypeface = () =>
  (typeface ??= sharp({ text: { text: 'Korvanta', fontfile: TYPEFACE } })
    .png()
    .toBuffer());

const FORMATS = {
  jpeg: (picture: Sharp) => picture.flatten({ background: '#fff' }).jpeg({ quality: 90 }),
  webp: (picture: Sharp) => picture.webp({ quality: 90, smartSubsample: true }),
};

async function develop(drawing: string, format: keyof typeof FORMATS, width?: number): Promise<Response> {
  const name = createHash('sha256')
    .update(`${drawing}${width ?? ''}`)
    .digest('hex');
  const file = join(KEPT, `${name}.${format}`);
  const bytes = await readFile(file).catch(async () => {
    await loadTypeface();
    const made = await FORMATS[format](
      sharp(Buffer.from(drawing)).resize({ width, withoutEnlargement: true }),
    ).toBuffer();
    const unfinished = `${file}.${randomUUID()}`;
    await mkdir(KEPT, { recursive: true });
    await writeFile(unfinished, made);
    await rename(unfinished, file);
    return made;
  });
  const headers = { 'content-type': `image/${format}`, 'cache-control': 'public, max-age=86400' };
  return new Response(new Uint8Array(bytes), { headers });
}

/** A drawn product as retailers serve theirs: a JPEG, of the size that its address asks for. */
export function productPhoto(drawing: string, address: string): Promise<Response> {
  const side = Math.min(Number(ASKED_SIDE.exec(address)?.[1]) || USUAL_SIDE, LARGEST_SIDE);
  return develop(drawing.replace(DRAWN_SIZE, `width="${side}" height="${side}"`), 'jpeg');
}

/** Any other drawing as the media host serves it: in pixels, no wider than asked, and with its ground left clear. */
export const mediaPicture = (drawing: string, width?: number): Promise<Response> =>
  develop(drawing, 'webp', width);
