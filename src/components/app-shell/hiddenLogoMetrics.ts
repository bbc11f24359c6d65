/** What the phone's camera sits in. */
export enum LogoType {
  Notch = 'notch',
  DynamicIsland = 'dynamicIsland',
}

interface Size {
  width: number;
  height: number;
}

const NOTCH: Size = { width: 122, height: 30 };
const ISLAND: Size = { width: 126, height: 37 };
const NO_MODEL: Size = { width: 120, height: 32 };
const TOP_MARGIN = 18;

const notch = (height = NOTCH.height) => ({
  type: LogoType.Notch,
  size: { ...NOTCH, height },
  topMargin: TOP_MARGIN,
});
const island = (offset = 11.3, size = ISLAND) => ({
  type: LogoType.DynamicIsland,
  size,
  topMargin: TOP_MARGIN + offset,
});

const MODELS = {
  iPhoneX: notch(),
  iPhoneXr: notch(33),
  iPhoneXs: notch(),
  iPhoneXsMax: notch(),
  iPhone11: notch(33),
  iPhone11Pro: notch(),
  iPhone11ProMax: notch(),
  iPhone12: notch(32.2),
  iPhone12Mini: notch(34.7),
  iPhone12Pro: notch(32.2),
  iPhone12ProMax: notch(32.2),
  iPhone13: notch(),
  iPhone13Mini: notch(37.4),
  iPhone13Pro: notch(33),
  iPhone13ProMax: notch(33),
  iPhone14: notch(),
  iPhone14Plus: notch(33),
  iPhone14Pro: island(),
  iPhone14ProMax: island(),
  iPhone15: island(),
  iPhone15Plus: island(),
  iPhone15Pro: island(),
  iPhone15ProMax: island(),
  iPhone16: island(),
  iPhone16Plus: island(),
  iPhone16Pro: island(14),
  iPhone16ProMax: island(14),
  iPhone16e: notch(33),
  iPhone17: island(14),
  iPhoneAir: island(20),
  iPhone17Pro: island(14),
  iPhone17ProMax: island(14),
  iPhone18Pro: island(16, { width: 90, height: 33 }),
};

export type DeviceModel = keyof typeof MODELS;

/** No phone is recognised on this platform, so a logo at the camera is never drawn. */
export const getCurrentIPhoneModel = (): DeviceModel | null => null;

export const getLogoTypeForModel = (model: DeviceModel | null): LogoType | null =>
  model && MODELS[model].type;

export const getLogoConstraintsForModel = (model: DeviceModel | null): Size =>
  model ? MODELS[model].size : NO_MODEL;

export const getTopMarginForModel = (model: DeviceModel | null): number =>
  model ? MODELS[model].topMargin : TOP_MARGIN;

/** Where a logo at the phone's camera would go. */
export function getHiddenLogoMetrics() {
  const model = getCurrentIPhoneModel();
  return {
    model,
    type: getLogoTypeForModel(model),
    constraints: getLogoConstraintsForModel(model),
    topMargin: getTopMarginForModel(model),
  };
}
