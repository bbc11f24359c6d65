import { setStatusBarStyle as setStyle } from 'expo-status-bar';

/** Of the icons: light ones stand on a dark page. */
export type StatusBarStyle = 'light' | 'dark';

export const setStatusBarStyle = (style: StatusBarStyle, animated = true): void => setStyle(style, animated);
