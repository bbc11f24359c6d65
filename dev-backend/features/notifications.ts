import { Hono } from 'hono';

import {
  DEFAULT_MARKET,
  MARKETS,
  getMarketplaceCapabilities,
  marketForMarketplaceId,
} from '@korvanta/marketplace';

import { defineFeature } from '../feature';
import { pushMessages } from '../seed/pushMessages';
import { procedureError, signedIn, type Row } from '../supabase/Database';

/** Push tokens, what shoppers want to be told, and what they did with it. */
export default defineFeature((backend) => {
  const { clock, database } = backend;
  const tokens: Row[] = [];
  const tokenRow = (token: unknown) => tokens.find((row) => row.token === token);
  /** Pushes are about the market of the phone that was registered last. */
  const pushMarket = () => MARKETS.find((market) => market === tokens.at(-1)?.market) ?? DEFAULT_MARKET;
  const takesPushes = (id: unknown) =>
    MARKETS.map(getMarketplaceCapabilities).some(
      (market) => market.marketplace_id === id && market.features.push,
    );

  return {
    tables: {
      user_notification_preferences: {
        rows: [],
        key: 'user_id',
        read: 'own',
        write: 'own',
        defaults: () => ({
          marketplace_id: getMarketplaceCapabilities('US').marketplace_id,
          deal_notifications: true,
          deal_notification_priority: 'all',
          deal_news_recommended: false,
          deal_news_categories: {},
        }),
      },
      push_tokens: { rows: tokens, key: 'token', read: 'nobody', write: 'nobody' },
      notification_actions: {
        rows: [],
        key: ['device_id', 'sent_notification_id', 'action'],
        read: 'nobody',
        write: 'append',
        defaults: () => ({ created_at: clock.iso() }),
      },
    },
    procedures: {
      /**
       * True when the token now belongs to the caller (or, for a guest, to nobody). That of another shopper stays theirs
       * until they let go of it.
       */
      reassign_push_token(args, userId) {
        const token = String(args.p_push_token ?? '');
        if (!token) throw procedureError('p_push_token is missing');
        if (args.p_marketplace_id && !takesPushes(args.p_marketplace_id)) {
          throw procedureError('Invalid notification marketplace_id');
        }
        if (!tokenRow(token)) tokens.push({ token });
        const holder = tokenRow(token)?.user_id;
        if (holder && holder !== userId) return false;
        const owner = database.rows('users').find((user) => user.id === userId)?.email ?? null;
        const market = marketForMarketplaceId(String(args.p_marketplace_id));
        Object.assign(tokenRow(token)!, args, { user_id: userId, owner }, market && { market });
        return true;
      },
      unlink_push_token({ p_push_token: token }, userId) {
        const known = tokenRow(token);
        if (known?.user_id === signedIn(userId)) Object.assign(known, { user_id: null, owner: null });
      },
      set_notification_marketplace({ p_marketplace_id: id }, userId) {
        const owner = signedIn(userId);
        if (!takesPushes(id)) throw procedureError('Invalid notification marketplace_id');
        const rows = database.rows('user_notification_preferences');
        const own = rows.find((row) => row.user_id === owner);
        if (own) own.marketplace_id = id;
        else
          rows.push({
            ...database.table('user_notification_preferences').defaults?.(),
            user_id: owner,
            marketplace_id: id,
          });
      },
    },
    control: new Hono().get('/push-messages', (c) => c.json(pushMessages(backend, pushMarket()))),
  };
});
