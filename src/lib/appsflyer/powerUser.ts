import { AppState } from 'react-native';

import { capturePostHogEvent } from '@/lib/analytics/postHogRegistry';
import { guarded } from '@/lib/guarded';
import { LOG_CONTEXTS, logger } from '@/lib/logger';
import { mmkv, readJson } from '@/lib/storage';
import { STORAGE_KEYS_TRACKING } from '@korvanta/constants';
import { isRecord } from '@korvanta/utils/isRecord';

import { logAppsFlyerEvent } from './logAppsFlyerEvent';

const KEY = STORAGE_KEYS_TRACKING.POWER_USER_STATE;
const HOUR_MS = 3_600_000;
const THREE_DAYS_MS = 72 * HOUR_MS;
const WEEK_MS = 168 * HOUR_MS;

/** What a new shopper has done since the install. Days are UTC dates. */
interface PowerUserState {
  installAt: number;
  amazonClicks: number;
  dealClicks: number;
  activeDays: string[];
  outboundClickDays: string[];
  fired: Record<string, unknown>;
}

type PowerUserRule = [event: string, windowMs: number, holds: (state: PowerUserState) => boolean];

const isRegular = ({ amazonClicks, activeDays }: PowerUserState) =>
  amazonClicks >= 2 && activeDays.length >= 2;

const RULES: PowerUserRule[] = [
  ['af_power_user', THREE_DAYS_MS, (state) => isRegular(state) && state.dealClicks >= 3],
  ['af_engaged_shopper', THREE_DAYS_MS, (state) => isRegular(state) && state.dealClicks >= 2],
  ['af_amazon_repeat', THREE_DAYS_MS, (state) => state.amazonClicks >= 2],
  ['af_heavy_clicker', THREE_DAYS_MS, (state) => state.amazonClicks >= 5],
  ['af_repeat_clicker_7d', WEEK_MS, (state) => state.outboundClickDays.length >= 2],
];

const today = () => new Date().toISOString().slice(0, 10);
const withToday = (days: string[]) => [...new Set([...days, today()])];
const countOf = (value: unknown) => (typeof value === 'number' ? value : 0);
const daysOf = (value: unknown): string[] => (Array.isArray(value) ? value : []);

function readState(): PowerUserState | null {
  const state = readJson(mmkv, KEY);
  if (!isRecord(state) || typeof state.installAt !== 'number') return null;
  return {
    installAt: state.installAt,
    amazonClicks: countOf(state.amazonClicks),
    dealClicks: countOf(state.dealClicks),
    activeDays: daysOf(state.activeDays),
    outboundClickDays: daysOf(state.outboundClickDays),
    fired: isRecord(state.fired) ? state.fired : {},
  };
}

const writeState = (state: PowerUserState) =>
  guarded('[PowerUser] Failed to write state', () => mmkv.set(KEY, JSON.stringify(state)));

const isComplete = ({ installAt, fired }: PowerUserState) =>
  Date.now() - installAt > WEEK_MS || RULES.every(([event]) => fired[event]);

/** The events that wait for the attribution service to start; null once it has. */
let queue: (() => void)[] | null = [];

function fire(event: string, state: PowerUserState): void {
  const values = {
    af_amazon_clicks: state.amazonClicks,
    af_deal_clicks: state.dealClicks,
    af_active_days: state.activeDays.length,
    af_outbound_click_days: state.outboundClickDays.length,
    af_hours_since_install: Math.round((Date.now() - state.installAt) / HOUR_MS),
  };
  const send = () => {
    guarded('[PowerUser] AppsFlyer logEvent failed', () => logAppsFlyerEvent(event, values));
    capturePostHogEvent('af_power_event_fired', { event_name: event, ...values });
    if (event === 'af_repeat_clicker_7d') capturePostHogEvent('repeat_clicker_7d', values);
    logger.debug({ context: LOG_CONTEXTS.API }, '[PowerUser] Fired AppsFlyer event', event, values);
  };
  if (queue) queue.push(send);
  else send();
}

export function markPowerUserSdkStarted(): void {
  const waiting = queue;
  queue = null;
  waiting?.forEach((send) => send());
}

/** Begins the week in which a new shopper's clicks are counted. */
export function startPowerUserWindow(): void {
  if (readState()) return;
  writeState({
    installAt: Date.now(),
    amazonClicks: 0,
    dealClicks: 0,
    activeDays: [today()],
    outboundClickDays: [],
    fired: {},
  });
}

/** Counts today, and the event if it is a click. Each rule that is met by then is reported once. */
export function recordPowerUserSignal(event?: string): void {
  guarded('[PowerUser] update failed', () => {
    const state = readState();
    if (!state || isComplete(state)) return;
    if (event === 'clicked_external_deal') {
      state.amazonClicks += 1;
      state.outboundClickDays = withToday(state.outboundClickDays);
    } else if (event === 'clicked_deal_card') {
      state.dealClicks += 1;
    } else if (state.activeDays.includes(today())) {
      return;
    }
    state.activeDays = withToday(state.activeDays);

    for (const [name, windowMs, holds] of RULES) {
      if (Date.now() - state.installAt > windowMs || state.fired[name] || !holds(state)) continue;
      fire(name, state);
      state.fired[name] = true;
    }
    if (isComplete(state)) mmkv.remove(KEY);
    else writeState(state);
  });
}

export const recordPowerUserActiveDay = (): void => recordPowerUserSignal();

let isListening = false;

/** Counts today, and from now on every day on which the app comes to the front. */
export function installPowerUserActiveDayListener(): void {
  recordPowerUserActiveDay();
  if (isListening) return;
  guarded('[PowerUser] Failed to attach AppState listener', () => {
    AppState.addEventListener('change', (state) => state === 'active' && recordPowerUserActiveDay());
    isListening = true;
  });
}
