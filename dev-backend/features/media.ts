import { Hono } from 'hono';

import { languageOf } from '../caller';
import { defineFeature } from '../feature';
import { drawBadge } from '../pictures/badge';
import { mediaPicture, productPhoto } from '../pictures/photo';
import { drawProduct } from '../pictures/product';
import { drawTile } from '../pictures/tiles';

/** Pictures of products, people, articles and the product's own artwork, drawn on request. */
export default defineFeature(() => ({
  root: new Hono().get('/media/*', (c) => {
    const path = decodeURIComponent(c.req.path.slice('/media/'.length)) + (c.req.query('preset') ?? '');
    if (/\.(m3u8|mp4|ts)$/.test(path)) return c.json({ error: 'there are no videos here' }, 404);
    // Retailers put sizes behind or beside the id: take the piece of the path that names a product.
    const product = path
      .split('/')
      .map((piece) => drawProduct(piece.split(/[._]/)[0] ?? ''))
      .find(Boolean);
    if (product) return productPhoto(product, c.req.url);
    const [folder, id = '', tier = ''] = path.split('/');
    const badge = folder === 'badges' ? drawBadge(id, tier) : undefined;
    const width = Number(/\/w=(\d+)/.exec(path)?.[1]) || undefined;
    return mediaPicture(badge ?? drawTile(path, languageOf(c)), width);
  }),
}));
