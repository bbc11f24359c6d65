import { getInitialURL } from 'expo-linking';

/** The link that started the app; none when it was opened by its icon, or when the system cannot say. */
export const readLaunchLink = (): Promise<string | null> => getInitialURL().catch(() => null);
