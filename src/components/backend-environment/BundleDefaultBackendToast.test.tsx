import { render } from '@testing-library/react-native';

import { showToast } from '@/components/design-system/toast';
import { useBackendEnvironmentStore } from '@/stores/backend-environment-store';
import { InEnglish } from '@/testing/InEnglish';
import { previewBackendUrl } from '@korvanta/api';

import { BundleDefaultBackendToast } from './BundleDefaultBackendToast';

let mockPullRequest: number | null = null;
jest.mock('@korvanta/api', () => ({
  ...jest.requireActual('@korvanta/api'),
  envPreviewBackendPrNumber: () => mockPullRequest,
}));
jest.mock('@/components/design-system/toast', () => ({ showToast: jest.fn() }));

test.each([
  [
    1234,
    previewBackendUrl(1234),
    "Backend switched to PR #1234's preview — your manual override was cleared",
  ],
  [
    null,
    'https://deals.example/v2',
    'Backend switched to deals.example/v2 — your manual override was cleared',
  ],
])('pull request %s at %s is named once', (pullRequest, address, message) => {
  mockPullRequest = pullRequest;
  jest.mocked(showToast).mockClear();
  useBackendEnvironmentStore.setState({ autoSwitchedToBundleDefault: address });
  const tree = (
    <InEnglish>
      <BundleDefaultBackendToast />
    </InEnglish>
  );
  render(tree).rerender(tree);
  expect(jest.mocked(showToast).mock.calls).toEqual([[message]]);
});
