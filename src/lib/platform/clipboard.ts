import { getStringAsync, setStringAsync } from 'expo-clipboard';

/** Completes once the text is on the clipboard. Rejects when it is not, which the library tells by a "false". */
export async function copyToClipboard(text: string): Promise<void> {
  if (!(await setStringAsync(text))) throw new Error('The clipboard refused the text');
}

export const readClipboard = (): Promise<string> => getStringAsync();
