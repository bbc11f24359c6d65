import { createHash, randomUUID } from 'node:crypto';
import { mkdir, readFile, rename, writeFile } from 'node:fs/promises';
import { join } from 'node:path';

import sharp from 'sharp';

const DRAWN_SIZE = 'width="800" height="800"';
const USUAL_SIDE = 500;
const LARGEST_SIDE = 1600;
/** How the retailers are told the size of a picture. */
const ASKED_SIDE = /(?:[._][SU]L|odnWidth=|maxWidth=|\/s-l|resize-h)(\d+)/;
/** A photo takes a while to make, so all backends of a checkout share them. */
const KEPT = join(__dirname, '../../.cache/photos');

async function develop(drawing: string, file: string): Promise<Buffer> {
  const photo = await sharp(Buffer.from(drawing))
    .flatten({ background: '#fff' })
    .jpeg({ quality: 90 })
    .toBuffer();
  const unfinished = `${file}.${randomUUID()}`;
  await mkdir(KEPT, { recursive: true });
  await writeFile(unfinished, photo);
  await rename(unfinished, file);
  return photo;
}

/** A drawn product as retailers serve theirs: a JPEG, of the size that its address asks for. */
export async function photograph(drawing: string, address: string): Promise<Uint8Array<ArrayBuffer>> {
  const side = Math.min(Number(ASKED_SIDE.exec(address)?.[1]) || USUAL_SIDE, LARGEST_SIDE);
  const sized = drawing.replace(DRAWN_SIZE, `width="${side}" height="${side}"`);
  const file = join(KEPT, `${createHash('sha256').update(sized).digest('hex')}.jpg`);
  return new Uint8Array(await readFile(file).catch(() => develop(sized, file)));
}
