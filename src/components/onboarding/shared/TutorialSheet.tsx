import {
  type BottomSheetBackdropProps,
  BottomSheetScrollView,
  type BottomSheetScrollViewMethods,
} from '@gorhom/bottom-sheet';
import { type PropsWithChildren, use, useEffect, useRef } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { AppBottomSheet } from '@/components/design-system/sheet/AppBottomSheet';
import { SheetScrim } from '@/components/design-system/sheet/sheetParts';
import { useStableHandler } from '@/hooks/useStableHandler';
import { leaveApp } from '@/lib/platform/backButton';
import { triggerSelection } from '@/lib/platform/haptics';

import { OnboardingExperimentContext, useOnboardingAnalytics } from '../OnboardingExperimentContext';
import { markTutorialSeen } from '../tutorial-storage';
import { dismissTutorial, endTutorial } from '../tutorial-store';
import { ProgressDots } from './ProgressDots';
import type { TutorialFlow } from './useTutorialFlow';

export const SHEET_PADDING = 24;

const SWIPE_DISTANCE = 60;
const SWIPE_SPEED = 650;

interface Props extends PropsWithChildren {
  flow: TutorialFlow;
  /** Without it a swipe forward does nothing. */
  onSwipeForward?: () => unknown;
  onSwipeBack: () => void;
}

/** The sheet of both tutorials, which only their own controls close. However it closes, it has been seen. */
export function TutorialSheet({ flow, children, ...swipes }: Props) {
  const experiment = use(OnboardingExperimentContext);
  const { track } = useOnboardingAnalytics();
  const { height } = useWindowDimensions();
  const insets = useSafeAreaInsets();
  const scroller = useRef<BottomSheetScrollViewMethods>(null);

  useEffect(() => {
    scroller.current?.scrollTo({ y: 0, animated: false });
  }, [flow.index, flow.referral.revealedBy]);

  function goBack() {
    if (flow.account.mode) flow.account.setMode(null);
    else if (flow.index > 0) swipes.onSwipeBack();
    else leaveApp();
  }

  function complete() {
    void markTutorialSeen();
    void track('user_completed_onboarding');
    endTutorial();
  }

  return (
    <AppBottomSheet
      visible={flow.isOpen}
      dismissible={false}
      onBack={goBack}
      onClose={dismissTutorial}
      onClosed={complete}
      enableContentPanningGesture={false}
      enableHandlePanningGesture={false}
      maxDynamicContentSize={height - insets.top - 12}
      backdropComponent={Scrim}
      handleComponent={Handle}
    >
      <BottomSheetScrollView ref={scroller} bounces={false} keyboardShouldPersistTaps="handled">
        {/* A sheet's content is drawn at the root of the app. */}
        <OnboardingExperimentContext value={experiment}>
          <Swipes {...swipes}>
            <View
              style={[styles.column, { paddingBottom: Math.max(insets.bottom + 16, 32) }]}
              testID="onboarding"
            >
              <ProgressDots total={flow.total} activeIndex={flow.index} />
              {children}
            </View>
          </Swipes>
        </OnboardingExperimentContext>
      </BottomSheetScrollView>
    </AppBottomSheet>
  );
}

/** Of all that can be touched, a text field alone can tell whether it has the focus. */
const isTextField = (target: object | null) => !!target && 'isFocused' in target;

function Swipes({ onSwipeForward, onSwipeBack, children }: Omit<Props, 'flow'>) {
  const beganInField = useRef(false);
  const turn = useStableHandler((distance: number, speed: number) => {
    if (beganInField.current) return;
    if (distance < -SWIPE_DISTANCE || speed < -SWIPE_SPEED) {
      if (onSwipeForward) triggerSelection();
      onSwipeForward?.();
    } else if (distance > SWIPE_DISTANCE || speed > SWIPE_SPEED) onSwipeBack();
  });
  const pan = Gesture.Pan()
    .activeOffsetX([-18, 18])
    .failOffsetY([-14, 14])
    .runOnJS(true)
    .onEnd(({ translationX, velocityX }, isCompleted) => {
      if (isCompleted) turn(translationX, velocityX);
    });
  return (
    <GestureDetector gesture={pan} touchAction="pan-y">
      <View
        collapsable={false}
        onStartShouldSetResponderCapture={({ target }) => {
          beganInField.current = isTextField(target);
          return false;
        }}
      >
        {children}
      </View>
    </GestureDetector>
  );
}

const Scrim = (props: BottomSheetBackdropProps) => <SheetScrim {...props} opacity={0.6} />;

const Handle = () => <View style={styles.handle} />;

const styles = StyleSheet.create({
  handle: { height: 12 },
  column: {
    width: '100%',
    maxWidth: 640,
    alignSelf: 'center',
    paddingTop: 8,
    paddingHorizontal: SHEET_PADDING,
  },
});
