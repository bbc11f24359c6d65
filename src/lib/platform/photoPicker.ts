import type { ImagePickerOptions } from 'expo-image-picker';

export type PhotoSource = 'camera' | 'library';

export interface PickedPhoto {
  uri: string;
  mimeType?: string;
}

const SQUARE_PHOTO: ImagePickerOptions = {
  mediaTypes: ['images'],
  allowsEditing: true,
  aspect: [1, 1],
  quality: 0.7,
};

export async function requestPhotoPermission(source: PhotoSource): Promise<boolean> {
  const picker = await import('expo-image-picker');
  const answer = await (source === 'camera'
    ? picker.requestCameraPermissionsAsync()
    : picker.requestMediaLibraryPermissionsAsync());
  return answer.granted;
}

/** A square photo from the camera or the library; null when the shopper leaves without one. */
export async function pickSquarePhoto(source: PhotoSource): Promise<PickedPhoto | null> {
  const picker = await import('expo-image-picker');
  const { assets } = await (source === 'camera'
    ? picker.launchCameraAsync(SQUARE_PHOTO)
    : picker.launchImageLibraryAsync(SQUARE_PHOTO));
  const photo = assets?.[0];
  return photo?.uri ? { uri: photo.uri, mimeType: photo.mimeType } : null;
}

export async function readPhotoBytes({ uri }: PickedPhoto): Promise<ArrayBuffer> {
  const { File } = await import('expo-file-system');
  return new File(uri).arrayBuffer();
}
