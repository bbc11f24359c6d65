import type { PropsWithChildren } from 'react';

/** Around a screen that is presented as a modal one. Only iPhones tell it from others. */
export const ModalPage = ({ children }: PropsWithChildren) => children;
