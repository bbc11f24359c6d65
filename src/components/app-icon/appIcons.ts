import type { AppIconConfig } from '@/stores/app-config-store';

export interface AppIconVariant {
  /** As the phone projects know it. */
  name: string;
  label: string;
  /** The name of its picture files. */
  slug: string;
  userSelectable: boolean;
  devOnly?: boolean;
}

const seasonal = (name: string, label: string, slug: string) => ({
  name,
  label,
  slug,
  userSelectable: false,
});

function style(number: number): AppIconVariant {
  const variant = {
    name: `KvProfile${number}`,
    label: `Style ${number}`,
    slug: `kv-profile-${number}`,
    userSelectable: true,
  };
  return number === 3 ? { ...variant, label: `${variant.label} (dev only)`, devOnly: true } : variant;
}

export const APP_ICON_VARIANTS: readonly AppIconVariant[] = [
  seasonal('ElevenEleven', '11.11', 'eleven-eleven'),
  seasonal('ElevenElevenV2', '11.11 (v2)', 'eleven-eleven-v2'),
  seasonal('BlackFriday', 'Black Friday', 'black-friday'),
  seasonal('Clearance', 'Clearance', 'clearance'),
  seasonal('CyberMonday', 'Cyber Monday', 'cyber-monday'),
  seasonal('Eid', 'Eid', 'eid'),
  seasonal('PrimeDay', 'Prime Day', 'prime-day'),
  seasonal('SinglesDay', 'Singles Day', 'singles-day'),
  seasonal('SinglesDayV2', 'Singles Day (v2)', 'singles-day-v2'),
  seasonal('Summer', 'Summer', 'summer'),
  seasonal('SummerV2', 'Summer (v2)', 'summer-v2'),
  seasonal('ValentinesDay', 'Valentines Day', 'valentines-day'),
  ...Array.from({ length: 18 }, (_, index) => style(index + 1)),
];

export const USER_SELECTABLE_APP_ICONS = APP_ICON_VARIANTS.filter((variant) => variant.userSelectable);

export const isKnownAppIcon = (name: unknown): name is string =>
  APP_ICON_VARIANTS.some((variant) => variant.name === name);

/** The icon that the team has set for this shopper; null is the primary one. What cannot be read is passed over. */
export function resolveAppIcon(config: AppIconConfig | null, userId?: string | null): string | null {
  const overrides = userId && Array.isArray(config?.overrides) ? config.overrides : [];
  for (const entry of overrides) {
    if (!Array.isArray(entry?.userIds) || !entry.userIds.includes(userId)) continue;
    if (entry.icon === null || isKnownAppIcon(entry.icon)) return entry.icon;
  }
  return isKnownAppIcon(config?.default) ? config.default : null;
}
