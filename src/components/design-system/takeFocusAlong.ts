import type { ScrollView } from 'react-native';

/** A pager has moved on to the page at this offset. A phone's scroller moves the focus by itself. */
export function takeFocusAlong(_scroller: ScrollView | null, _offset: number): void {}
