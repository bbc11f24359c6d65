import { button, call, element } from './elements.js';

/*
 * The tab "Notifications". The app's notification centre keeps its state in the store that this page shares with
 * it, and hears of each change.
 */

const read = (key) => JSON.parse(localStorage.getItem(`korvanta/${key}`));
const write = (key, text) => localStorage.setItem(`korvanta/${key}`, JSON.stringify(text));
const readWaiting = () => JSON.parse(read('notifications/waiting') ?? '[]');
const writeWaiting = (waiting) => write('notifications/waiting', JSON.stringify(waiting));

export async function drawNotifications({ draw }) {
  const [tokens, messages] = await Promise.all([
    call('GET', 'tables/push_tokens'),
    call('GET', 'push-messages'),
  ]);
  const isRegistered = tokens.some(({ token }) => token === `BrowserPushToken[${read('device/id')}]`);
  const permission = read('notifications/permission') ?? 'undetermined';
  const row = (...children) => element('div', { className: 'row' }, ...children);
  const then = (action) => () => (action(), draw());

  const send = (content) =>
    writeWaiting([...readWaiting(), { identifier: crypto.randomUUID(), content, dueAt: 0 }]);
  const startByTap = (content) => {
    const notification = { request: { identifier: crypto.randomUUID(), content } };
    write(
      'notifications/launch',
      JSON.stringify({ notification, actionIdentifier: 'expo.modules.notifications.actions.DEFAULT' }),
    );
    window.open('/');
  };
  const deliverNow = (identifier) =>
    writeWaiting(
      readWaiting().map((each) => (each.identifier === identifier ? { ...each, dueAt: 0 } : each)),
    );

  return [
    row(
      'Permission in this browser:',
      ...['granted', 'denied'].map((status) =>
        button(
          status,
          then(() => write('notifications/permission', status)),
          status === permission ? 'on' : '',
        ),
      ),
      button(
        'undetermined',
        then(() => localStorage.removeItem('korvanta/notifications/permission')),
        permission === 'undetermined' ? 'on' : '',
      ),
    ),
    element('h3', {}, 'Tokens'),
    ...tokens.map(({ token, owner, market }) => row(`${token} · ${owner ?? 'guest'} · ${market}`)),
    element('h3', {}, 'Pushes'),
    ...(isRegistered
      ? Object.entries(messages).map(([name, content]) =>
          row(
            button(
              `Send ${name}`,
              then(() => send(content)),
            ),
            button(
              `Start the app by ${name}`,
              then(() => startByTap(content)),
            ),
          ),
        )
      : ['This browser has no registered token: grant the permission and start the app.']),
    element('h3', {}, 'Reminders'),
    ...readWaiting()
      .filter(({ dueAt }) => dueAt > 0)
      .map(({ identifier, content, dueAt }) =>
        row(
          button(
            'Deliver now',
            then(() => deliverNow(identifier)),
          ),
          `${content.title}, ${new Date(dueAt).toLocaleString()}`,
        ),
      ),
  ];
}
