import { BottomSheetModal, type BottomSheetModalProps } from '@gorhom/bottom-sheet';
import { type ReactNode, useEffect, useEffectEvent, useRef, useState } from 'react';
import { Easing, ReduceMotion } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useFootTaken } from '@/hooks/useFootTaken';
import { usePromptHold } from '@/hooks/usePromptTurn';
import { useReducedMotion } from '@/hooks/useReducedMotion';
import { SheetLayer } from '@/lib/platform/sheetProvider';

import { FailedSheetContent } from './FailedSheetContent';
import { ArrivalNotice } from '../ArrivalNotice';
import { DialogName } from '../DialogName';
import { SectionErrorBoundary } from '../SectionErrorBoundary';
import { SheetFocusTrap } from '../SheetFocusTrap';
import { useGiveWay, useHeldPage } from '../useGiveWay';
import { ClosingSheetScrim, SheetBackground, SheetHandle, SheetScrim } from './sheetParts';
import { useSheetBackHandler } from './useSheetBackHandler';
import { useSheetRoom } from './useSheetRoom';

type LibraryOptions = Pick<
  BottomSheetModalProps,
  | 'activeOffsetY'
  | 'backdropComponent'
  | 'backgroundStyle'
  | 'enableContentPanningGesture'
  | 'enableHandlePanningGesture'
  | 'failOffsetX'
  | 'footerComponent'
  | 'handleComponent'
  | 'handleIndicatorStyle'
  | 'index'
  | 'keyboardBehavior'
  | 'maxDynamicContentSize'
  | 'style'
>;

/** For a sheet with rails or pages in it: it follows a drag only once that is plainly up or down. */
export const SIDEWAYS_CONTENT: LibraryOptions = { activeOffsetY: [-8, 8], failOffsetX: [-14, 14] };

export interface AppBottomSheetProps extends LibraryOptions {
  visible: boolean;
  /** The shopper has left by the back key, the backdrop or a drag; the caller sets `visible` to false. */
  onClose: () => void;
  /** The sheet is gone, whoever closed it: the moment to open the next thing. */
  onClosed?: () => void;
  /**
   * A `BottomSheetView` or one of the library's scrollers, which keeps the bottom inset clear. It is drawn at the
   * root of the app, out of reach of the screen's own contexts.
   */
  children: ReactNode;
  /** Resting heights, in points or as a share of the screen; without them the content sets the height. */
  snapPoints?: (string | number)[];
  /** False while the shopper must not leave: back key, backdrop and drag then do nothing. */
  dismissible?: boolean;
  /** What the back key does in place of closing the sheet. */
  onBack?: () => void;
  /** Whether the sheet closes when a notification or a link opens a screen. One that must not be left stays. */
  givesWay?: boolean;
  /** A screen that has been opened over the sheet has the back key to itself. */
  covered?: boolean;
  /** A sheet that is a screen itself stays: the next screen simply covers it. */
  isRoute?: boolean;
  /** Names a sheet that has no heading. */
  accessibilityLabel?: string;
}

/** A sheet over the screen. Closed, it costs nothing; its content starts anew with each opening. */
export function AppBottomSheet(props: AppBottomSheetProps) {
  const [isMounted, setIsMounted] = useState(props.visible);
  const [opening, setOpening] = useState(0);
  if (props.visible && !isMounted) setIsMounted(true);

  function handleGone(wasAskedToGo: boolean) {
    if (!wasAskedToGo) props.onClose();
    setIsMounted(false);
    // If the sheet was opened again while it closed, it rises as a new one.
    setOpening(opening + 1);
    props.onClosed?.();
  }

  return isMounted ? <OpenSheet key={opening} {...props} onGone={handleGone} /> : null;
}

/** The phone's own pace, also in the browser. */
const GLIDE = { duration: 250, easing: Easing.out(Easing.exp) };

