/** Browsers bring the whole of `Intl`. */
export const formatsInDeviceTimezone = true;
