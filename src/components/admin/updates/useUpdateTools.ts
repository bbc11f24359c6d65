import { useRef, useState } from 'react';

import { checkNow, readChannelOverride, resetToBuildDefault, switchChannel } from '@/lib/admin/manualUpdates';
import { mmkv } from '@/lib/storage';
import { OTA_LOGS_KEY, readOTALogs } from '@/lib/updates/updateLog';

const readStored = () => ({
  log: readOTALogs().filter((entry) => typeof entry?.event === 'string' && typeof entry.ts === 'string'),
  override: readChannelOverride(),
});

/** What can be done on the update page. Log and override are read anew after each step of it. */
export function useUpdateTools() {
  const [stored, setStored] = useState(readStored);
  const [check, setCheck] = useState<{ isRunning?: boolean; result?: string }>({});
  const [switchingTo, setSwitchingTo] = useState<string>();
  const [channelMessage, setChannelMessage] = useState<string | null>(null);
  const isSwitching = useRef(false);

  function tell(message: string | null) {
    setChannelMessage(message);
    setStored(readStored);
  }

  return {
    ...stored,
    check,
    switchingTo,
    channelMessage,
    async checkNow() {
      setCheck({ isRunning: true });
      setCheck({ result: await checkNow() });
      setStored(readStored);
    },
    async switchChannel(channel: string) {
      if (isSwitching.current) return;
      isSwitching.current = true;
      setSwitchingTo(channel);
      await switchChannel(channel, tell);
      isSwitching.current = false;
      setSwitchingTo(undefined);
      setStored(readStored);
    },
    resetToBuildDefault: () => tell(resetToBuildDefault()),
    clearLog() {
      mmkv.remove(OTA_LOGS_KEY);
      setStored(readStored);
    },
  };
}

export type UpdateTools = ReturnType<typeof useUpdateTools>;
