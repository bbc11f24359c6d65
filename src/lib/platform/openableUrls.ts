export const PAGE = /^https?:\/\/[^\s/?#]/i;
const HANDED_TO_THE_SYSTEM = /^(mailto|tel|sms):\S/i;
const RETAILER_APP = /^(com\.amazon\.mobile\.shopping\.web|walmart|intent):\/\/\S/i;
/** A required update may link to its store page in this form. */
const APP_STORE = /^(market|itms-apps):\/\/\S/i;

/** Addresses come from the backend and from other shoppers: no other scheme is ever opened. */
export const isOpenableInBrowser = (url: string): boolean => PAGE.test(url) || HANDED_TO_THE_SYSTEM.test(url);

export const isOpenableOnPhone = (url: string): boolean =>
  isOpenableInBrowser(url) || RETAILER_APP.test(url) || APP_STORE.test(url);
