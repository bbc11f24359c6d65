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
    /** Runs the action at once, or when the shopper comes back to this screen; never after it has closed. */
    whenInFront(action: () => void) {
      if (isInFront.current) action();
      else waiting.current = action;
    },
    /** Changes the parameters of this screen's own route. An undefined value removes the parameter. */
    setParams: (params: Params) => navigation.setParams(params),
    goBack() {
      Keyboard.dismiss();
      goBackOr('/(tabs)/home');
    },
  };
}
