// node --import tsx scripts/phone/walk.mjs BUNDLE MODULES SHOPPER [address …]: opens every address of the app on a phone
// of its own, and goes back from each; a member then shops, and a guest joins. Tells what chosen addresses show. Fails
// when something does not show its text, reports an error or is out of a screen reader's reach, and when the way back
// closes anything but the topmost thing.
import { readFileSync } from 'node:fs';

import { ADDRESSES } from './addresses.mjs';
import { pass, problems } from './clock.mjs';
import { IOS } from './engine.mjs';
import { findUnheard } from './heard.mjs';
import { back, open, press, start, type } from './phone.mjs';
import { layers, seenTexts } from './screen.mjs';
import { JOINING, SHOPPING } from './shopping.mjs';
import { expectText, tellProblems } from './verdict.mjs';
import { LAUNCHER, leftFor } from './ways-out.mjs';

const [bundle, modules, shopper, ...chosen] = process.argv.slice(2);
const addresses =
  chosen.length > 0
    ? chosen.map((address) => ADDRESSES.find(([known]) => known === address) ?? [address, ''])
    : ADDRESSES;

const HOME = 'index';
/** Closing its window leaves the page. */
const WITH_ITS_WINDOW = 'savings-wrapped';
const MOST_LAYERS = 8;
const tell = (list) => list.map(({ name }) => name).join(' > ');

/** Goes back until only home is left. Whatever comes by itself meanwhile lies above the rest. */
async function goHome() {
  for (let step = 0; step < MOST_LAYERS; step++) {
    const before = layers();
    const top = before.at(-1);
    if (before.length === 1 && top.name === HOME) return;
    const closed = before.at(-2)?.name === WITH_ITS_WINDOW ? 2 : 1;
    await back();
    const now = layers();
    const rest = tell(before.slice(0, -closed)) || HOME;
    if (now.some(({ node }) => node.handle === top.node.handle) || !tell(now).startsWith(rest)) {
      problems.push(`Back led from ${tell(before)} to ${tell(now)}`);
      return;
    }
  }
  problems.push('There is no way back to home.');
}

// An error ends nothing here: a walk that cannot go on would just stop, as if all were well.
process.on('exit', () => tellProblems('the end'));
await start(bundle, JSON.parse(readFileSync(modules, 'utf8')), shopper);
await pass(5000);
await goHome();
tellProblems('start');
for (const [address, text, guestText = text] of addresses) {
  await open(address);
  expectText(shopper ? text : guestText);
  problems.push(...findUnheard());
  if (chosen.length > 0) console.log(`${address}: ${seenTexts().join(' · ')}\n`);
  await goHome();
  tellProblems(address);
}
if (!IOS) {
  await back();
  if (leftFor.pop() !== LAUNCHER) problems.push('The back key does not leave the app.');
  tellProblems('home');
}
const steps = shopper ? SHOPPING : JOINING;
for (const step of chosen.length === 0 ? steps : []) {
  if (step.open) await open(step.open);
  else if (step.type) await type(step.into, step.type);
  else await press(step.press);
  if (step.shows) expectText(step.shows);
  if (step.leadsTo && !leftFor.at(-1)?.startsWith(step.leadsTo))
    problems.push(`It leads to ${leftFor.at(-1)}, not to ${step.leadsTo}`);
  problems.push(...findUnheard());
  tellProblems(step.open ?? step.press ?? step.into);
}
process.exit();
