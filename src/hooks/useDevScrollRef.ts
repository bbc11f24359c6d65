import { useFocusEffect } from 'expo-router';
import { useCallback } from 'react';

export interface DevScrollList {
  scrollToOffset?(to: { offset: number; animated: boolean }): void;
}

type ListGetter = () => DevScrollList | null | undefined;

/** The list that the admins' scroll button moves. */
export const devScrollTarget: { getList: ListGetter | null } = { getList: null };

export function registerDevScrollRef(getList: ListGetter | null): void {
  devScrollTarget.getList = getList;
}

/** Offers a screen's main list to that button while the screen has the focus. */
export function useDevScrollRef(list: { readonly current: DevScrollList | null | undefined }): void {
  useFocusEffect(
    useCallback(() => {
      registerDevScrollRef(() => list.current);
      return () => registerDevScrollRef(null);
    }, [list]),
  );
}
