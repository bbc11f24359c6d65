/** What a phone's browser tells of the phone; a computer's browser tells nothing of the kind. */
const [, osVersion = '', model = null] = /Android ([\d.]+); ([^;)]+)/.exec(navigator.userAgent) ?? [];

export const hardware = { manufacturer: null, model, modelId: null, osVersion, isTablet: false };
