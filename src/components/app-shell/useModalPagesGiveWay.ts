import { useNavigationContainerRef } from 'expo-router';
import { CommonActions } from 'expo-router/react-navigation';
import { useEffect } from 'react';

import { onModalPagesGiveWay } from '@/lib/navigation/giveWay';
import { isRootModalHref } from '@/lib/navigation/rootModals';

/** For the component that holds the root stack: takes the modal pages out of it when they are to give way. */
export function useModalPagesGiveWay(): void {
  const container = useNavigationContainerRef();
  useEffect(
    () =>
      onModalPagesGiveWay(() => {
        const stack = container.getRootState()?.routes[0]?.state;
        const routes = stack?.routes.filter(({ name }) => !isRootModalHref(name)) ?? [];
        if (!stack?.key || routes.length === 0 || routes.length === stack.routes.length) return;
        const rest = { ...stack, routes, index: routes.length - 1 };
        container.dispatch({ ...CommonActions.reset(rest as never), target: stack.key });
      }),
    [container],
  );
}
