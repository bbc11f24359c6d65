import {
  requestOptOutFollowupEmail,
  unsubscribeFromNewsletter,
  updateNewsletterSubscription,
} from './newsletter';
import { reply, scriptFetch } from './testing/scriptedFetch';

test.each([
  ['its own words', () => reply({ error: 'Blocked' }, 500), 'Blocked'],
  ['its status', () => reply({}, 500), 'HTTP 500'],
  ['a lost connection', () => Promise.reject(new Error('Offline')), 'Offline'],
])('a failure is told by %s', async (_, answer, error) => {
  scriptFetch(answer);
  expect(await unsubscribeFromNewsletter('mia@shop.example')).toEqual({ success: false, error });
  expect(await requestOptOutFollowupEmail({}, 'en')).toEqual({ success: false, error });
});

test.each([
  ['US', [undefined, 'US']],
  ['DE', ['DE', 'DE']],
] as const)('the newsletter and the follow-up name the market %s as %j', async (market, named) => {
  const requests = scriptFetch(() => reply({}));
  await updateNewsletterSubscription('mia@shop.example', true, 'Mia', 'en', {}, market);
  await requestOptOutFollowupEmail({}, 'en', market);
  expect(requests.map(({ headers }) => headers['x-marketplace'])).toEqual(named);
});
