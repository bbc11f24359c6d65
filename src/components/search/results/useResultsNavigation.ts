import { useFocusEffect, useNavigation } from 'expo-router';
import { useCallback, useRef } from 'react';
import { Keyboard } from 'react-native';

import { goBackOr } from '@/lib/navigation/moves';

type Params = Record<string, string | undefined>;

export function useResultsNavigation() {
  const navigation = useNavigation<{ setParams(params: Params): void }>();
  const isInFront = useRef(false);
  const waiting = useRef<() => void>(undefined);

  useFocusEffect(
    useCallback(() => {
      isInFront.current = true;
      const action = waiting.current;
      waiting.current = undefined;
      action?.();
      return () => void (isInFront.current = false);
    }, []),
  );

  return {
    /** At once, or when the shopper has come back to this screen; never once it is closed. */
    whenInFront(action: () => void) {
      if (isInFront.current) action();
      else waiting.current = action;
    },
    /** Of this screen's own route. What is undefined goes. */
    setParams: (params: Params) => navigation.setParams(params),
    goBack() {
      Keyboard.dismiss();
      goBackOr('/(tabs)/home');
    },
  };
}
