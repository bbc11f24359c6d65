import { Hono } from 'hono';

import { defineFeature } from '../feature';

export default defineFeature(() => {
  const answer = () => Response.json({ status: 'ok' });
  return {
    rest: new Hono().get('/health', answer),
    root: new Hono().get('/health', answer).get('/generate_204', (c) => c.body(null, 204)),
  };
});
