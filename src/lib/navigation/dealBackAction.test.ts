import { getDealBackAction } from './dealBackAction';

const CALENDAR = '/blog-calendar?selected_date=2025-05-20';

test.each([
  ['preferred history', CALENDAR, true, true, { type: 'back' }],
  ['preferred history that is not there', CALENDAR, false, true, { type: 'replace', path: CALENDAR }],
  ['a back path before history', '/(tabs)/home', true, false, { type: 'replace', path: '/(tabs)/home' }],
  ['history alone', undefined, true, false, { type: 'back' }],
  ['a foreign back path', 'https://elsewhere.example/', false, false, { type: 'home' }],
  ['a foreign host without a scheme', '//elsewhere.example', true, false, { type: 'back' }],
])('%s', (_, backPath, canGoBack, preferHistory, action) => {
  expect(getDealBackAction(backPath, canGoBack, preferHistory)).toEqual(action);
});
