import { File, Paths } from 'expo-file-system';
import { shareAsync } from 'expo-sharing';
import { Platform } from 'react-native';

export interface SharedPng {
  base64: string;
  title: string;
  /** The file is named by this and the time. */
  namePrefix: string;
}

function deleteFiles(namePrefix: string): void {
  try {
    for (const entry of Paths.cache.list()) if (entry.name.startsWith(namePrefix)) entry.delete();
  } catch {
    // The system empties the cache by itself.
  }
}

/** Hands a picture to the share sheet, and waits until that is left. */
export async function sharePng({ base64, title, namePrefix }: SharedPng): Promise<void> {
  deleteFiles(namePrefix);
  try {
    const file = new File(Paths.cache, `${namePrefix}${Date.now()}.png`);
    file.write(base64, { encoding: 'base64' });
    await shareAsync(file.uri, { dialogTitle: title, mimeType: 'image/png', UTI: 'public.png' });
  } finally {
    // Android returns while the other app still reads the file: there it goes with the next picture.
    if (Platform.OS !== 'android') deleteFiles(namePrefix);
  }
}
