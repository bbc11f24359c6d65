import type * as Service from './backgroundTasks';

export const defineBackgroundTask: typeof Service.defineBackgroundTask = () => {};

export const registerBackgroundTask: typeof Service.registerBackgroundTask = async () => 'restricted';

export const unregisterBackgroundTask: typeof Service.unregisterBackgroundTask = async () => {};

export const triggerBackgroundTasksForTesting = async (): Promise<boolean> => false;
