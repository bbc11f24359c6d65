import { type Context, Hono } from 'hono';

import { DEFAULT_MARKET } from '@korvanta/marketplace';

import { catalogAnswer, marketOf, principalOf, refuse } from '../caller';
import { MINUTE } from '../clock';
import { defineFeature } from '../feature';
import { collector, shoppers } from '../seed/shoppers';

interface Interaction {
  event_id?: string;
  interaction_type?: string;
  deal_hash?: string;
  properties?: { savings_amount?: number };
}

interface Entry {
  deal_hash: string;
  at: string;
}

const HISTORY_OF: Record<string, 'viewed' | 'skipped'> = {
  deal_view: 'viewed',
  deal_card_click: 'viewed',
  amazon_link_click: 'viewed',
  deal_not_interested: 'skipped',
};

/** What shoppers and guests saw, opened and skipped; and the history made of it. */
export default defineFeature((backend) => {
  const { catalog, clock, seenDeals } = backend;
  const accepted = new Set<string>();
  /** Newest first, by principal and kind. */
  const history = new Map<string, Entry[]>();
  const entriesOf = (principal: string, kind: string) => history.get(`${principal} ${kind}`) ?? [];

  const remember = (principal: string, kind: string, hash: string, at = clock.iso()) => {
    const others = entriesOf(principal, kind).filter((entry) => entry.deal_hash !== hash);
    history.set(`${principal} ${kind}`, [{ deal_hash: hash, at }, ...others]);
  };

  const requirePrincipal = (c: Context) =>
    principalOf(c, backend) ?? refuse(401, 'a user or an anonymous id is needed');

  const mia = shoppers[0]?.id ?? '';
  const amazonDeals = catalog.running('US').filter(({ retailer }) => retailer === 'amazon');
  for (let i = 17; i >= 0; i--) {
    remember(
      mia,
      i % 6 === 5 ? 'skipped' : 'viewed',
      amazonDeals[i * 11]?.hash ?? '',
      clock.iso(-i * 47 * MINUTE),
    );
  }

  // Two of three have left the catalog, so that her sixty take a second page.
  for (let i = 199; i >= 0; i--) {
    const hash = i % 3 === 0 ? amazonDeals[i]?.hash : undefined;
    remember(collector.id, 'viewed', hash ?? `gone-${i}`, clock.iso(-i * 13 * MINUTE));
  }

  const list = (kind: 'viewed' | 'skipped') => (c: Context) => {
    const { limit = '20', before, before_hash: beforeHash, offset = '0', hydrate } = c.req.query();
    const market = marketOf(c);
    // Each market has its own history.
    const all = entriesOf(requirePrincipal(c), kind).filter(
      (entry) => (catalog.byHash(entry.deal_hash)?.market ?? DEFAULT_MARKET) === market,
    );
    const last = before
      ? all.findIndex((entry) => entry.at < before || (entry.at === before && entry.deal_hash === beforeHash))
      : -1;
    const passed = last >= 0 && all[last]?.deal_hash === beforeHash ? last + 1 : last;
    const start = before ? (last < 0 ? all.length : passed) : Number(offset);
    const items = all.slice(start, start + Number(limit));
    const deals = items.flatMap(({ deal_hash: hash }) => {
      const deal = catalog.byHash(hash);
      return deal ? [[hash, deal.wire]] : [];
    });
    return catalogAnswer(c, {
      items,
      has_more: all.length > start + items.length,
      ...(hydrate === 'true' && { deals: Object.fromEntries(deals) }),
    });
  };

  const rest = new Hono()
    .post('/deal-impressions/seen', async (c) => {
      const principal = requirePrincipal(c);
      const { items } = await c.req.json<{ items?: { deal_hash?: string }[] }>();
      if (!Array.isArray(items) || items.length > 100)
        return refuse(400, 'items: a list of at most 100 is expected');
      const seen = seenDeals.get(principal) ?? new Set();
      items.forEach(({ deal_hash: hash }) => hash && seen.add(hash));
      seenDeals.set(principal, seen);
      return c.json({ accepted: items.length });
    })
    .post('/deal-impressions/search-depth', async (c) => {
      requirePrincipal(c);
      const { items } = await c.req.json<{ items?: unknown[] }>();
      return Array.isArray(items) ? c.json({ accepted: items.length }) : refuse(400, 'items are missing');
    })
    .post('/deal-interactions', async (c) => {
      const principal = requirePrincipal(c);
      const interaction = await c.req.json<Interaction>();
      const { event_id: id, interaction_type: type, deal_hash: hash } = interaction;
      if (!id || !type || !hash) return refuse(400, 'event_id, interaction_type and deal_hash are needed');
      // A repeated delivery counts once.
      const isNew = !accepted.has(id);
      accepted.add(id);
      const kind = HISTORY_OF[type];
      if (isNew && kind) remember(principal, kind, hash);
      if (isNew && type === 'deal_bought') {
        const savings_amount = Number(interaction.properties?.savings_amount) || 0;
        const purchase = { event_id: id, deal_hash: hash, occurred_at: clock.iso(), savings_amount };
        backend.purchases.unshift({ userId: principal, ...purchase });
      }
      if (isNew && type === 'deal_not_interested_undo') {
        const others = entriesOf(principal, 'skipped').filter((entry) => entry.deal_hash !== hash);
        history.set(`${principal} skipped`, others);
      }
      return c.json({ accepted: isNew });
    })
    .get('/user/recently-viewed', list('viewed'))
    .get('/user/skipped-deals', list('skipped'));
  return { rest };
});
