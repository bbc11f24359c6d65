import { button, call, element, fold, json } from './elements.js';
import { drawNotifications } from './notifications.js';
import { recordTabs } from './records.js';

const view = document.getElementById('view');

let filter = '';
const filterField = (placeholder) =>
  element('input', {
    placeholder,
    value: filter,
    oninput: (event) => {
      filter = event.target.value;
      draw();
    },
  });

/** A form that PUTs its fields; each is given as its choices, or as its empty value. */
function orderForm(path, order, fields) {
  const input = (name, kind) =>
    Array.isArray(kind)
      ? element(
          'select',
          { name },
          ...kind.map((each) => element('option', { selected: each === order[name] }, each)),
        )
      : element('input', { name, value: order[name] ?? kind, size: 14 });
  const onsubmit = (event) => {
    event.preventDefault();
    const entries = [...new FormData(event.target)].map(([name, text]) => [
      name,
      fields[name] === 0 ? Number(text) : text,
    ]);
    call('PUT', path, Object.fromEntries(entries)).then(draw);
  };
  return element(
    'form',
    { className: 'row', onsubmit },
    ...Object.entries(fields).map(([name, kind]) => element('label', {}, `${name} `, input(name, kind))),
    element('button', {}, 'Order'),
  );
}

const tabs = {
  ...recordTabs,
  async Failures() {
    const faults = await call('GET', 'faults');
    const field = (name, placeholder, value = '') => element('input', { name, placeholder, value, size: 14 });
    const form = element(
      'form',
      {
        className: 'row',
        onsubmit: async (event) => {
          event.preventDefault();
          const { path, method, times, delayMs, kind } = Object.fromEntries(new FormData(event.target));
          await call('POST', 'faults', {
            path,
            ...(method && { method }),
            ...(times && { times: Number(times) }),
            ...(delayMs && { delayMs: Number(delayMs) }),
            ...(/^\d+$/.test(kind) ? { status: Number(kind) } : kind ? { [kind]: true } : {}),
          });
          draw();
        },
      },
      field('path', 'path, e.g. /rest/deals*'),
      field('method', 'any method'),
      field('times', 'times (empty: all)', '1'),
      field('delayMs', 'delay in ms'),
      element(
        'select',
        { name: 'kind' },
        ...[
          ['', 'only delayed'],
          ['500', 'status 500'],
          ['503', 'status 503'],
          ['404', 'status 404'],
          ['401', 'status 401'],
          ['429', 'status 429'],
          ['drop', 'no answer at all'],
          ['loseAnswer', 'done, but the answer is lost'],
          ['wrongCurrency', 'wrong currency'],
        ].map(([value, text]) => element('option', { value }, text)),
      ),
      element('button', {}, 'Add'),
    );
    return [
      form,
      ...faults.map((fault) =>
        element(
          'div',
          { className: 'row' },
          button('Remove', () => call('DELETE', `faults/${fault.id}`).then(draw)),
          JSON.stringify(fault),
        ),
      ),
    ];
  },
  async Flags() {
    const flags = await call('GET', 'flags');
    const set = (key, value) => call('PUT', `flags/${key}`, { ...flags[key], value }).then(draw);
    const rows = Object.entries(flags).map(([key, flag]) =>
      element(
        'tr',
        {},
        element('td', {}, key),
        element(
          'td',
          {},
          button('on', () => set(key, true), flag?.value === true ? 'on' : ''),
          button('off', () => set(key, false), flag?.value === false ? 'on' : ''),
          button('unset', () => call('DELETE', `flags/${key}`).then(draw), flag ? '' : 'on'),
          ' ',
          element('input', {
            placeholder: 'variant',
            value: typeof flag?.value === 'string' ? flag.value : '',
            onchange: (event) => set(key, event.target.value),
          }),
          ' ',
          element('input', {
            placeholder: 'payload as JSON',
            value: flag?.payload === undefined ? '' : JSON.stringify(flag.payload),
            onchange: (event) =>
              call('PUT', `flags/${key}`, {
                value: flag?.value ?? true,
                payload: event.target.value ? JSON.parse(event.target.value) : undefined,
              }).then(draw),
          }),
        ),
      ),
    );
    return [element('table', {}, ...rows)];
  },
  async 'App config'() {
    const rows = await call('GET', 'tables/app_config');
    return rows.map((row) => {
      const editor = element('textarea', { value: JSON.stringify(row.config_data, null, 2) });
      return fold(
        `config-${row.id}`,
        [row.config_key],
        editor,
        button('Save', () =>
          call('PUT', `app-config/${row.config_key}`, JSON.parse(editor.value)).then(draw),
        ),
      );
    });
  },
  async Markets() {
    const markets = await call('GET', 'markets');
    return Object.entries(markets).map(([code, features]) =>
      fold(
        `market-${code}`,
        [code],
        element(
          'div',
          { className: 'row' },
          ...Object.entries(features).map(([name, isOn]) =>
            button(
              name,
              () => call('PUT', `markets/${code}`, { [name]: !isOn }).then(draw),
              isOn ? 'on' : '',
            ),
          ),
        ),
      ),
    );
  },
  'Top picks'() {
    return [1, 5].map((count) =>
      element(
        'p',
        {},
        button(`Add ${count}`, () => call('POST', 'top-picks', { count })),
      ),
    );
  },
  async Retailers() {
    const hidden = await call('GET', 'retailers');
    const fields = {
      market: Object.keys(hidden),
      retailer: ['walmart', 'bestbuy', 'ebay', 'wayfair', 'target'],
      status: ['on', 'admin', 'off'],
    };
    return [
      'Who may open a retailer, from the next start of the app on:',
      orderForm('retailers', {}, fields),
      json(hidden),
    ];
  },
  Community() {
    const deeds = {
      post: 'writes a post',
      answer: 'answers the newest comment',
      report: 'reports the newest comment',
    };
    const forums = { 'prime-week': 'Prime Week', 'new-year': 'New Year Clearance' };
    const openings = Object.entries(forums).map(([slug, name]) =>
      button(`${name} opens in 30 seconds`, () => call('PUT', `forums/${slug}`, { opensInSeconds: 30 })),
    );
    const neighbours = ['Jonas', 'Amelie'].map((name) =>
      element(
        'p',
        {},
        ...Object.entries(deeds).map(([deed, text]) =>
          button(`${name} ${text}`, () => call('POST', `community/${name.toLowerCase()}/${deed}`)),
        ),
      ),
    );
    return [...neighbours, element('p', {}, ...openings)];
  },
  Notifications: drawNotifications,
  async Rewards() {
    const badges = await call('GET', 'badges');
    return [
      element('p', {}, 'Raise a badge by one tier. The app notices when it comes back to the front.'),
      orderForm('badges/raise', {}, { shopper: 'mia', badge: badges.map(({ id }) => id) }),
      button('Draw both giveaways in 30 seconds', () => call('PUT', 'draw', { inSeconds: 30 })),
    ];
  },
  async Updates() {
    const order = await call('GET', 'updates');
    // The app's stand-in for the update service reads its switch from the store that this page shares with it.
    const SWITCH = 'korvanta/updates/enabled';
    const isOn = localStorage.getItem(SWITCH) === 'true';
    const toggle = () => (localStorage.setItem(SWITCH, String(!isOn)), draw());
    return [
      button(`Updates are ${isOn ? 'on' : 'off'} in this browser`, toggle, isOn ? 'on' : ''),
      orderForm('updates', order, {
        answer: ['nothing', 'update', 'broken', 'rollback'],
        downloadMs: 0,
        failingDownloads: 0,
      }),
    ];
  },
  async Attribution() {
    const order = await call('GET', 'attribution');
    return [
      'What the next start of the app is told:',
      orderForm('attribution', order, {
        launch: ['ordinary', 'first', 'error'],
        ...{ mediaSource: '', campaign: '', trackingId: '', referralCode: '', link: '' },
        opens: ['later', 'now'],
      }),
      ...(await Promise.all(
        ['attribution_registrations', 'device_ad_ids'].map(async (name) => {
          const rows = await call('GET', `tables/${name}`);
          return fold(`table-${name}`, [`${name} (${rows.length})`], json(rows));
        }),
      )),
    ];
  },
  async Tables() {
    const names = await call('GET', 'tables');
    return Promise.all(
      names.map(async (name) => {
        const rows = await call('GET', `tables/${name}`);
        return fold(`table-${name}`, [`${name} (${rows.length})`], json(rows.slice(0, 100)));
      }),
    );
  },
};

