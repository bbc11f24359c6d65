import type { BottomSheetModalProvider as Provider } from '@gorhom/bottom-sheet';
// @ts-expect-error -- the library declares types for its main entry only
import SheetModalProvider from '@gorhom/bottom-sheet/lib/module/components/bottomSheetModalProvider';

/** The provider alone: the sheets themselves come with the first screen that has one. */
export const BottomSheetModalProvider: typeof Provider = SheetModalProvider;

/** In a browser a sheet is a dialog, behind which nothing is read. */
export const SheetLayer = undefined;
