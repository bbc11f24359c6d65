import { requireOptionalNativeModule } from 'expo';

interface AlternateIconsModule {
  supportsAlternateIcons: boolean;
  getAppIconName(): string | null;
  setAlternateAppIcon(name: string | null): Promise<unknown>;
}

// Android has the app's own module, iOS that of expo-alternate-app-icons.
const native =
  requireOptionalNativeModule<AlternateIconsModule>('KorvantaAppIcon') ??
  requireOptionalNativeModule<AlternateIconsModule>('ExpoAlternateAppIcons');

export const supportsAlternateIcons: boolean = native?.supportsAlternateIcons === true;

/** Null is the primary icon. */
export const getAppIconName = (): string | null => native?.getAppIconName() ?? null;

export async function setAlternateAppIcon(name: string | null): Promise<void> {
  await native?.setAlternateAppIcon(name);
}
