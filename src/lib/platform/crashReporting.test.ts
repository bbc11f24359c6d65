import { init } from '@sentry/react-native';

import { reportException, reportMessage } from '@korvanta/utils/crashReporter';

import { startCrashReporting } from './crashReporting';
import { recordedReports } from './crashReportList';

jest.mock('@sentry/react-native', () => ({ init: jest.fn() }));

test('without an account key nothing is sent, and the latest 100 reports are kept', () => {
  startCrashReporting();

  reportException(new Error('first'));
  for (let index = 1; index <= 100; index += 1) reportMessage(`message ${index}`, { level: 'warning' });

  expect(init).not.toHaveBeenCalled();
  expect(recordedReports).toHaveLength(100);
  expect(recordedReports.at(0)).toEqual({ kind: 'message', message: 'message 1', level: 'warning' });
});
