export interface DevScrollList {
  scrollToOffset?(to: { offset: number; animated: boolean }): void;
}

type ListGetter = () => DevScrollList | null | undefined;

/** The list that the admins' scroll button moves. The last call wins. */
export const devScrollTarget: { getList: ListGetter | null } = { getList: null };

export function registerDevScrollRef(getList: ListGetter | null): void {
  devScrollTarget.getList = getList;
}
