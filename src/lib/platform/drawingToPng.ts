import type Svg from 'react-native-svg';

/** A mounted drawing as a PNG, in base64. `fonts` names the files of the families that its texts use. */
export function drawingToPng(
  drawing: Svg,
  size: { width: number; height: number },
  _fonts: Record<string, string>,
): Promise<string> {
  return new Promise((resolve) => drawing.toDataURL(resolve, size));
}
