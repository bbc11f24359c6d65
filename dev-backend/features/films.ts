import { readFileSync } from 'node:fs';
import path from 'node:path';

import { type Context, Hono } from 'hono';

import { defineFeature } from '../feature';

/** Behind the film's head, which players read first, all of it is one piece of this length. */
const SECONDS = 9.2;

const read = (name: string) => new Uint8Array(readFileSync(path.join(__dirname, '../seed/film', name)));

/** One drawn film stands for every video: a playlist, the film itself, and its poster. */
export default defineFeature(() => {
  const film = read('promo-code.mp4');
  const poster = read('promo-code.jpg');
  const head = Buffer.from(film).indexOf('moof') - 4;
  const playlist = `#EXTM3U
#EXT-X-VERSION:7
#EXT-X-TARGETDURATION:10
#EXT-X-PLAYLIST-TYPE:VOD
#EXT-X-MAP:URI="film.mp4",BYTERANGE="${head}@0"
#EXTINF:${SECONDS},
#EXT-X-BYTERANGE:${film.length - head}@${head}
film.mp4
#EXT-X-ENDLIST
`;

  /** Players ask for pieces. */
  const serveFilm = (c: Context) => {
    const headers = { 'content-type': 'video/mp4', 'accept-ranges': 'bytes' };
    const [, from, to] = c.req.header('range')?.match(/^bytes=(\d+)-(\d*)$/) ?? [];
    if (!from) return c.body(film, 200, headers);
    const start = Number(from);
    const end = Math.min(to ? Number(to) : film.length - 1, film.length - 1);
    if (start > end) return c.body(null, 416, { 'content-range': `bytes */${film.length}` });
    return c.body(film.slice(start, end + 1), 206, {
      ...headers,
      'content-range': `bytes ${start}-${end}/${film.length}`,
    });
  };

  return {
    root: new Hono()
      .get('/media/videos/:account/:id/manifest/video.m3u8', (c) =>
        c.body(playlist, 200, { 'content-type': 'application/vnd.apple.mpegurl' }),
      )
      .get('/media/videos/:account/:id/manifest/film.mp4', serveFilm)
      .get('/media/videos/:account/:id/thumbnails/thumbnail.jpg', (c) =>
        c.body(poster, 200, { 'content-type': 'image/jpeg' }),
      ),
  };
});
