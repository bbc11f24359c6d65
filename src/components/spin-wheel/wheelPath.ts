/** Opens the wheel for whoever has signed in for a spin. */
export const WHEEL_PATH = '/(tabs)/top?showSpinWheel=true';
