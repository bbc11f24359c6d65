import type { ScrollView } from 'react-native';

/** Left behind, the keyboard's focus would soon press the buttons of another, unseen page: pages are reused. */
export function takeFocusAlong(scroller: ScrollView | null, offset: number): void {
  const content: HTMLElement | undefined = scroller?.getInnerViewNode();
  const focused = document.activeElement;
  if (!focused || !content?.contains(focused) || !focused.matches(':focus-visible')) return;
  const pages = [...content.children] as HTMLElement[];
  const page = pages.find(({ offsetTop }) => Math.abs(offsetTop - offset) < 1);
  if (!page || page.contains(focused)) return;
  page.tabIndex = -1;
  page.focus({ preventScroll: true });
}
