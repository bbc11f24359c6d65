import * as BackgroundTask from 'expo-background-task';
import * as TaskManager from 'expo-task-manager';

/** Must come while the script starts: a background run draws no screen. `run` tells whether it succeeded. */
export function defineBackgroundTask(name: string, run: () => Promise<boolean>): void {
  const { Failed, Success } = BackgroundTask.BackgroundTaskResult;
  TaskManager.defineTask(name, async () => ((await run()) ? Success : Failed));
}

/** Has the system run the task now and then. A registration that stands is left as it is. */
export async function registerBackgroundTask(
  name: string,
  leastMinutesBetween: number,
): Promise<'registered' | 'restricted'> {
  if ((await BackgroundTask.getStatusAsync()) === BackgroundTask.BackgroundTaskStatus.Restricted)
    return 'restricted';
  if (!(await TaskManager.isTaskRegisteredAsync(name))) {
    await BackgroundTask.registerTaskAsync(name, { minimumInterval: leastMinutesBetween });
  }
  return 'registered';
}

export async function unregisterBackgroundTask(name: string): Promise<void> {
  if (await TaskManager.isTaskRegisteredAsync(name)) await BackgroundTask.unregisterTaskAsync(name);
}

/** Tells whether the system has run its tasks; only a debug build does. */
export const triggerBackgroundTasksForTesting = (): Promise<boolean> =>
  BackgroundTask.triggerTaskWorkerForTestingAsync();
