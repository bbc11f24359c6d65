/**
 * Fills in the parts of `Intl` that the phone's script engine lacks, with the data of the app's languages.
 * Each part loads only where it is missing, so that a newer engine starts without them.
 */
/* eslint-disable @typescript-eslint/no-require-imports */
if (typeof Intl.getCanonicalLocales !== 'function') {
  require('@formatjs/intl-getcanonicallocales/polyfill-force.js');
}

if (typeof Intl.Locale !== 'function') {
  require('@formatjs/intl-locale/polyfill-force.js');
}

if (typeof Intl.PluralRules !== 'function') {
  require('@formatjs/intl-pluralrules/polyfill-force.js');
  require('@formatjs/intl-pluralrules/locale-data/en.js');
  require('@formatjs/intl-pluralrules/locale-data/es.js');
  require('@formatjs/intl-pluralrules/locale-data/de.js');
}

if (typeof Intl.NumberFormat?.prototype.formatToParts !== 'function') {
  require('@formatjs/intl-numberformat/polyfill-force.js');
  require('@formatjs/intl-numberformat/locale-data/en.js');
  require('@formatjs/intl-numberformat/locale-data/es.js');
  require('@formatjs/intl-numberformat/locale-data/de.js');
}

/** Whether dates come out in the device's time zone without its name, which takes a browser long to tell. */
export const formatsInDeviceTimezone = false;
