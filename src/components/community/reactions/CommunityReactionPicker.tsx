import { useEffect, useEffectEvent, useState } from 'react';
import { type LayoutRectangle, StyleSheet, useWindowDimensions, View } from 'react-native';
import Animated, {
  Easing,
  interpolate,
  ReduceMotion,
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useTranslations } from 'use-intl';

import { AppModal } from '@/components/design-system/AppModal';
import { ClosingArea } from '@/components/design-system/ClosingArea';
import { useModalDismissAction } from '@/components/design-system/useModalDismissAction';
import { type ModalMotion, useModalPresence } from '@/components/design-system/useModalPresence';
import { useReducedMotion } from '@/hooks/useReducedMotion';
import { COMMUNITY_REACTIONS, hasCommunityReactionState, type ReactionList } from '@/lib/community/reactions';
import { triggerLightImpact, triggerSelection } from '@/lib/platform/haptics';

import { COMMUNITY_CARD } from '../palette';
import { BUBBLE_HEIGHT, BUBBLE_PADDING, BUBBLE_WIDTH, placeReactionPicker, SLOT_SIZE } from './pickerPlace';
import { ReactionBurst, ReactionOption } from './ReactionOption';

interface Props {
  visible: boolean;
  /** The comment, in the window's coordinates. */
  anchor: LayoutRectangle | null;
  reactions: ReactionList;
  /** Called once the picker is gone. */
  onSelect: (key: string, reacted: boolean) => void;
  onClose: () => void;
}

const BURST_MS = 620;
const MOTION: ModalMotion = {
  enter: () => withTiming(1, { duration: 180, easing: Easing.out(Easing.cubic) }),
  exit: { duration: 160 },
};
const REDUCED_MOTION: ModalMotion = {
  ...MOTION,
  enter: () => withTiming(1, { duration: 120, reduceMotion: ReduceMotion.Never }),
};

export function CommunityReactionPicker({ visible, onSelect, ...props }: Props) {
  const t = useTranslations('components.pages.community.reactions');
  const { mounted, progress } = useModalPresence(visible, useReducedMotion() ? REDUCED_MOTION : MOTION);
  const { queueAction, onDismiss } = useModalDismissAction(mounted);
  return (
    <AppModal
      accessibilityLabel={t('pickerA11y')}
      visible={mounted}
      onRequestClose={props.onClose}
      onDismiss={onDismiss}
    >
      {mounted && (
        <Opening
          {...props}
          open={progress}
          onChoose={(key, reacted) => queueAction(() => onSelect(key, reacted))}
        />
      )}
    </AppModal>
  );
}

type OpeningProps = Omit<Props, 'visible' | 'onSelect'> & {
  open: SharedValue<number>;
  onChoose: Props['onSelect'];
};

function Opening({ anchor, reactions, open, onChoose, onClose }: OpeningProps) {
  const t = useTranslations('components.pages.community.reactions');
  const reducedMotion = useReducedMotion();
  const window = useWindowDimensions();
  const [openedWidth] = useState(window.width);
  const place = placeReactionPicker(anchor, window, useSafeAreaInsets().top);
  const [choice, setChoice] = useState<{ position: number; emoji: string; hasShow: boolean }>();
  const chosen = useSharedValue(0);
  const burst = useSharedValue(0);
  const isOwn = (key: string) => hasCommunityReactionState(reactions, key, true);

  useEffect(() => void triggerSelection(), []);

  const close = useEffectEvent(onClose);
  // In a tablet that is turned, the comment stands elsewhere. A height also changes with the keyboard.
  useEffect(() => {
    if (window.width !== openedWidth) close();
  }, [window.width, openedWidth]);
  useEffect(() => {
    if (!choice?.hasShow) return;
    chosen.set(withTiming(1, { duration: 460, easing: Easing.out(Easing.cubic) }));
    burst.set(withTiming(1, { duration: BURST_MS, easing: Easing.out(Easing.quad) }));
    const timer = setTimeout(() => close(), BURST_MS);
    return () => clearTimeout(timer);
  }, [choice, chosen, burst]);

  function choose(key: string, emoji: string, position: number) {
    if (choice) return;
    const hasShow = !isOwn(key) && !reducedMotion;
    onChoose(key, !isOwn(key));
    setChoice({ position, emoji, hasShow });
    void triggerLightImpact();
    if (!hasShow) onClose();
  }

  const fade = useAnimatedStyle(() => ({ opacity: open.get() }));
  const grow = useAnimatedStyle(() => ({
    opacity: Math.min(1, 1.5 * open.get()) * interpolate(chosen.get(), [0, 0.6, 1], [1, 1, 0]),
    transform: [{ translateY: 14 * (1 - open.get()) }, { scale: 0.6 + 0.4 * open.get() }],
  }));

  return (
    <>
      <Animated.View
        accessibilityRole="toolbar"
        accessibilityLabel={t('pickerA11y')}
        testID="community-reaction-picker"
        style={[styles.bubble, place, grow]}
      >
        {COMMUNITY_REACTIONS.map(({ key, emoji }, position) => (
          <ReactionOption
            key={key}
            reaction={key}
            position={position}
            isOwn={isOwn(key)}
            isChosen={choice?.position === position}
            open={open}
            chosen={chosen}
            onPress={() => choose(key, emoji, position)}
          />
        ))}
      </Animated.View>
      {/* After the bubble, so that the keyboard and screen readers come to the reactions first. */}
      <Animated.View style={[styles.backdrop, fade]}>
        <ClosingArea
          accessibilityLabel={t('closeA11y')}
          testID="community-reaction-picker-backdrop"
          onPress={onClose}
        />
      </Animated.View>
      {choice?.hasShow && (
        <View
          aria-hidden
          style={[
            styles.burst,
            { left: place.left + BUBBLE_PADDING + SLOT_SIZE * (choice.position + 0.5), top: place.top - 2 },
          ]}
        >
          <ReactionBurst emoji={choice.emoji} progress={burst} />
        </View>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  backdrop: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(17, 24, 39, 0.16)' },
  bubble: {
    position: 'absolute',
    zIndex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    width: BUBBLE_WIDTH,
    height: BUBBLE_HEIGHT,
    paddingHorizontal: BUBBLE_PADDING,
    borderRadius: BUBBLE_HEIGHT / 2,
    backgroundColor: COMMUNITY_CARD,
    boxShadow: '0px 10px 28px rgba(17, 24, 39, 0.22)',
  },
  burst: { position: 'absolute', zIndex: 2, pointerEvents: 'none' },
});
