import type { Page } from 'playwright-core';

import { until } from './eventually';
import type { App } from './fixture';

/* What the walks through accounts and the profile have in common. */

export const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });
export const heading = (page: Page, name: string) => page.getByRole('heading', { name, exact: true });
export const field = (page: Page, name: string) => page.getByLabel(name, { exact: true });
export const waitForGuest = (page: Page) => button(page, 'Create free account').waitFor();

/** Waits for the alert that says this, and closes it. */
export async function acknowledge(page: Page, text: string) {
  await page.getByRole('alertdialog').filter({ hasText: text }).getByRole('button').click();
}

/** Presses until it shows: for a moment after one press, the navigation lock takes no other. */
export async function pressUntil(page: Page, name: string, shown: string) {
  const target = page.getByText(shown, { exact: true }).last();
  await until(
    () => target.isVisible(),
    async () => {
      await button(page, name).dispatchEvent('click');
      await target.waitFor({ timeout: 1500 }).catch(() => undefined);
    },
  );
}

export async function signUp(page: Page, email: string, password: string) {
  await button(page, 'Create free account').click();
  await fillSignUp(page, email, password);
}

/** In the sheet that offers an account. */
export async function fillSignUp(page: Page, email: string, password: string) {
  await button(page, 'continue with email').click();
  await page.getByLabel('Full name').fill('Lena Okafor');
  await page.getByTestId('email-input').fill(email);
  await page.getByTestId('password-input').fill(password);
  await page.getByTestId('email-submit-button').click();
}

export async function answerEmailQuestion(page: Page, leadsTo = '**/home') {
  await button(page, 'Continue').click();
  await page.waitForURL(leadsTo);
}

export async function signOut(page: Page) {
  await pressUntil(page, 'Sign Out', 'Yes, Sign Out');
  await button(page, 'Yes, Sign Out').click();
  await waitForGuest(page);
}

export async function lastMail(app: App): Promise<{ to: string; text: string }> {
  const [mail] = await app.control<{ to: string; text: string }[]>('GET', 'mails');
  return mail!;
}

export const mailedLink = async (app: App) => /http\S+/.exec((await lastMail(app)).text)![0];

export async function isSubscribed(app: App, email: string): Promise<boolean | undefined> {
  const addresses = await app.control<{ email: string; subscribed: boolean }[]>('GET', 'tables/newsletter');
  return addresses.find((address) => address.email === email)?.subscribed;
}
