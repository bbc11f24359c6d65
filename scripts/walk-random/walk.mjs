import { join } from 'node:path';
import { setTimeout as sleep } from 'node:timers/promises';

import { chromium } from 'playwright-core';

import { createHand } from './hand.mjs';
import { readHeap } from './memory.mjs';
import { reachableControls, screenOf } from './sight.mjs';
import { watchForStalls } from './stall.mjs';
import { leaveAndReturn } from '../../e2e/pageSteps.ts';
import { signedInBrowser } from '../../e2e/signedInBrowser.ts';
import { PHONE } from '../benchmarks/bench-frames.mjs';
import { serveBuild } from '../benchmarks/bench-tools.mjs';
import { chromiumPath } from '../chromium.mjs';
import { returningVisitor } from '../returning-visitor.mjs';

const VISITORS = [
  { name: 'guest' },
  { name: 'member', account: 'mia' },
  { name: 'admin', account: 'admin' },
  { name: 'new guest', firstRun: true },
];
/** What comes by itself is a part of the walk. */
const SURPRISES = {
  newToCommunity: true,
  newToPreferences: true,
  meetsPopup: true,
  offersWheel: true,
  surveyed: true,
};
const MINUTES_BETWEEN_READINGS = 5;
const MOST_GROWTH = 1.5;
const MOVES_BETWEEN_WAYS_HOME = 150;
const MOST_MOVES_HOME = 150;
const TRIES_OF_A_WAY_OUT = 6;
const MOST_TRIES_ON_ONE_SCREEN = 60;
const LONGEST_WITHOUT_A_CONTROL_MS = 15_000;
const LONGEST_MOVE_MS = 60_000;
const SETTLE_MS = 3000;
const MOVES_AFTER_SIGN_OUT = 60;
const STEPS_SHOWN = 15;
const WAY_OUT =
  /\b(back|close|backdrop|cancel|skip|not now|go home|zurück|schließen|abbrechen|volver|cerrar|cancelar)\b/i;
/** The backend rightly refuses much of what the hand types. The first is the browser's own line for that. */
const REFUSALS = [/^Failed to load resource/, /Invalid referral code/];

