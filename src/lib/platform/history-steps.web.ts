import type * as Service from './history-steps';

type Step = Event & { navigationType?: string; userInitiated?: boolean };

/** Not "popstate": that also follows the app's own way back, after which a sheet may be meant to stay. */
export const onHistoryStep: typeof Service.onHistoryStep = (listener) => {
  const { navigation } = window as { navigation?: EventTarget };
  const tell = ({ navigationType, userInitiated }: Step) => {
    if (navigationType === 'traverse' && userInitiated) listener();
  };
  navigation?.addEventListener('navigate', tell);
  return () => navigation?.removeEventListener('navigate', tell);
};
