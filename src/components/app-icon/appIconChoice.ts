import { LOG_CONTEXTS, logger } from '@/lib/logger';
import { getAppIconName, setAlternateAppIcon, supportsAlternateIcons } from '@/lib/platform/alternateIcons';
import { mmkv } from '@/lib/storage';
import type { AppIconConfig } from '@/stores/app-config-store';
import { APP_ICON_CHOICE_KEY } from '@korvanta/constants';

import { isKnownAppIcon, resolveAppIcon } from './appIcons';

const UI = { context: LOG_CONTEXTS.UI };
const PRIMARY = 'primary';

/** Null is the choice of the primary icon, undefined no choice at all. */
export function getUserAppIconChoice(): string | null | undefined {
  const stored = mmkv.getString(APP_ICON_CHOICE_KEY);
  if (stored === PRIMARY) return null;
  return isKnownAppIcon(stored) ? stored : undefined;
}

/** Whether the icon was switched, and the choice kept. */
export async function setUserAppIconChoice(name: string | null): Promise<boolean> {
  if (!supportsAlternateIcons) return false;
  try {
    await setAlternateAppIcon(name);
    mmkv.set(APP_ICON_CHOICE_KEY, name ?? PRIMARY);
    logger.log(UI, `[AppIcon] user picked ${name ?? PRIMARY}`);
    return true;
  } catch (error) {
    logger.error(UI, '[AppIcon] failed to apply user icon choice:', error);
    return false;
  }
}

export const clearUserAppIconChoice = (): void => void mmkv.remove(APP_ICON_CHOICE_KEY);

/** Puts on the shopper's own choice, or else the team's. Never fails. */
export async function syncAppIcon(config: AppIconConfig | null, userId?: string | null): Promise<void> {
  if (!supportsAlternateIcons) return;
  try {
    const choice = getUserAppIconChoice();
    const target = choice === undefined ? resolveAppIcon(config, userId) : choice;
    const current = getAppIconName();
    if (target === current) return;
    await setAlternateAppIcon(target);
    logger.log(UI, `[AppIcon] switched ${current ?? PRIMARY} -> ${target ?? PRIMARY}`);
  } catch (error) {
    logger.error(UI, '[AppIcon] failed to switch icon:', error);
  }
}
