import { screen } from '@testing-library/react-native';
import { AccessibilityInfo } from 'react-native';

import { renderScreen } from '@/testing/renderScreen';

import { AlertText } from './AlertText';

test('a phone says an alert when it appears, and again only when it says something else', () => {
  const say = jest.spyOn(AccessibilityInfo, 'announceForAccessibilityWithOptions');
  renderScreen(<AlertText>Wrong password</AlertText>);
  screen.rerender(<AlertText size="sm">Wrong password</AlertText>);
  screen.rerender(<AlertText>No connection</AlertText>);
  expect(say.mock.calls.map(([text]) => text)).toEqual(['Wrong password', 'No connection']);
});
