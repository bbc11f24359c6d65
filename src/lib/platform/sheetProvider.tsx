import { BottomSheetModalProvider as SheetModalProvider } from '@gorhom/bottom-sheet';
import {
  createContext,
  type Dispatch,
  type PropsWithChildren,
  type SetStateAction,
  use,
  useEffect,
  useId,
  useState,
} from 'react';
import { StyleSheet } from 'react-native';

import { ReadUnless } from './keyboard-and-reader/readerReach';

/** The open sheets, in the order in which they have risen. */
const SheetsContext = createContext<readonly string[]>([]);
const SetSheetsContext = createContext<Dispatch<SetStateAction<readonly string[]>>>(() => {});

/**
 * Draws the sheets of all that is in it. To the systems a sheet is no window, only a neighbour of the page: screen
 * readers would read that on, and first, if it were not hidden from them.
 */
export function BottomSheetModalProvider({ children }: PropsWithChildren) {
  const [sheets, setSheets] = useState<readonly string[]>([]);
  return (
    <SetSheetsContext value={setSheets}>
      <SheetsContext value={sheets}>
        <SheetModalProvider>
          <ReadUnless covered={sheets.length > 0}>{children}</ReadUnless>
        </SheetModalProvider>
      </SheetsContext>
    </SetSheetsContext>
  );
}

/** Stands around an open sheet, and tells the provider of it. Of several sheets only the last is read. */
export function SheetLayer({ children }: PropsWithChildren) {
  const id = useId();
  const sheets = use(SheetsContext);
  const setSheets = use(SetSheetsContext);
  useEffect(() => {
    setSheets((others) => [...others, id]);
    return () => setSheets((all) => all.filter((other) => other !== id));
  }, [id, setSheets]);
  return (
    <ReadUnless covered={sheets.includes(id) && sheets.at(-1) !== id} style={styles.layer}>
      {children}
    </ReadUnless>
  );
}

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, pointerEvents: 'box-none' },
});
