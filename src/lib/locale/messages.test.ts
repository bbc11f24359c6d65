import { IntlErrorCode, createTranslator, type Messages } from 'use-intl';

import { getMessages, pruneEmptyStrings } from './catalogs';
import { createNamespaceTranslator } from './createNamespaceTranslator';
import { getMessageFallback, handleIntlError } from './messageFallback';
import * as browserTranslations from './translations.web';

const mockLoaded: string[] = [];
jest.mock('./messages/es', () => {
  mockLoaded.push('es');
  return jest.requireActual('./messages/es');
});
jest.mock('./messages/de', () => {
  mockLoaded.push('de');
  return jest.requireActual('./messages/de');
});

test('a translation loads with its first request', () => {
  getMessages('en');
  expect(mockLoaded).toEqual([]);
  getMessages('es');
  expect(mockLoaded).toEqual(['es']);
});

function translator(locale: string, messages: Messages = getMessages(locale)) {
  return createTranslator({ locale, messages, getMessageFallback, onError: handleIntlError });
}

test('each language has its catalog, the rest reads English', () => {
  const texts = ['en', 'es', 'de', 'fr'].map((locale) => translator(locale)('common.cancel'));
  expect(texts).toEqual(['Cancel', 'Cancelar', 'Abbrechen', 'Cancel']);
  expect(getMessages('fr')).toBe(getMessages('fr'));
});

test.each([
  ['en', 'Comment', 'Unlocks in 1 day, 2 hours and 1 minute'],
  ['de', 'Kommentar', 'Öffnet in 1 Tag, 2 Stunden und 1 Minute'],
  ['es', 'Comentario', 'Se abre en 1 día, 2 horas y 1 minuto'],
])('one of a thing is singular in %s', (locale, comment, wait) => {
  const t = translator(locale);
  expect(t('components.pages.community.userPage.statComments', { count: 1 })).toBe(comment);
  expect(t('components.pages.community.forum.unlocksInA11y', { days: 1, hours: 2, minutes: 1 })).toBe(wait);
});

test('pruning drops empty texts and keeps the rest in place', () => {
  expect(pruneEmptyStrings({ list: ['a', '', 'b'], group: { empty: '' }, count: 0, nothing: null })).toEqual({
    list: ['a', 'b'],
    group: {},
    count: 0,
    nothing: null,
  });
});

test.each([
  ['a missing translation shows English, unfilled', 'common.verifiedRelative', 'Verified {when}'],
  ['a text that no catalog has shows its key', 'common.unheardOf', 'common.unheardOf'],
  ['a group is no text', 'common.countdown', 'common.countdown'],
])('%s', (_, key, text) => {
  expect(translator('es', { common: { countdown: {} } })(key, { when: 'hoy' })).toBe(text);
});

test('a message that cannot be filled in shows its key in every language', () => {
  expect(translator('en')('common.verifiedRelative', { who: 'me' })).toBe('common.verifiedRelative');
  expect(translator('es')('common.verifiedRelative', { who: 'me' })).toBe('common.verifiedRelative');
});

test('the fallback joins namespace and key', () => {
  const error = { code: IntlErrorCode.MISSING_MESSAGE } as Parameters<typeof getMessageFallback>[0]['error'];
  expect(getMessageFallback({ namespace: 'common', key: 'cancel', error })).toBe('Cancel');
  expect(getMessageFallback({ namespace: '', key: 'cancel', error })).toBe('cancel');
});

test('code outside the screens gets a translator of one namespace', () => {
  expect(createNamespaceTranslator('common.relativeTime', 'de')('daysAgo', { count: 3 })).toBe('vor 3 Tagen');
});

test('a browser fetches a translation, and reads English until it is there', async () => {
  expect(browserTranslations.translationOf('es')).toBeUndefined();
  await Promise.all(['es', 'en'].map(browserTranslations.loadTranslation));
  expect(translator('es', browserTranslations.translationOf('es') as Messages)('common.cancel')).toBe(
    'Cancelar',
  );
  expect(browserTranslations.translationOf('en')).toBeUndefined();
});
