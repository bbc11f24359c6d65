import type Svg from 'react-native-svg';

import { FONT_FILES } from '@/components/design-system/fontFiles';
import { drawingToPng } from '@/lib/platform/drawingToPng';
import { sharePng } from '@/lib/platform/sharePng';

import { EXPORT_SIZE } from './receiptCanvas';

const LONGEST_EXPORT_MS = 5000;

/** Makes a picture of the drawing and hands it to the share sheet. Leaving the sheet is no failure. */
export async function shareReceipt(drawing: Svg, title: string): Promise<void> {
  const { PlusJakartaSans, PlusJakartaSansBold } = FONT_FILES;
  const base64 = await new Promise<string>((resolve, reject) => {
    const timer = setTimeout(() => reject(new Error('Receipt export timed out')), LONGEST_EXPORT_MS);
    drawingToPng(drawing, EXPORT_SIZE, { PlusJakartaSans, PlusJakartaSansBold })
      .then(resolve, reject)
      .finally(() => clearTimeout(timer));
  });
  await sharePng({ base64, title, namePrefix: 'korvanta-receipt-' });
}
