import type * as Service from './touchSelection';

export const NO_TOUCH_SELECTION: typeof Service.NO_TOUCH_SELECTION = matchMedia('(pointer: coarse)').matches
  ? { userSelect: 'none' }
  : {};
