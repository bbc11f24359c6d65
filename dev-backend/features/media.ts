import { Hono } from 'hono';

import { defineFeature } from '../feature';
import { drawBadge } from '../pictures/badge';
import { photograph } from '../pictures/photo';
import { drawProduct } from '../pictures/product';
import { drawTile } from '../pictures/tiles';

const KEPT_FOR_A_DAY = { 'cache-control': 'public, max-age=86400' };

/** Pictures of products, people, articles and the product's own artwork, drawn on request. */
export default defineFeature(() => ({
  root: new Hono().get('/media/*', async (c) => {
    const path = decodeURIComponent(c.req.path.slice('/media/'.length)) + (c.req.query('preset') ?? '');
    if (/\.(m3u8|mp4|ts)$/.test(path)) return c.json({ error: 'there are no videos here' }, 404);
    // Retailers put sizes behind or beside the id: take the piece of the path that names a product.
    const product = path
      .split('/')
      .map((piece) => drawProduct(piece.split(/[._]/)[0] ?? ''))
      .find(Boolean);
    if (product) {
      const photo = await photograph(product, c.req.url);
      return c.body(photo, 200, { 'content-type': 'image/jpeg', ...KEPT_FOR_A_DAY });
    }
    const [folder, id = '', tier = ''] = path.split('/');
    const badge = folder === 'badges' ? drawBadge(id, tier) : undefined;
    return c.body(badge ?? drawTile(path), 200, { 'content-type': 'image/svg+xml', ...KEPT_FOR_A_DAY });
  }),
}));
