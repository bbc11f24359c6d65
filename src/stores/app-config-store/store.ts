import { create } from 'zustand';

import { deepEqual } from './deepEqual';
import type { HomeQuickActionsConfig } from './homeQuickActionsConfig';
import { type AppConfigRow, parseConfigs } from './rows';
import { type AppSettingKey, type AppSettings, DEFAULT_SETTINGS } from './settings';

interface AppConfigState {
  configs: readonly AppConfigRow[];
  parsedConfig: Partial<AppSettings>;
  isLoading: boolean;
  /** There is something to go by: the last start's settings, or the end of this start's first load. */
  isInitialized: boolean;
  error: string | null;
  setConfigs(rows: readonly AppConfigRow[]): void;
  setLoading(isLoading: boolean): void;
  setInitialized(isInitialized: boolean): void;
  setError(error: string | null): void;
  getLogoConfig(): AppSettings['logo_variant'];
  getTabTitles(): AppSettings['tab_titles'];
  getGiveawayConfig(): AppSettings['giveaway'];
  getSpinWheelConfig(): AppSettings['spin_wheel_segments'];
  getAppIconConfig(): AppSettings['app_icon'];
  getHomeQuickActionsConfig(): HomeQuickActionsConfig | undefined;
}

/** What did not change keeps its identity, so that only the screens of a changed setting are drawn again. */
function keepUnchanged(next: Partial<AppSettings>, current: Partial<AppSettings>): Partial<AppSettings> {
  const entries = Object.entries(next).map(([key, data]) => {
    const known = current[key as AppSettingKey];
    return [key, deepEqual(data, known) ? known : data];
  });
  return Object.fromEntries(entries);
}

export const useAppConfigStore = create<AppConfigState>()((set, get) => ({
  configs: [],
  parsedConfig: {},
  isLoading: false,
  isInitialized: false,
  error: null,
  setConfigs: (configs) => {
    const current = get();
    const parsedConfig = parseConfigs(configs);
    if (deepEqual(parsedConfig, current.parsedConfig) && deepEqual(configs, current.configs)) return;
    set({ configs, parsedConfig: keepUnchanged(parsedConfig, current.parsedConfig) });
  },
  setLoading: (isLoading) => set({ isLoading }),
  setInitialized: (isInitialized) => set({ isInitialized }),
  setError: (error) => set({ error }),
  getLogoConfig: () => get().parsedConfig.logo_variant ?? DEFAULT_SETTINGS.logo_variant,
  getTabTitles: () => get().parsedConfig.tab_titles ?? DEFAULT_SETTINGS.tab_titles,
  getGiveawayConfig: () => get().parsedConfig.giveaway ?? DEFAULT_SETTINGS.giveaway,
  getSpinWheelConfig: () => get().parsedConfig.spin_wheel_segments ?? DEFAULT_SETTINGS.spin_wheel_segments,
  getAppIconConfig: () => get().parsedConfig.app_icon ?? DEFAULT_SETTINGS.app_icon,
  getHomeQuickActionsConfig: () => get().parsedConfig.home_quick_actions,
}));

export const useLogoConfig = () => useAppConfigStore((state) => state.getLogoConfig());
export const useTabTitles = () => useAppConfigStore((state) => state.getTabTitles());
export const useGiveawayConfig = () => useAppConfigStore((state) => state.getGiveawayConfig());
export const useSpinWheelConfig = () => useAppConfigStore((state) => state.getSpinWheelConfig());
export const useAppIconConfig = () => useAppConfigStore((state) => state.getAppIconConfig());
export const useHomeQuickActionsConfig = () =>
  useAppConfigStore((state) => state.getHomeQuickActionsConfig());
export const useAppConfigInitialized = () => useAppConfigStore((state) => state.isInitialized);
