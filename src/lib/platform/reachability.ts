import NetInfo, { type NetInfoState } from '@react-native-community/netinfo';

import { getEnv, SERVICES_ORIGIN } from '@korvanta/constants';

export type Reachability = Readonly<Pick<NetInfoState, 'isConnected' | 'isInternetReachable'>>;

const PROBE_ORIGIN = __DEV__ ? SERVICES_ORIGIN : 'https://connectivitycheck.gstatic.com';

/** Answers 204 wherever there is an internet. */
const PROBE_URL = getEnv(['NEXT_PUBLIC_REACHABILITY_URL'], `${PROBE_ORIGIN}/generate_204`);

// Once for every user of the service, before the first of them subscribes.
NetInfo.configure({
  reachabilityUrl: PROBE_URL,
  reachabilityTest: async (response) => response.status === 204,
  reachabilityLongTimeout: 10_000,
  reachabilityShortTimeout: 5_000,
  reachabilityRequestTimeout: 15_000,
  // Android would otherwise answer by itself and never probe.
  useNativeReachability: false,
});

export const fetchReachability = (): Promise<Reachability> => NetInfo.fetch();

/** Probes anew instead of giving the last known answer. */
export const refreshReachability = (): Promise<Reachability> => NetInfo.refresh();

export const subscribeReachability = (listener: (state: Reachability) => void): (() => void) =>
  NetInfo.addEventListener(listener);
