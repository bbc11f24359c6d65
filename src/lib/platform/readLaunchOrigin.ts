import { requireOptionalNativeModule } from 'expo';

interface LaunchOriginModule {
  getLaunchOrigin(): unknown;
}

/** How this launch came about, in the app shell's own words; nothing where the shell doesn't tell. */
export const readLaunchOrigin = (): unknown =>
  requireOptionalNativeModule<LaunchOriginModule>('KorvantaLaunchOrigin')?.getLaunchOrigin();
