/*
 * Builds a page of plain links, each leading back to the address that showed it with an `account`
 * parameter added. The /authorize route sees that parameter on the second visit and goes on from
 * there, so the page needs no form or script.
 */
import type { Account } from './Accounts';
import { escapeXml } from '../pictures/paint';

/** Stands in for the sign-in page of Google or Apple. */
export function accountChooser(provider: string, accounts: Account[], address: URL): string {
  const choice = (email: string, label: string) => {
    // A copy, since each link sets its own parameter and `address` serves them all.
    const link = new URL(address);
    link.searchParams.set('account', email);
    return `<a href="${escapeXml(link.pathname + link.search)}">${escapeXml(label)}</a>`;
  };
  return `<!doctype html>
<html lang="en"><meta charset="utf-8"><meta name="viewport" content="width=device-width">
<title>Choose an account</title>
<style>
  body { font: 17px/1.4 system-ui; max-width: 24rem; margin: 3rem auto; padding: 0 1rem; }
  a { display: block; padding: 1rem; margin: .5rem 0; border: 1px solid #d5d9e0; border-radius: 12px; color: #1f2430; text-decoration: none; }
</style>
<h1>Choose a ${escapeXml(provider)} account</h1>
${accounts.map(({ email }) => choice(email, email)).join('\n')}
${choice('robin.newcomer@korvanta.example', 'Somebody new: robin.newcomer@korvanta.example')}
${choice('cancel', 'Cancel')}
</html>`;
}
