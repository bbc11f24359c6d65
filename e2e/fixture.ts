import { after, afterEach, before, beforeEach } from 'node:test';

import { chromium, type BrowserContextOptions, type Page } from 'playwright-core';

import { assertFigures } from './figures';
import { signedInBrowser } from './signedInBrowser';
import { startDevBackend } from '../dev-backend/start';
import { THIS_MACHINE_ONLY } from '../scripts/chromium.mjs';
import { returningVisitor } from '../scripts/returning-visitor.mjs';

const PHONE = { width: 390, height: 844 };

/** What the browser reports about itself and not about the app. */
const HARMLESS = [/Failed to load resource/];

export interface VisitOptions extends BrowserContextOptions {
  /** Arrives signed in as this seeded shopper, named by the start of their address: "mia", "admin" … */
  as?: string;
  /** Has never seen the tutorial. */
  firstRun?: boolean;
  /** Has yet to be shown around the community. */
  newToCommunity?: boolean;
  /** Has yet to see the team's popup. */
  meetsPopup?: boolean;
  /** Is asked how a deal was. */
  surveyed?: boolean;
  /** Has yet to be told of the shopping preferences. */
  newToPreferences?: boolean;
  /** The daily wheel may come by itself. Otherwise the shopper has seen it today. */
  offersWheel?: boolean;
  /** The test looks at a badge's celebration. Otherwise the shopper waves it away whenever it comes. */
  watchesBadges?: boolean;
}

export interface App {
  url: string;
  /** Sets what the backend's control page can set; gives its answer. */
  control<Answer = unknown>(method: string, path: string, body?: object): Promise<Answer>;
  /** A new shopper: an empty browser, at phone size. Console errors are collected in `errors`. */
  visit(path: string, options?: VisitOptions): Promise<{ page: Page; errors: string[] }>;
  /** Closes every shopper's browser. With `PICTURES` naming a folder, each page leaves its last look there. */
  endVisits(name: string): Promise<void>;
  close(): Promise<void>;
}

/** The exported app for the tests of a file, with a backend of its own that starts anew before each of them. */
export function testApp(): App {
  const app = {} as App;
  before(async () => {
    Object.assign(app, await openApp());
  });
  after(() => app.close());
  let running = 0;
  let reset: Promise<unknown>;
  // Tests that run side by side share one: a reset would end the others' sessions.
  beforeEach(() => {
    if (++running === 1) reset = app.control('POST', 'reset');
    return reset;
  });
  // A page that is left open goes on drawing, and slows every test after it. Some tests run side by side.
  afterEach(async ({ name }) => {
    if (--running > 0) return;
    await app.endVisits(name);
    assertFigures(await app.control('GET', 'events?limit=2000'));
  });
  return app;
}

async function openApp(): Promise<App> {
  const backend = await startDevBackend({ port: 0 });
  const browser = await chromium.launch({
    executablePath: process.env.CHROMIUM_PATH,
    // A test's pages are gone before the optimising compilers have earned back their own processor time.
    args: ['--js-flags=--no-opt --no-maglev', THIS_MACHINE_ONLY],
  });
  return {
    url: backend.url,
    async control(method, path, body) {
      const answer = await fetch(`${backend.url}/control/api/${path}`, {
        method,
        body: JSON.stringify(body),
      });
      if (!answer.ok) throw new Error(`${method} ${path}: ${answer.status}`);
      return answer.json();
    },
    async visit(path, { as, watchesBadges, ...options } = {}) {
      const storageState = as ? await signedInBrowser(backend.url, as) : undefined;
      const context = await browser.newContext({
        viewport: PHONE,
        locale: 'en-US',
        storageState,
        ...options,
      });
      await context.addInitScript(returningVisitor, options);
      if (!watchesBadges) context.on('page', waveBadgesAway);
      const page = await context.newPage();
      const errors: string[] = [];
      page.on('pageerror', (error) => errors.push(String(error)));
      page.on('console', (message) => {
        if (message.type() === 'error' && !HARMLESS.some((known) => known.test(message.text())))
          errors.push(message.text());
      });
      await page.goto(backend.url + path);
      return { page, errors };
    },
    async endVisits(name) {
      const contexts = browser.contexts();
      const folder = process.env.PICTURES;
      for (const [place, page] of folder ? contexts.flatMap((context) => context.pages()).entries() : []) {
        await page.screenshot({ path: `${folder}/${name.replace(/\W+/g, '-').slice(0, 40)}-${place}.png` });
      }
      await Promise.all(contexts.map((context) => context.close()));
    },
    async close() {
      await browser.close();
      await backend.close();
    },
  };
}

function waveBadgesAway(page: Page) {
  // Several badges can follow each other, and a page can close at any moment.
  const later = page.getByTestId('badge-unlock-close');
  page
    .addLocatorHandler(later, () => later.dispatchEvent('click', {}, { timeout: 2_000 }).catch(() => {}), {
      noWaitAfter: true,
    })
    .catch(() => {});
}
