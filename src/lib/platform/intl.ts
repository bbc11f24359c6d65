/**
 * Fills in the parts of `Intl` that the phone's script engine lacks. Each loads only where it is missing, so that a
 * newer engine starts without them.
 */
/* eslint-disable @typescript-eslint/no-require-imports */

/** Of the forms that a count can take, the texts of the app's languages tell these two apart. */
class PluralRules {
  select(count: number): Intl.LDMLPluralRule {
    return count === 1 ? 'one' : 'other';
  }
}

if (typeof Intl.NumberFormat?.prototype.formatToParts !== 'function') {
  // Number formats need the rules of whole languages.
  require('@formatjs/intl-getcanonicallocales/polyfill-force.js');
  require('@formatjs/intl-locale/polyfill-force.js');
  require('@formatjs/intl-pluralrules/polyfill-force.js');
  require('@formatjs/intl-pluralrules/locale-data/en.js');
  require('@formatjs/intl-pluralrules/locale-data/es.js');
  require('@formatjs/intl-pluralrules/locale-data/de.js');
  require('@formatjs/intl-numberformat/polyfill-force.js');
  require('@formatjs/intl-numberformat/locale-data/en.js');
  require('@formatjs/intl-numberformat/locale-data/es.js');
  require('@formatjs/intl-numberformat/locale-data/de.js');
} else if (typeof Intl.PluralRules !== 'function') {
  Object.assign(Intl, { PluralRules });
}

/** Whether dates come out in the device's time zone without its name, which takes a browser long to tell. */
export const formatsInDeviceTimezone = false;
