import { type Href, router } from 'expo-router';
import { act, renderRouter } from 'expo-router/testing-library';

import { logger } from '@/lib/logger';

import { NotFoundScreen } from './NotFoundScreen';

jest.mock('@/components/design-system/empty-states/AppEmptyState', () => ({ AppEmptyState: () => null }));
jest.mock('use-intl', () => ({ useTranslations: () => (key: string) => key }));

test('each page that is missing is reported once, and none that is opened after it', () => {
  const report = jest.spyOn(logger, 'error').mockImplementation(() => {});
  renderRouter(
    { index: () => null, search: () => null, '+not-found': NotFoundScreen },
    { initialUrl: '/a/b' },
  );
  for (const href of ['/search', '/c', '/search']) act(() => router.push(href as Href));
  expect(report.mock.calls.map(([, , missing]) => missing)).toEqual([
    { pathname: '/a/b', segments: '+not-found' },
    { pathname: '/c', segments: '+not-found' },
  ]);
});
