import type { Href } from 'expo-router';

import { atNewStart } from '@/lib/newStart';

/** Root screens that lie over another screen and so are never the only one. */
export const ROOT_MODAL_SCREEN_NAMES = [
  'giveaway',
  'harlid-giveaway',
  'giveaway-code',
  'rate-app',
  'notification-preferences',
  'edit-name',
  'change-password',
  'change-email',
  'region',
] as const;
export const ROOT_MODAL_PATHNAMES: ReadonlySet<string> = new Set(
  ROOT_MODAL_SCREEN_NAMES.map((name) => `/${name}`),
);
export const ROOT_MODAL_BASE_ROUTE = '/(tabs)/home';
export const ROOT_BASE_SCREEN_READY_TIMEOUT_MS = 8000;

export type RootNavigationStep =
  { type: 'replace'; href: Href; withAnchor?: boolean } | { type: 'push'; href: Href };

interface RootReplaceOptions {
  hasBaseScreen?: boolean;
  withAnchor?: boolean;
}

export interface RootRouter {
  push(href: Href): void;
  replace(href: Href, options?: { withAnchor?: boolean }): void;
}

export function getHrefPathname(href: unknown): string | null {
  const text = typeof href === 'string' ? href : (href as { pathname?: unknown } | null)?.pathname;
  if (text === undefined || text === null || text === '') return null;
  const path = String(text).split(/[?#]/, 1)[0] ?? '';
  const plain = path.length > 1 ? path.replace(/\/+$/, '') : path;
  return plain.startsWith('/') ? plain : `/${plain}`;
}

export function isRootModalHref(href: unknown): boolean {
  const path = getHrefPathname(href);
  return path !== null && ROOT_MODAL_PATHNAMES.has(path);
}

/** How to get to a root route: a modal goes over the screen that is there, or over the home tab placed first. */
export function planRootReplace(
  href: Href,
  { hasBaseScreen = false, withAnchor = false }: RootReplaceOptions,
): RootNavigationStep[] {
  const replace = (target: Href): RootNavigationStep => ({
    type: 'replace',
    href: target,
    ...(withAnchor && { withAnchor }),
  });
  if (!isRootModalHref(href)) return [replace(href)];
  const open: RootNavigationStep = { type: 'push', href };
  return hasBaseScreen ? [open] : [replace(ROOT_MODAL_BASE_ROUTE), open];
}

export function runRootNavigationSteps(router: RootRouter, steps: readonly RootNavigationStep[]): void {
  for (const step of steps) {
    if (step.type === 'push') router.push(step.href);
    else if (step.withAnchor) router.replace(step.href, { withAnchor: true });
    else router.replace(step.href);
  }
}

export function replaceRootRoute(
  router: RootRouter,
  href: Href,
  options: RootReplaceOptions = { hasBaseScreen: true },
): void {
  runRootNavigationSteps(router, planRootReplace(href, options));
}

let pendingRootModal: string | null = null;
let rootBaseScreenReady = false;
const waiting = new Set<(ready: boolean) => void>();

/** A cold start opens the home tab first; the modal that its link asked for follows once the tab stands. */
export function deferRootModalOnColdStart(href: string, isColdStart: boolean): string {
  if (!isColdStart || !isRootModalHref(href)) return href;
  pendingRootModal = href;
  return ROOT_MODAL_BASE_ROUTE;
}

export function requestRootModalAfterLaunch(href: string): void {
  pendingRootModal = href;
}

export const peekPendingRootModal = () => pendingRootModal;

export function consumePendingRootModal(): string | null {
  const href = pendingRootModal;
  pendingRootModal = null;
  return href;
}

export const isRootBaseScreenReady = () => rootBaseScreenReady;

export function markRootBaseScreenReady(): void {
  rootBaseScreenReady = true;
  const answers = [...waiting];
  waiting.clear();
  answers.forEach((answer) => answer(true));
}

/** True as soon as the base screen is placed, false when that takes too long. Silent once the start has been given up. */
export function whenRootBaseScreenReady(timeoutMs = ROOT_BASE_SCREEN_READY_TIMEOUT_MS): Promise<boolean> {
  if (rootBaseScreenReady) return Promise.resolve(true);
  return new Promise((resolve) => {
    const answer = (ready: boolean) => {
      clearTimeout(timer);
      waiting.delete(answer);
      resolve(ready);
    };
    const timer = setTimeout(() => waiting.has(answer) && answer(false), timeoutMs);
    waiting.add(answer);
  });
}

export function resetRootModalLaunchState(): void {
  pendingRootModal = null;
  rootBaseScreenReady = false;
  waiting.clear();
}
atNewStart(resetRootModalLaunchState);
