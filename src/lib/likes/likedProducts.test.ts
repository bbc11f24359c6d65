import { createClient } from '@supabase/supabase-js';

import { reply, scriptFetch } from '@korvanta/api/testing/scriptedFetch';
import { getDislikedProducts } from '@korvanta/dislikes';

import { getLikedProducts } from './likedProducts';

const MOST_ROWS = 1000;

test.each([
  ['likes', getLikedProducts, 'liked_at.desc,asin.asc'],
  ['hidden deals', getDislikedProducts, 'disliked_at.desc,asin.asc'],
])('all %s are read, though the database gives a thousand at a time', async (_, read, order) => {
  const stored = Array.from({ length: 1500 }, (__, index) => ({ asin: `A${index}` }));
  let isDown = false;
  const requests = scriptFetch(({ url }, index) => {
    const offset = Number(new URL(url).searchParams.get('offset'));
    return isDown && index % 2
      ? reply({ message: 'down' }, 400)
      : reply(stored.slice(offset, offset + MOST_ROWS));
  });
  const client = createClient('http://project.example', 'key');
  expect((await read(client)).data).toEqual(stored);
  expect(requests.map(({ url }) => new URL(url).searchParams.get('order'))).toEqual([order, order]);

  isDown = true;
  expect(await read(client)).toMatchObject({ data: null, error: { message: 'down' } });
});
