import { requireOptionalNativeModule } from 'expo';

interface LaunchOriginModule {
  getLaunchOrigin(): unknown;
}

/** How this launch came about, as the native module reports it; nothing in a build without the module. */
export const readLaunchOrigin = (): unknown =>
  requireOptionalNativeModule<LaunchOriginModule>('KorvantaLaunchOrigin')?.getLaunchOrigin();
