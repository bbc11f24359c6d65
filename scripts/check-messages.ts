// npm run check:messages: the catalogs of all languages hold the same messages, and the app asks only for those.
import { TYPE, parse, type MessageFormatElement } from '@formatjs/icu-messageformat-parser';

import { findMessageReads } from './find-message-reads';
import type { Catalog } from '../src/lib/locale/catalogFrom';
import german from '../src/lib/locale/messages/de';
import english from '../src/lib/locale/messages/en';
import spanish from '../src/lib/locale/messages/es';

const TRANSLATIONS = { es: spanish, de: german };
const violations: string[] = [];

/** Every text by its full key; the texts of a list are keyed by their position. */
function messagesOf(catalog: Catalog | string[], prefix = ''): Map<string, string> {
  const messages = new Map<string, string>();
  for (const [key, node] of Object.entries(catalog)) {
    if (typeof node === 'string') messages.set(prefix + key, node);
    else messagesOf(node, `${prefix}${key}.`).forEach((text, path) => messages.set(path, text));
  }
  return messages;
}

/** Phones know no other forms of a count. */
const COUNTS = /^(one|other|=\d+)$/;

/** What a translation has to share with its English text: arguments, plural and select branches, tags. */
function* slotsOf(elements: MessageFormatElement[]): Generator<string> {
  for (const element of elements) {
    if (element.type === TYPE.argument) yield `{${element.value}}`;
    if (element.type === TYPE.number) yield `{${element.value}, number}`;
    if (element.type === TYPE.date || element.type === TYPE.time) yield `{${element.value}, date or time}`;
    if (element.type === TYPE.tag) {
      yield `<${element.value}>`;
      yield* slotsOf(element.children);
    }
    if (element.type === TYPE.plural || element.type === TYPE.select) {
      for (const [branch, { value }] of Object.entries(element.options)) {
        yield `{${element.value}, ${branch}}`;
        if (element.type === TYPE.plural && (element.pluralType === 'ordinal' || !COUNTS.test(branch)))
          throw new Error(`no phone knows the form "${branch}"`);
        for (const slot of slotsOf(value)) yield `${slot} in ${branch}`;
      }
    }
    if (element.type === TYPE.pound) yield '#';
  }
}

/** The slots of a message in a fixed order, as one text; nothing when the message is broken. */
function slots(locale: string, key: string, text: string): string | undefined {
  if (text.trim() === '') violations.push(`${locale} ${key}: empty`);
  try {
    return [...new Set(slotsOf(parse(text)))].sort().join(' ') || 'nothing';
  } catch (error) {
    violations.push(`${locale} ${key}: does not parse (${(error as Error).message})`);
    return undefined;
  }
}

const englishMessages = messagesOf(english);
const englishSlots = new Map([...englishMessages].map(([key, text]) => [key, slots('en', key, text)]));

for (const [locale, catalog] of Object.entries(TRANSLATIONS)) {
  const messages = messagesOf(catalog);
  for (const key of englishMessages.keys()) {
    if (!messages.has(key)) violations.push(`${locale} ${key}: missing`);
  }
  for (const [key, text] of messages) {
    if (!englishMessages.has(key)) {
      violations.push(`${locale} ${key}: not in English`);
      continue;
    }
    const expected = englishSlots.get(key);
    const found = slots(locale, key, text);
    if (expected && found && found !== expected) {
      violations.push(`${locale} ${key}: has ${found}, English ${expected}`);
    }
  }
}

const englishKeys = [...englishMessages.keys()];
for (const { path, place } of findMessageReads()) {
  const isKnown = englishMessages.has(path) || englishKeys.some((key) => key.startsWith(`${path}.`));
  if (!isKnown) violations.push(`${place}: reads ${path}, which no catalog has`);
}

violations.forEach((violation) => console.error(violation));
const languages = Object.keys(TRANSLATIONS).length + 1;
console.log(`${englishMessages.size} messages in ${languages} languages, ${violations.length} violations`);
process.exitCode = violations.length > 0 ? 1 : 0;
