import { screenOf } from './sight.mjs';
import { leaveAndReturn } from '../../e2e/pageSteps.ts';
import { PHONE } from '../benchmarks/bench-frames.mjs';

const TEXTS = [
  'headphones',
  'vacum',
  'Velmora',
  'coffee',
  'What a good price, I took two of them.',
  'restless@korvanta.example',
  'https://www.amazon.com/dp/B000000001',
  '2025550123',
  '19.99',
  '-1',
  '',
  '   ',
  '100% "off" & <b>more</b> \\ ?#/(*[',
  '%E0%A4%A',
  'Größe ñ 🛒 مرحبا',
  'long'.repeat(150),
];

/** Buttons that the walk never presses: they would sign out every member within minutes. */
const SPARED = ['sign-out-button', 'delete-account-button'];

/** Numbers from 0 to 1, the same for the same seed. */
function dice(seed) {
  let state = seed;
  return () => {
    state = (Math.imul(state, 1664525) + 1013904223) >>> 0;
    const mixed = Math.imul(state ^ (state >>> 16), 0x45d9f3b);
    return ((mixed ^ (mixed >>> 16)) >>> 0) / 2 ** 32;
  };
}

/** Moves on a page, and tells `note` of each move before making it. */
export function createHand(page, seed, note) {
  const roll = dice(seed);
  const between = (least, most) => Math.round(least + roll() * (most - least));
  const somewhere = () => [between(20, PHONE.width - 20), between(80, PHONE.height - 80)];
  const presses = new Map();

  function pick(choices, weightOf = () => 1) {
    let rest = roll() * choices.reduce((sum, choice) => sum + weightOf(choice), 0);
    return choices.find((choice) => (rest -= weightOf(choice)) < 0);
  }

  async function press({ x, y, testID, label }, clickCount = 1) {
    note(`press${clickCount > 1 ? ' twice' : ''} "${label}" ${testID}`);
    await page.mouse.click(x, y, { clickCount });
  }

  async function type(field) {
    const [text, isSent] = [pick(TEXTS), roll() < 0.5];
    await press(field);
    note(`type ${JSON.stringify(text.slice(0, 40))}${isSent ? ' and Enter' : ''}`);
    await page.keyboard.press('ControlOrMeta+a');
    await page.keyboard.press('Backspace');
    await page.keyboard.insertText(text);
    if (isSent) await page.keyboard.press('Enter');
  }

  /** Presses what has been pressed least so far, so that the walk also reaches rare screens. */
  async function pressAny(controls) {
    const keyOf = ({ kind }) => `${screenOf(page.url())} ${kind}`;
    const control = pick(
      controls.filter(({ testID }) => !SPARED.includes(testID)),
      (each) => (each.testID.endsWith('-tab') ? 0.3 : 1) / (1 + (presses.get(keyOf(each)) ?? 0)) ** 2,
    );
    if (!control) return;
    presses.set(keyOf(control), (presses.get(keyOf(control)) ?? 0) + 1);
    await (control.isField ? type(control) : press(control, roll() < 0.08 ? 2 : 1));
  }

  async function pressBlindly() {
    const [x, y] = somewhere();
    const isSpared = await page.evaluate(
      ([point, spared]) =>
        spared.some((id) => document.elementFromPoint(...point)?.closest(`[data-testid=${id}]`)),
      [[x, y], SPARED],
    );
    if (!isSpared) await press({ x, y, testID: '', label: `at ${x},${y}` });
  }

  function scrollAnywhere() {
    const far = between(-900, 1800);
    return scroll(roll() < 0.25 ? [far, 0] : [0, far]);
  }

  async function scroll(by) {
    const point = somewhere();
    note(`scroll by ${by} at ${point}`);
    await page.mouse.move(...point);
    await page.mouse.wheel(...by);
  }

  async function drag() {
    const [from, to] = [somewhere(), somewhere()];
    note(`drag from ${from} to ${to}`);
    await page.mouse.move(...from);
    await page.mouse.down();
    await page.mouse.move(...to, { steps: 5 });
    await page.mouse.up();
  }

  async function escape() {
    note('Escape');
    await page.keyboard.press('Escape');
  }

  /** Goes back, but never out of the app: a new start would empty the memory and hide a leak. */
  async function goBack() {
    note("the browser's back");
    await page.evaluate(() => {
      const { navigation } = window;
      if (navigation.entries()[navigation.currentEntry.index - 1]?.sameDocument) history.back();
    });
  }

  async function lookAway() {
    note('leave the app and return');
    await leaveAndReturn(page);
  }

  /** Signs out from any tab. Resolves to whether somebody was signed in. */
  async function signOut() {
    if (!(await page.evaluate(() => Object.keys(localStorage).some((key) => key.endsWith('-auth-token')))))
      return false;
    note('sign out');
    const button = page.getByTestId('sign-out-button');
    // The profile may have badges to celebrate first, and preferences to announce.
    const later = page.getByTestId(/^(badge-unlock-close|shopping-preferences-intro-later)$/).first();
    // It is still seen while it goes, and can be gone by the next press.
    const wave = () => later.dispatchEvent('click', {}, { timeout: 1000 }).catch(() => {});
    await page.addLocatorHandler(later, wave, { noWaitAfter: true });
    await page.getByTestId('profile-tab').click();
    await button.click();
    await page.getByRole('alertdialog').getByRole('button').last().click();
    await button.waitFor({ state: 'detached' });
    await page.removeLocatorHandler(later);
    return true;
  }

  const moves = [
    [60, pressAny],
    [22, scrollAnywhere],
    [5, pressBlindly],
    [4, drag],
    [4, goBack],
    [4, escape],
    [1, lookAway],
  ];
  return {
    press,
    pressAny,
    escape,
    goBack,
    signOut,
    scrollUp: () => scroll([0, -5000]),
    move: (controls) => pick(moves, ([share]) => share)[1](controls),
    /** One to three moves a second. */
    rest: () => page.waitForTimeout(between(300, 800)),
  };
}
