import type { KeyValueStore } from '@/lib/platform/createKeyValueStore';

import { getPathname, readableHref } from './restorableHref';
import { HOME_ROUTE } from './typedInternalRoutes';

export const LAST_ROUTE_STATE_KEY = 'navigation:last-route-state';
export const JS_RELOAD_PENDING_KEY = 'navigation:js-reload-pending';
const MAX_ROUTE_AGE_MS = 24 * 60 * 60 * 1000;
export const MAX_JS_RELOAD_MARKER_AGE_MS = 5 * 60 * 1000;

export type LaunchOrigin =
  'fresh' | 'system-recreated' | 'user-terminated' | 'no-termination-signal' | 'unavailable';

type TextStore = Pick<KeyValueStore, 'getString' | 'set' | 'remove'>;

interface PersistedRouteState {
  href: string;
  persistedAt: number;
  runtimeId?: string;
}

function parseRecord(text: string): Readonly<Record<string, unknown>> {
  try {
    const value: unknown = JSON.parse(text);
    return typeof value === 'object' && value !== null ? (value as Record<string, unknown>) : {};
  } catch {
    return {};
  }
}

const isRecent = (at: unknown, now: number, maxAge: number): at is number =>
  typeof at === 'number' && at <= now && now - at <= maxAge;

/** Returns whether the route was stored: one that may not be reopened is not. */
export function persistRestorableHref(
  store: TextStore,
  href: string,
  { now = Date.now(), runtimeId }: { now?: number; runtimeId?: string } = {},
): boolean {
  if (!readableHref(href)) return false;
  const state: PersistedRouteState = { href, persistedAt: now, ...(runtimeId && { runtimeId }) };
  store.set(LAST_ROUTE_STATE_KEY, JSON.stringify(state));
  return true;
}

export function forgetRestorableHref(store: TextStore): void {
  store.remove(LAST_ROUTE_STATE_KEY);
}

/** The stored route while it is valid; one that is not is deleted. */
function readPersistedRouteState(store: TextStore, now: number): PersistedRouteState | undefined {
  const text = store.getString(LAST_ROUTE_STATE_KEY);
  if (text === undefined) return undefined;
  const { href, persistedAt, runtimeId } = parseRecord(text);
  const readable = typeof href === 'string' ? readableHref(href) : undefined;
  if (!readable || !isRecent(persistedAt, now, MAX_ROUTE_AGE_MS)) {
    store.remove(LAST_ROUTE_STATE_KEY);
    return undefined;
  }
  return { href: readable, persistedAt, ...(typeof runtimeId === 'string' && { runtimeId }) };
}

export function readRestorableHref(store: TextStore, now = Date.now()): string | null {
  return readPersistedRouteState(store, now)?.href ?? null;
}

export function markJsReloadPending(store: TextStore, now = Date.now()): void {
  store.set(JS_RELOAD_PENDING_KEY, JSON.stringify({ at: now }));
}

export function clearJsReloadPending(store: TextStore): void {
  store.remove(JS_RELOAD_PENDING_KEY);
}

/** Whether the app itself asked for the reload that led to this launch. The marker counts for one launch only. */
export function consumeJsReloadPending(store: TextStore, now = Date.now()): boolean {
  const text = store.getString(JS_RELOAD_PENDING_KEY);
  if (text === undefined) return false;
  store.remove(JS_RELOAD_PENDING_KEY);
  return isRecent(parseRecord(text).at, now, MAX_JS_RELOAD_MARKER_AGE_MS);
}

export function canRestoreRouteStateForLaunch(
  origin: LaunchOrigin,
  { isJsReload = false, isRuntimeChanged = false }: { isJsReload?: boolean; isRuntimeChanged?: boolean } = {},
): boolean {
  return isJsReload || isRuntimeChanged || (origin !== 'fresh' && origin !== 'user-terminated');
}

export interface LaunchRestoreOptions {
  isJsReload?: boolean;
  currentRuntimeId?: string;
}

/** The stored route if a launch of this kind reopens it; if not, the route is deleted. */
export function readRestorableHrefForLaunch(
  store: TextStore,
  origin: LaunchOrigin,
  now = Date.now(),
  { isJsReload = false, currentRuntimeId }: LaunchRestoreOptions = {},
): string | null {
  const state = readPersistedRouteState(store, now);
  if (!state) return null;
  const isRuntimeChanged = !!state.runtimeId && !!currentRuntimeId && state.runtimeId !== currentRuntimeId;
  if (canRestoreRouteStateForLaunch(origin, { isJsReload, isRuntimeChanged })) return state.href;
  store.remove(LAST_ROUTE_STATE_KEY);
  return null;
}

export function chooseInitialRoute(
  startupUrl: string | null,
  restoredHref: string | null,
  parseLink: (url: string) => string,
  hasPendingNotification = false,
): string {
  if (startupUrl) return parseLink(startupUrl);
  if (hasPendingNotification) return HOME_ROUTE.pathname;
  return restoredHref ?? HOME_ROUTE.pathname;
}

/** The development tools open the app with a link of their own, which names no screen. */
const DEVELOPMENT_CLIENT_LINK = /^(?:exp\+korvanta|korvanta):\/\/expo-development-client\b/;

export function isDevelopmentClientLaunchUrl(url: string | null | undefined): boolean {
  return !!url && DEVELOPMENT_CLIENT_LINK.test(url);
}

const START_PATHS = ['/', '/home', '/(tabs)/home'];

/** Whether the mounted navigator, still at its start, should go back to where the shopper was. */
export function shouldRestorePersistedHref(
  currentPath: string,
  launchUrl: string | null,
  restorableHref: string | null,
  hasPendingNotification = false,
): boolean {
  if (hasPendingNotification || !restorableHref) return false;
  if (launchUrl && !isDevelopmentClientLaunchUrl(launchUrl)) return false;
  const path = getPathname(restorableHref);
  return !!path && path !== currentPath && START_PATHS.includes(currentPath);
}