/** One visitor, with a browser and a backend of their own. Findings are printed as they come. */
export async function walk({ seed, minutes, build, pictures }) {
  const visitor = VISITORS[(seed - 1) % VISITORS.length];
  const title = `Seed ${seed} (${visitor.name})`;
  const server = await serveBuild(build);
  const { origin } = new URL(server.url);
  const browser = await chromium.launch({ executablePath: chromiumPath() });
  const page = await openPage(browser, origin, visitor);
  const devtools = await page.context().newCDPSession(page);
  const explainStall = await watchForStalls(browser, page);

  const [steps, readings, screens, findings] = [[], [], new Set(), new Set()];
  const hand = createHand(page, seed, (step) => {
    steps.push(`${page.url().replace(origin, '').slice(0, 70)}: ${step}`);
    screens.add(screenOf(page.url()));
  });

  async function report(finding) {
    const gist = finding.split('\n')[0].replace(/\d+/g, '');
    if (findings.has(gist)) return;
    findings.add(gist);
    const path = join(pictures, `seed-${seed}-finding-${findings.size}.png`);
    console.log(
      [`\n${title}, step ${steps.length}: ${finding}`, ...steps.slice(-STEPS_SHOWN), path].join('\n  '),
    );
    await page.screenshot({ path }).catch(() => {});
  }

  page.on('pageerror', (error) => report(`error on the page: ${error.stack || error}`));
  page.on('console', (message) => {
    if (message.type() === 'error' && !REFUSALS.some((refusal) => refusal.test(message.text())))
      void report(`error in the log: ${message.text()}`);
  });
  page.on('response', (answer) => {
    if (answer.status() >= 500) void report(`${answer.status()} from ${answer.url()}`);
  });

  function inTime(move) {
    let timer;
    const stalled = new Promise((_, reject) => {
      const giveUp = async () => reject(new Error(await explainStall().catch(({ message }) => message)));
      timer = setTimeout(giveUp, LONGEST_MOVE_MS);
    });
    return Promise.race([move, stalled]).finally(() => clearTimeout(timer));
  }

  async function look() {
    const since = Date.now();
    for (;;) {
      // The app may be starting anew, as after an update.
      const controls = await page.evaluate(reachableControls).catch(() => []);
      if (controls.length > 0) return controls;
      if (Date.now() - since > LONGEST_WITHOUT_A_CONTROL_MS)
        throw new Error('dead end: nothing can be pressed');
      await sleep(200);
    }
  }

  /** By what is on the screen, and Escape: an iPhone has no back button. */
  async function goHome() {
    let [address, tries] = [page.url(), 0];
    for (let moves = 0; moves < MOST_MOVES_HOME; moves += 1) {
      const controls = await inTime(look());
      tries = address === page.url() ? tries + 1 : 1;
      address = page.url();
      const homeTab = controls.find(({ testID }) => testID === 'home-tab');
      if (homeTab && screenOf(address) === '/home') return;
      const wayOut = homeTab ?? controls.findLast(({ testID, label }) => WAY_OUT.test(`${testID} ${label}`));
      if (tries === MOST_TRIES_ON_ONE_SCREEN) {
        await report(`dead end: no way out of ${screenOf(address)}`);
        await inTime(hand.goBack());
      }
      // Some headers leave while the list scrolls down.
      else if (!wayOut && tries % 5 === 1) await inTime(hand.scrollUp());
      // A tutorial or a question lets nobody out who does not answer.
      else if (tries > TRIES_OF_A_WAY_OUT && tries % 3 > 0) await inTime(hand.pressAny(controls));
      else await inTime(wayOut && tries % 4 > 0 ? hand.press(wayOut) : hand.escape());
      await hand.rest();
    }
    throw new Error('dead end: no way home');
  }

  async function readMemory(minute) {
    await goHome();
    await sleep(SETTLE_MS);
    const { held, compiled } = await readHeap(devtools);
    const { nodes } = await devtools.send('Memory.getDOMCounters');
    const start = await page.evaluate(() => performance.timeOrigin);
    readings.push({ minute, held, start });
    const [app, code] = [held, compiled].map((bytes) => (bytes / 2 ** 20).toFixed(1));
    console.log(
      `${title}, minute ${minute}: ${app} MB and ${code} MB of compiled code, ${nodes} nodes at home`,
    );
  }

  /** Last of all, when the account has left its traces on every tab. */
  async function walkOnSignedOut() {
    await goHome();
    if (!(await hand.signOut())) return;
    for (let moves = 0; moves < MOVES_AFTER_SIGN_OUT; moves += 1)
      await Promise.all([inTime(look().then(hand.move)), hand.rest()]);
    await goHome();
    console.log(`${title}: signed out and walked on`);
  }

  await page.goto(origin);
  const began = Date.now();
  let moves = 0;
  while (readings.length < Math.ceil(minutes / MINUTES_BETWEEN_READINGS)) {
    const minute = Math.min((readings.length + 1) * MINUTES_BETWEEN_READINGS, minutes);
    const overdueMs = Date.now() - began - minute * 60_000;
    if (overdueMs > MINUTES_BETWEEN_READINGS * 60_000) {
      await report('the walk was given up');
      break;
    }
    try {
      if (overdueMs > 0) await readMemory(minute);
      else if (++moves % MOVES_BETWEEN_WAYS_HOME === 0) await goHome();
      else await Promise.all([inTime(look().then(hand.move)), hand.rest()]);
    } catch (error) {
      if (/context was destroyed/.test(error.message)) continue;
      await report(error.message);
      await page.goto(origin).catch(() => {});
    }
  }

  // A new start of the app empties the memory: only readings since the last one can be compared.
  const last = readings.at(-1);
  const first = readings.find(({ start }) => start === last.start);
  let memory = 'too short in one piece to compare memory';
  if (first !== last) {
    const growth = last.held / first.held;
    memory = `memory ${growth.toFixed(2)} times that of minute ${first.minute}`;
    if (growth > MOST_GROWTH) await report(memory);
  }

  await walkOnSignedOut().catch((error) => report(`while signing out: ${error.message}`));

  await browser.close();
  server.close();
  return {
    hasFailed: findings.size > 0,
    summary: `${title}: ${steps.length} steps on ${screens.size} screens, ${memory}, findings: ${findings.size}`,
  };
}

async function openPage(browser, origin, { account, firstRun }) {
  const context = await browser.newContext({
    viewport: PHONE,
    locale: 'en-US',
    permissions: ['clipboard-read', 'clipboard-write'],
    storageState: account && (await signedInBrowser(origin, account)),
  });
  await context.addInitScript(returningVisitor, { ...SURPRISES, firstRun });
  const page = await context.newPage();
  // No real tab for a retailer or a sign-in: while the driver takes hold of one, it halts the app's page and breaks
  // the requests that end in that moment.
  await page.exposeFunction('leaveAndReturn', () => leaveAndReturn(page).catch(() => {}));
  await page.addInitScript(() => {
    window.open = () => {
      void window.leaveAndReturn();
      return { closed: true };
    };
    // A finger drags no picture or link away, and the driver waits forever for a drag that the browser calls off.
    addEventListener('dragstart', (event) => event.preventDefault());
    // React says only that it has recovered from an error, and keeps the error itself as the cause.
    addEventListener('error', ({ error }) => {
      if (error?.cause) console.error('Caused by', error.cause);
    });
  });
  page.on('filechooser', (chooser) =>
    chooser
      .element()
      .dispatchEvent('cancel')
      .catch(() => {}),
  );
  return page;
}
