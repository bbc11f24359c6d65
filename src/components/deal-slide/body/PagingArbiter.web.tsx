import type { PropsWithChildren } from 'react';

/** A browser gives a swipe to one scroller by itself, and a recogniser on top would keep it from scrolling. */
export const PagingArbiter = ({ children }: PropsWithChildren) => children;
