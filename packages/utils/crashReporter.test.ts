import { type CrashReporter, reportException, setCrashReporter, setCrashUser } from './crashReporter';

test('a reporter that fails disturbs nobody, and learns who is signed in when it is installed', () => {
  reportException(new Error('nobody listens yet'));
  setCrashUser({ id: 'shopper-1' });

  const reporter: CrashReporter = {
    reportException: jest.fn(() => {
      throw new Error('out of order');
    }),
    reportMessage: jest.fn(),
    addBreadcrumb: jest.fn(),
    setUser: jest.fn(),
  };
  setCrashReporter(reporter);

  expect(reporter.setUser).toHaveBeenCalledWith({ id: 'shopper-1' });
  expect(() => reportException(new Error('lost'), { level: 'fatal' })).not.toThrow();
  expect(reporter.reportException).toHaveBeenCalledWith(new Error('lost'), { level: 'fatal' });
});
