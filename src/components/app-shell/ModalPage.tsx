import type { PropsWithChildren } from 'react';

/** Around a screen that is presented as a modal one. Only on iPhones does it need treatment of its own. */
export const ModalPage = ({ children }: PropsWithChildren) => children;
