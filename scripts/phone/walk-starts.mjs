// node --import tsx scripts/phone/walk-starts.mjs BUNDLE MODULES SHOPPER: on Android, starts the app several times in one
// process, and comes back to it from another app. Fails when a start shows what belongs to an earlier one, when a return
// brings nothing new, and when anything reports an error.
import { readFileSync } from 'node:fs';

import { date, pass, problems } from './clock.mjs';
import { ask, ORIGIN } from './network.mjs';
import { load, open, openSession, press } from './phone.mjs';
import { kept } from './react-native-modules.mjs';
import { endScreens, leaveFor, startApp, tapOn } from './starts.mjs';
import { expectText, tellProblems } from './verdict.mjs';
import { leftFor, SUPPORT_CHAT } from './ways-out.mjs';

const HOME = 'Weekly Giveaway';
const ARTICLE = 'How We Compare Prices';
const HOODIE = 'COZY40';

const [bundle, modules, shopper] = process.argv.slice(2);

const change = (path, method, data) =>
  ask(`${ORIGIN}/control/api/${path}`, { method, body: JSON.stringify(data) });
async function nameHomeTab(title) {
  const own = { title: null, icon: null };
  const tabs = { home: { title, icon: null }, hot: own, 'name-brand-deals': own, profile: own };
  await change('app-config/tab_titles', 'PUT', tabs);
}

async function expectStart(name, start, ...texts) {
  await endScreens();
  await startApp(start);
  texts.forEach(expectText);
  if (leftFor.length > 0) problems.push(`It leads to ${leftFor.splice(0)}.`);
  tellProblems(name);
}

process.on('exit', () => tellProblems('the end'));

// The widgets' refresh runs the script without a screen, after the system has ended the app on this page.
const place = { href: '/article/how-we-compare-prices', persistedAt: date() };
kept.set('navigation:last-route-state', JSON.stringify(place));
await load(bundle, JSON.parse(readFileSync(modules, 'utf8')), shopper);
await pass(60_000);
// A member comes by the action at the icon. A guest did so before the app was ended, which Android repeats.
await startApp({ origin: shopper ? 'fresh' : 'system-recreated', action: { id: 'korvanta.support' } });
expectText(shopper ? HOME : ARTICLE);
if (leftFor.splice(0).includes(SUPPORT_CHAT) !== Boolean(shopper))
  problems.push(`The action at the icon ${shopper ? 'does not open the chat' : 'opens the chat again'}.`);
tellProblems('a start after a refresh of the widgets');

await nameHomeTab('First');
await expectStart('a start by the icon', {}, HOME, 'First');

const [deal] = (await (await ask(`${ORIGIN}/rest/collections/carousel/top_50`)).json()).deals;
await change(`deals/${deal.deal_hash}`, 'PATCH', { title: 'Renamed Pullover' });
await nameHomeTab('Second');
await leaveFor(10 * 60_000);
['Second', 'Renamed Pullover'].forEach(expectText);
tellProblems('a return');

const link = `https://korvanta.example${place.href}`;
await expectStart('a start by a link', { link }, ARTICLE);
await open('deal/B0HOODIE00?singleItem=true');
// Android hands the link to the new screens, too.
await expectStart('larger texts', { origin: 'system-recreated', link }, HOODIE);
await expectStart('a start by a push', { tap: tapOn({ url: 'korvanta://deal/B0HOODIE00' }) }, HOODIE);
await expectStart('a start after a push', {}, HOME);
await expectStart('a start by a push', { tap: tapOn({ url: 'korvanta://deal/B0HOODIE00' }), looksFor: 0 });
await expectStart('larger texts before it has opened', { origin: 'system-recreated' }, HOODIE);
await expectStart('a start by a push with a link', { link, tap: tapOn({ url: 'korvanta://hot' }) }, ARTICLE);
await expectStart('larger texts after that', { origin: 'system-recreated', link }, ARTICLE);
await expectStart('a start by a push that is given up', {
  tap: tapOn({ url: 'korvanta://deal/B0HOODIE00' }),
  looksFor: 0,
});
await expectStart('a start after that', {}, HOME);

if (shopper) {
  await press('profile-tab');
  expectText('Account Actions');
  const { access_token: token } = await openSession(shopper);
  const headers = { authorization: `Bearer ${token}` };
  await ask(`${ORIGIN}/supabase/auth/v1/logout?scope=global`, { method: 'POST', headers });
  await leaveFor(2 * 3_600_000);
  expectText('I already have an account');
  tellProblems('a return after the session was ended elsewhere');
} else {
  // Of a confirmed address, for which this phone waits.
  kept.set('auth_flow:awaited_link:signup', JSON.stringify({ since: date() }));
  const { access_token, refresh_token } = await openSession('mia');
  const tokens = new URLSearchParams({ access_token, refresh_token, type: 'signup' });
  await expectStart(
    'a start by the link of a mail',
    { link: `korvanta://profile#${tokens}` },
    'Account Actions',
  );

  await change('tables/promotional_popups/row-7', 'PATCH', { is_active: true });
  await expectStart('a start when an update must be made', {}, 'Time to update');
}
process.exit();
