import { runningUpdate } from './updates';

jest.mock('expo-updates', () => ({ createdAt: new Date('Sunday') }));

test('an update whose time cannot be read has none', () => expect(runningUpdate.createdAt).toBeNull());
