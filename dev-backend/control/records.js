/*
 * Fills the control page's tabs that list recorded traffic, events, retailer hand-offs and mails.
 * A tab is an async function that fetches its list through `call`, shapes it in the browser, and
 * returns an array of elements and plain strings for its caller to place. The tabs keep nothing
 * between two runs: the filter text and the function that draws again come in as arguments. That
 * is why a Clear button waits for its DELETE before it calls `draw`, which would otherwise fetch
 * the old list.
 */
import { button, call, element, fold, json, time } from './elements.js';

const isPicture = ({ path }) => /^\/(media|_expo|assets)\//.test(path);

/**
 * Bound to the end of the path only, so whatever address precedes it is accepted:
 * `/web/api/deeplink/redirect` matches, `/deeplink/redirect/x` does not.
 */
const HAND_OFF_PATH = /\/(deeplink\/(generate|redirect)|deal\/add-visit)$/;

/** The tabs that list what the backend has received and sent. */
export const recordTabs = {
  async Requests({ filter, filterField, draw }) {
    const list = await call('GET', 'requests?limit=1000');
    // An empty filter hides the pictures, while any text searches them too, so `media` brings them
    // back. The search minds upper and lower case.
    const shown = list.filter((entry) => (filter ? entry.path.includes(filter) : !isPicture(entry)));
    return [
      element(
        'div',
        { className: 'row' },
        filterField('part of the path'),
        button('Clear', () => call('DELETE', 'requests').then(draw)),
        element('span', { className: 'dim' }, 'Pictures and app files show only when the filter names them.'),
      ),
      ...shown.slice(0, 200).map((entry) => {
        // An empty query gives an empty string, which leaves out the question mark below. An entry
        // without a status counts as 600, so it is marked `bad` like those from 400 up, and shows
        // "…" instead of a number.
        const query = new URLSearchParams(entry.query).toString();
        return fold(
          `request-${entry.id}`,
          [
            element(
              'b',
              { className: (entry.status ?? 600) >= 400 ? 'bad' : '' },
              String(entry.status ?? '…'),
            ),
            `${entry.method} ${entry.path}`,
            element(
              'span',
              { className: 'dim' },
              `${query ? `?${query}` : ''}  ${time(entry.at)}  ${entry.durationMs ?? '…'} ms`,
            ),
          ],
          json({ headers: entry.headers, body: entry.body, responseHeaders: entry.responseHeaders }),
        );
      }),
    ];
  },
  // Needs no special case for an empty filter, because a name always includes the empty string.
  // The filter must therefore be a string, not undefined.
  async Events({ filter, filterField, draw }) {
    const list = await call('GET', 'events?limit=500');
    return [
      element(
        'div',
        { className: 'row' },
        filterField('part of the name'),
        button('Clear', () => call('DELETE', 'events').then(draw)),
      ),
      ...list
        .filter(({ name }) => name.includes(filter))
        .map((event) =>
          fold(
            `event-${event.at}-${event.service}-${event.name}`,
            [
              element('b', {}, event.service),
              ` ${event.name} `,
              element('span', { className: 'dim' }, time(event.at)),
            ],
            json({ userId: event.userId, ...event.properties }),
          ),
        ),
    ];
  },
  /** Event, link request, redirect and visit of each press, by the product that they name. */
  async 'Hand-offs'() {
    const [requests, events] = await Promise.all([
      call('GET', 'requests?limit=1000'),
      call('GET', 'events?name=clicked_external_deal'),
    ]);
    // Brings events and requests into one shape, so that they can be sorted and grouped together.
    // The product comes from the event's deal, the query or the body, whichever the step has.
    // OPTIONS requests are left out because a browser sends them ahead of the real call. Comparing
    // `at` as text gives newest first, as long as the times are ISO strings.
    const steps = [
      ...events.map(({ at, service, name, properties }) => ({
        at,
        product: properties.deal?.asin,
        text: `${name} (${service})`,
        details: properties,
      })),
      ...requests
        .filter(({ path, method }) => HAND_OFF_PATH.test(path) && method !== 'OPTIONS')
        .map(({ at, method, path, status, query, body }) => ({
          at,
          product: query.asin ?? body?.deal?.asin,
          text: `${status ?? '…'} ${method} ${path}`,
          details: body || query,
        })),
    ].sort((one, other) => other.at.localeCompare(one.at));
    // Steps that name no product are dropped. Groups keep the order in which they first appear, so
    // the product with the latest step leads: B 10:05, A 10:03, B 10:01 becomes B with two steps,
    // then A with one.
    const byProduct = Map.groupBy(
      steps.filter(({ product }) => product),
      ({ product }) => product,
    );
    if (byProduct.size === 0) return ['Nobody has gone to a retailer yet.'];
    return [...byProduct].map(([product, own]) =>
      element(
        'article',
        {},
        element('h3', {}, product),
        ...own.map(({ at, text, details }) =>
          fold(`step-${at}-${text}`, [text, element('span', { className: 'dim' }, time(at))], json(details)),
        ),
      ),
    );
  },
  async Mails() {
    const [mails, addresses] = await Promise.all([call('GET', 'mails'), call('GET', 'tables/newsletter')]);
    // Rows that start from the list of accounts hold no language, hence the empty default for that
    // cell.
    const newsletter = addresses.map(({ email, subscribed, language = '' }) =>
      element(
        'tr',
        {},
        ...[email, subscribed ? 'subscribed' : 'unsubscribed', language].map((text) =>
          element('td', {}, text),
        ),
      ),
    );
    return [
      fold('newsletter', ['What the newsletter knows'], element('table', {}, ...newsletter)),
      ...(mails.length === 0 ? ['No mails yet.'] : []),
      ...mails.map((mail) =>
        element(
          'article',
          {},
          element('h3', {}, mail.subject),
          `to ${mail.to}, ${time(mail.at)}`,
          element('pre', {}, mail.text),
        ),
      ),
    ];
  },
};
