import { Hono } from 'hono';

import { getMarketplaceCapabilities } from '@korvanta/marketplace';

import { refuse, userIdOf } from '../caller';
import { defineFeature } from '../feature';
import type { Row } from '../supabase/Database';

interface Order {
  launch: 'first' | 'ordinary' | 'error';
  mediaSource?: string;
  campaign?: string;
  trackingId?: string;
  referralCode?: string;
  link?: string;
  /** A link that led to the install is kept for later; one that opens the installed app is followed now. */
  opens?: 'later' | 'now';
}

/** What the attribution service's library would hand the app. */
function reportsOf({ launch, link, opens, ...order }: Order) {
  if (launch === 'error') return { conversion: { status: 'failure', data: 'Request timed out' } };
  const data = {
    media_source: order.mediaSource,
    campaign: order.campaign,
    amazon_tracking_id: order.trackingId,
    referid: order.referralCode,
    ...(link?.includes('access_token=') ? { link, scheme: link.split(':')[0] } : { deep_link_value: link }),
  };
  const isDeferred = opens !== 'now';
  return {
    conversion: {
      status: 'success',
      data: {
        ...data,
        ...(!isDeferred && { deep_link_value: undefined }),
        is_first_launch: launch === 'first',
        af_status: order.mediaSource ? 'Non-organic' : 'Organic',
      },
    },
    deepLink: link ? { status: 'success', deepLinkStatus: 'FOUND', isDeferred, data } : undefined,
  };
}

/** Install attribution: the service as the browser's stand-in asks it, and what the app registers with us. */
export default defineFeature((backend) => {
  let order: Order = { launch: 'ordinary' };
  const registrations: Row[] = [];
  const adIds: Row[] = [];

  return {
    root: new Hono().post('/attribution-service/launch', (c) => {
      const reports = reportsOf(order);
      order = { launch: 'ordinary' };
      return c.json(reports);
    }),
    control: new Hono()
      .get('/attribution', (c) => c.json(order))
      .put('/attribution', async (c) => c.json((order = await c.req.json<Order>()))),
    rest: new Hono()
      .post('/attribution/register', async (c) => {
        const body = await c.req.json<Row>();
        if (!body.device_id) return refuse(400, 'device_id is missing');
        registrations.push({ ...body, id: backend.nextId() });
        return c.json({
          tag: getMarketplaceCapabilities('US').affiliate.android,
          source: body.media_source ?? 'organic',
        });
      })
      .post('/attribution/ad-ids', async (c) => {
        const userId = userIdOf(c, backend);
        const body = await c.req.json<Row>();
        if (!body.device_id) return refuse(400, 'device_id is missing');
        adIds.push({ ...body, id: backend.nextId(), user_id: userId });
        return c.json({ success: true });
      }),
    tables: {
      attribution_registrations: { rows: registrations, key: 'id', read: 'nobody', write: 'nobody' },
      device_ad_ids: { rows: adIds, key: 'id', read: 'nobody', write: 'nobody' },
    },
  };
});
