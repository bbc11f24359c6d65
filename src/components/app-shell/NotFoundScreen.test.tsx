import { type Href, router, Slot } from 'expo-router';
import { act, renderRouter } from 'expo-router/testing-library';
import { Activity } from 'react';
import { create } from 'zustand';

import { logger } from '@/lib/logger';

import { NotFoundScreen } from './NotFoundScreen';

jest.mock('@/components/design-system/empty-states/AppEmptyState', () => ({ AppEmptyState: () => null }));
jest.mock('use-intl', () => ({ useTranslations: () => (key: string) => key }));

const useMode = create(() => ({ mode: 'visible' as 'visible' | 'hidden' }));
const Layout = () => (
  <Activity {...useMode()}>
    <Slot />
  </Activity>
);

test('each missing page is reported once, also when it comes back from under another', () => {
  const report = jest.spyOn(logger, 'error').mockImplementation(() => {});
  renderRouter({ _layout: Layout, '+not-found': NotFoundScreen }, { initialUrl: '/a/b' });
  for (const mode of ['hidden', 'visible'] as const) act(() => useMode.setState({ mode }));
  act(() => router.push('/c' as Href));
  expect(report.mock.calls.map(([, , missing]) => missing)).toEqual([
    { pathname: '/a/b', segments: '+not-found' },
    { pathname: '/c', segments: '+not-found' },
  ]);
});
