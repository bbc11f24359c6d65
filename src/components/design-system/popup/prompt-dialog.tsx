import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { ReduceMotion, useAnimatedStyle, withTiming } from 'react-native-reanimated';

import { useReducedMotion } from '@/hooks/useReducedMotion';

import { AppText } from '../AppText';
import { TextLink } from '../TextLink';
import { useInert } from '../useInert';
import { useModalPresence } from '../useModalPresence';
import { PopupSurface } from './popup-surface';
import { type PopupDensity, popupTokens } from './popup-tokens';
import { ScrimPressArea } from './ScrimPressArea';
import { AppModal } from '../AppModal';

const { scrim, gutter, maxWidth, motion, text, density: densities } = popupTokens.prompt;

const enter = () => withTiming(1, { ...motion.enter, reduceMotion: ReduceMotion.Never });

export interface PromptDialogProps {
  visible: boolean;
  /** The back action, and a tap beside the card when that is allowed and has no handler of its own. */
  onRequestClose: () => void;
  children?: ReactNode;
  dismissOnScrimPress?: boolean;
  onScrimPress?: () => void;
  testID?: string;
}

/** A card in the middle of a dimmed screen. It stays up until its closing animation has ended. */
export function PromptDialog({
  visible,
  onRequestClose,
  children,
  dismissOnScrimPress = false,
  onScrimPress = onRequestClose,
  testID,
}: PromptDialogProps) {
  const reducedMotion = useReducedMotion();
  const { mounted, progress } = useModalPresence(
    visible,
    reducedMotion ? null : { enter, exit: motion.exit },
  );

  const layer = useInert(!visible);
  const fade = useAnimatedStyle(() => ({ opacity: progress.get() }));
  const from = visible ? motion.enterScale : motion.exitScale;
  const grow = useAnimatedStyle(() => ({
    opacity: progress.get(),
    transform: [{ scale: reducedMotion ? 1 : from + (1 - from) * progress.get() }],
  }));

  return (
    <AppModal visible={mounted} onRequestClose={() => visible && onRequestClose()} testID={testID}>
      <Animated.View ref={layer} style={[styles.scrim, { pointerEvents: visible ? 'auto' : 'none' }, fade]}>
        <ScrimPressArea
          onPress={() => dismissOnScrimPress && onScrimPress()}
          testID={`${testID ?? 'prompt-dialog'}-scrim`}
        />
        <Animated.View style={[styles.card, grow]}>{children}</Animated.View>
      </Animated.View>
    </AppModal>
  );
}

interface PromptSecondaryAction {
  /** Distinct from the other labels of the dialog. */
  label: string;
  onPress: () => void;
  testID?: string;
}

export interface PromptDialogContentProps {
  title: string;
  body?: string;
  headerArt?: ReactNode;
  primaryAction?: ReactNode;
  secondaryActions?: readonly PromptSecondaryAction[];
  onDismiss?: () => void;
  dismissAccessibilityLabel?: string;
  density?: PopupDensity;
  testID?: string;
}

/** What most prompts say: a title, a sentence, one main action and a few quiet ones. */
export function PromptDialogContent({
  title,
  body,
  headerArt,
  primaryAction,
  secondaryActions = [],
  onDismiss,
  dismissAccessibilityLabel,
  density = 'compact',
  testID,
}: PromptDialogContentProps) {
  const { gap, padding, closeSize, closeInset } = densities[density];
  const large = density === 'large';
  // A title at the top of the card keeps clear of the close button on both sides, so that it stays centred.
  const closeRoom = onDismiss && !headerArt ? closeInset + closeSize - padding + 4 : 0;
  return (
    <PopupSurface
      density={density}
      onDismiss={onDismiss}
      dismissAccessibilityLabel={dismissAccessibilityLabel}
      testID={testID && `${testID}-surface`}
    >
      <View style={styles.header}>
        {headerArt}
        <AppText
          accessibilityRole="header"
          size={large ? '2xl' : 'xl'}
          style={[styles.title, { marginTop: headerArt ? gap : 0, marginHorizontal: closeRoom }]}
        >
          {title}
        </AppText>
        {body !== undefined && (
          <AppText size={large ? 'base' : 'sm'} style={[styles.body, { lineHeight: large ? 22 : 20 }]}>
            {body}
          </AppText>
        )}
      </View>
      <View style={{ marginTop: gap }}>{primaryAction}</View>
      {secondaryActions.length > 0 && (
        <View style={styles.links}>
          {secondaryActions.map(({ label, onPress, testID: linkTestID }) => (
            <TextLink
              key={label}
              accessibilityRole="button"
              size="xs"
              style={styles.link}
              onPress={onPress}
              testID={linkTestID}
            >
              {label}
            </TextLink>
          ))}
        </View>
      )}
    </PopupSurface>
  );
}

export type PromptDialogLayoutProps = Pick<
  PromptDialogProps,
  'visible' | 'onRequestClose' | 'dismissOnScrimPress'
> &
  PromptDialogContentProps;

/** A prompt dialog with the usual content. Its close button and an allowed tap beside the card do the same. */
export function PromptDialogLayout({
  visible,
  onRequestClose,
  dismissOnScrimPress,
  ...content
}: PromptDialogLayoutProps) {
  return (
    <PromptDialog
      visible={visible}
      onRequestClose={onRequestClose}
      dismissOnScrimPress={dismissOnScrimPress}
      onScrimPress={content.onDismiss}
      testID={content.testID}
    >
      <PromptDialogContent {...content} />
    </PromptDialog>
  );
}

const styles = StyleSheet.create({
  scrim: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: gutter,
    backgroundColor: scrim,
  },
  card: { width: '100%', maxWidth },
  header: { alignItems: 'center' },
  title: { fontWeight: '700', textAlign: 'center', color: text.title },
  body: { marginTop: 8, textAlign: 'center', color: text.body },
  links: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', columnGap: 14, marginTop: 10 },
  // Tall enough for a finger, without taking more room than 7 points around the text would.
  link: { marginVertical: -8, paddingHorizontal: 7, paddingVertical: 15, color: text.body },
});
