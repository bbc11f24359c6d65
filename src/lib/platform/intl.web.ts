/** Browsers bring the whole of `Intl`. */
export {};