async function drawSwitches() {
  const { primaryDown, geoCountry, now } = await call('GET', 'settings');
  const set = (change) => call('PUT', 'settings', change).then(draw);
  document.getElementById('switches').replaceChildren(
    button(
      primaryDown ? 'Primary address is down' : 'Take the primary address down',
      () => set({ primaryDown: !primaryDown }),
      primaryDown ? 'on' : '',
    ),
    element(
      'label',
      {},
      'Callers stand in ',
      element('input', {
        size: 3,
        value: geoCountry ?? '',
        onchange: (event) => set({ geoCountry: event.target.value || null }),
      }),
    ),
    element('span', {}, `Clock: ${new Date(now).toLocaleString()}`),
    button('+1 h', () => set({ moveClockByMs: 3_600_000 })),
    button('+1 day', () => set({ moveClockByMs: 86_400_000 })),
    button('real time', () => set({ now: null })),
    button('Reset everything', () => call('POST', 'reset').then(draw)),
  );
}

let current = 'Requests';
let drawing = 0;

async function draw() {
  const turn = ++drawing;
  document.getElementById('tabs').replaceChildren(
    ...Object.keys(tabs).map((name) => {
      const tab = button(name, () => {
        current = name;
        filter = '';
        draw();
      });
      tab.role = 'tab';
      tab.ariaSelected = String(name === current);
      return tab;
    }),
  );
  const content = await tabs[current]({ filter, filterField, draw });
  if (turn !== drawing) return;
  const caret = document.activeElement?.tagName === 'INPUT' && view.contains(document.activeElement);
  view.replaceChildren(...content);
  if (caret) view.querySelector('input')?.focus();
  await drawSwitches();
}

draw();
/** Lists renew themselves while nobody is typing. */
setInterval(() => {
  const isTyping = ['INPUT', 'TEXTAREA', 'SELECT'].includes(document.activeElement?.tagName);
  if (!isTyping && current in recordTabs) draw();
}, 2_000);
