import axe from 'axe-core';
import type { Page } from 'playwright-core';

/** What axe finds on the page, or within one part of it: a line for each rule and element. */
export async function findBarriers(page: Page, within = 'body'): Promise<string[]> {
  await page.evaluate(axe.source);
  const { violations } = await page.evaluate(
    (selector) => (window as unknown as { axe: typeof axe }).axe.run(selector),
    within,
  );
  return violations.flatMap(({ id, nodes }) =>
    nodes.map((node) => `${id}: ${node.html.slice(0, 200)} ${node.failureSummary}`),
  );
}
