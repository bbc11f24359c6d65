import {
  type ComponentType,
  createContext,
  type PropsWithChildren,
  useContext,
  useEffect,
  useState,
} from 'react';

import { logger } from '@/lib/logger';
import { areUpdatesEnabled } from '@/lib/platform/updates';
import { isRevylTestRuntime } from '@/lib/revyl/runtime';

import type { FlaggedUpdatesHandlerProps } from './FlaggedUpdatesHandler';

/** How long the first screen waits for an update that could still be reloaded into, the handler's code included. */
const OTA_STARTUP_BUDGET_MS = 3_000;

const StartupReady = createContext(true);

/** False for as long as an update may still restart the app before its first screen. */
export const useOtaStartupReady = (): boolean => useContext(StartupReady);

const loadHandler = async () => (await import('./FlaggedUpdatesHandler')).FlaggedUpdatesHandler;

/** Runs updates over the air around the app. Where they are off, none of their code loads. */
export function OtaRuntime({ children }: PropsWithChildren) {
  const [isOff] = useState(() => !areUpdatesEnabled || isRevylTestRuntime());
  const [isSettled, setIsSettled] = useState(isOff);
  const [deadline] = useState(() => Date.now() + OTA_STARTUP_BUDGET_MS);
  const [Handler, setHandler] = useState<ComponentType<FlaggedUpdatesHandlerProps>>();

  useEffect(() => {
    if (isOff) return;
    const timer = setTimeout(() => setIsSettled(true), OTA_STARTUP_BUDGET_MS);
    loadHandler().then(
      (loaded) => {
        clearTimeout(timer);
        setHandler(() => loaded);
      },
      (error) => {
        logger.error('[Updates] The handler did not load:', error);
        setIsSettled(true);
      },
    );
    return () => clearTimeout(timer);
  }, [isOff]);

  return (
    <StartupReady value={isSettled}>
      {children}
      {Handler && (
        <Handler deadline={deadline} isStartupSettled={isSettled} onStartupSettled={setIsSettled} />
      )}
    </StartupReady>
  );
}
