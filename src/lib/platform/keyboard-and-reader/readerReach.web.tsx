import type { PropsWithChildren } from 'react';

export const UNREAD_PROPS = {};

/** In a browser, what lies over a page is a dialog, behind which nothing is read. */
export const ReadUnless = ({ children }: PropsWithChildren<{ covered: boolean }>) => children;