/** One opening of the sheet, from rising until it is gone. */
function OpenSheet({
  visible,
  onClose,
  onClosed: _onClosed,
  onGone,
  children,
  snapPoints,
  dismissible = true,
  onBack = () => dismissible && onClose(),
  givesWay = dismissible,
  covered = false,
  isRoute = false,
  accessibilityLabel,
  style,
  ...options
}: AppBottomSheetProps & { onGone: (wasAskedToGo: boolean) => void }) {
  const insets = useSafeAreaInsets();
  const room = useSheetRoom();
  const reducedMotion = useReducedMotion();
  const sheet = useRef<BottomSheetModal>(null);
  const [hasRisen, setHasRisen] = useState(false);
  const [isGone, setIsGone] = useState(false);
  const [isAskedToGo, setIsAskedToGo] = useState(false);
  if (!visible && !isAskedToGo) setIsAskedToGo(true);

  usePromptHold('sheet');
  useFootTaken(visible && !covered);
  useSheetBackHandler(visible && !covered, onBack);
  useGiveWay(visible && givesWay && !isRoute, onClose);
  useHeldPage(visible && !isRoute, onBack, () => givesWay && onClose());

  const takeAlong = useEffectEvent((modal: BottomSheetModal | null) => !isGone && modal?.dismiss());
  useEffect(() => {
    const modal = sheet.current;
    modal?.present();
    // Left to itself, a sheet that is just about to rise would outlive its screen.
    return () => void takeAlong(modal);
  }, []);

  useEffect(() => {
    // Before it has begun to rise, the sheet would miss the call and stay.
    if (isAskedToGo && hasRisen && !isGone) sheet.current?.dismiss();
  }, [isAskedToGo, hasRisen, isGone]);

  // The library keeps the callbacks that it had when the sheet began to close, so they only set state.
  const reportGone = useEffectEvent(() => onGone(isAskedToGo));
  useEffect(() => {
    if (isGone) reportGone();
  }, [isGone]);

  function handleDismissed() {
    setIsGone(true);
    // A drawing that is still under way would put the content back at the root, where its unseen backdrop would take
    // every press for good. Told once more, the library lets none through.
    sheet.current?.dismiss();
  }

  return (
    <BottomSheetModal
      ref={sheet}
      accessible={false}
      accessibilityRole={null}
      accessibilityLabel={null}
      containerComponent={SheetLayer}
      stackBehavior="push"
      snapPoints={snapPoints}
      enableDynamicSizing={!snapPoints}
      topInset={insets.top}
      // When the window becomes too short for the content, the library never moves a sheet to the very top.
      maxDynamicContentSize={room - insets.top - 1}
      enablePanDownToClose={dismissible}
      keyboardBehavior="interactive"
      keyboardBlurBehavior="restore"
      // Android lays the keyboard over a window that reaches from edge to edge, and no longer resizes it: left to
      // "adjustResize", the sheet would stay where it is, with its fields covered.
      android_keyboardInputMode="adjustPan"
      animationConfigs={GLIDE}
      overrideReduceMotion={reducedMotion ? ReduceMotion.Always : ReduceMotion.Never}
      backdropComponent={dismissible ? ClosingSheetScrim : SheetScrim}
      backgroundComponent={SheetBackground}
      handleComponent={SheetHandle}
      {...options}
      style={[{ marginLeft: insets.left, marginRight: insets.right }, style]}
      onAnimate={() => setHasRisen(true)}
      onChange={() => setHasRisen(true)}
      onDismiss={handleDismissed}
    >
      <ArrivalNotice />
      <SheetFocusTrap />
      <DialogName label={accessibilityLabel} />
      {/* Drawn at the root of the app, the content is out of reach of its screen's boundary. */}
      <SectionErrorBoundary name="sheet" fallback={<FailedSheetContent onClose={onClose} />}>
        {children}
      </SectionErrorBoundary>
    </BottomSheetModal>
  );
}
