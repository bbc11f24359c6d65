/** What a phone's browser says of the phone; that of a computer says none of it. */
const [, osVersion = '', model = null] = /Android ([\d.]+); ([^;)]+)/.exec(navigator.userAgent) ?? [];

export const hardware = { manufacturer: null, model, modelId: null, osVersion, isTablet: false };
