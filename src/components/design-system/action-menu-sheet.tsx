import { Fragment, type ReactNode } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import Animated, {
  Easing,
  ReduceMotion,
  useAnimatedStyle,
  withSpring,
  withTiming,
} from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useTranslations } from 'use-intl';

import { useReducedMotion } from '@/hooks/useReducedMotion';

import { AppModal } from './AppModal';
import { AppText } from './AppText';
import { ClosingArea } from './ClosingArea';
import { greys } from './greys';
import { tints } from './tints';
import { useInert } from './useInert';
import { useModalDismissAction } from './useModalDismissAction';
import { type ModalMotion, useModalPresence } from './useModalPresence';

/** For the icons that callers draw into the rows. */
export const ACTION_MENU_ICON_SIZE = 20;
export const ACTION_MENU_ICON_COLOR = greys.label;
export const ACTION_MENU_DESTRUCTIVE_COLOR = tints.brightRed;

const leave = (duration: number) => ({ duration, easing: Easing.out(Easing.cubic) });

const MOTION: ModalMotion = {
  enter: () => withSpring(1, { damping: 20, stiffness: 260, mass: 0.8, reduceMotion: ReduceMotion.Never }),
  exit: leave(140),
};
const REDUCED_MOTION: ModalMotion = {
  enter: () => withTiming(1, { duration: 100, reduceMotion: ReduceMotion.Never }),
  exit: leave(100),
};

export interface ActionMenuAction {
  key: string;
  label: string;
  icon?: ReactNode;
  destructive?: boolean;
  /** Runs once the sheet has closed, so that it may open another one. */
  onPress?: () => void;
  testID?: string;
}

export interface ActionMenuSheetProps {
  visible: boolean;
  /** Asked on every way out; the caller sets `visible` to false. */
  onClose: () => void;
  actions: readonly ActionMenuAction[];
  title?: string;
  cancelLabel: string;
  testID?: string;
}

/** A menu of actions at the bottom of a dimmed screen. */
export function ActionMenuSheet({
  visible,
  onClose,
  actions,
  title,
  cancelLabel,
  testID,
}: ActionMenuSheetProps) {
  const t = useTranslations('common');
  const insets = useSafeAreaInsets();
  const { mounted, progress } = useModalPresence(visible, useReducedMotion() ? REDUCED_MOTION : MOTION);
  const { queueAction, onDismiss } = useModalDismissAction(mounted);

  function close(action?: () => void) {
    if (!visible) return;
    queueAction(action);
    onClose();
  }

  const layer = useInert(!visible);
  const fade = useAnimatedStyle(() => ({ opacity: Math.min(progress.get(), 1) }));
  const rise = useAnimatedStyle(() => ({
    opacity: Math.min(1.4 * progress.get(), 1),
    transform: [{ translateY: 36 * (1 - progress.get()) }, { scale: 0.97 + 0.03 * progress.get() }],
  }));

  return (
    <AppModal
      accessibilityLabel={t('menu')}
      visible={mounted}
      onRequestClose={() => close()}
      onDismiss={onDismiss}
    >
      <Animated.View ref={layer} style={[styles.layer, { pointerEvents: visible ? 'auto' : 'none' }, fade]}>
        <Animated.View
          style={[styles.sheet, { paddingTop: insets.top, paddingBottom: Math.max(insets.bottom, 12) }, rise]}
          testID={testID}
        >
          <View style={[styles.card, styles.actions]}>
            {!!title && (
              <View style={styles.title}>
                <AppText accessibilityRole="header" size="xs" numberOfLines={2} style={styles.titleText}>
                  {title}
                </AppText>
              </View>
            )}
            <ScrollView bounces={false} style={styles.rows}>
              {actions.map((action, index) => (
                <Fragment key={action.key}>
                  {(index > 0 || !!title) && <View style={styles.divider} />}
                  <Pressable
                    accessibilityRole="button"
                    accessibilityLabel={action.label}
                    onPress={() => close(action.onPress)}
                    style={({ pressed }) => [styles.row, pressed && styles.pressed]}
                    testID={action.testID}
                  >
                    {!!action.icon && <View style={styles.icon}>{action.icon}</View>}
                    <AppText style={[styles.label, action.destructive && styles.destructive]}>
                      {action.label}
                    </AppText>
                  </Pressable>
                </Fragment>
              ))}
            </ScrollView>
          </View>
          <Pressable
            accessibilityRole="button"
            onPress={() => close()}
            style={({ pressed }) => [styles.card, styles.cancel, pressed && styles.pressed]}
            testID={testID && `${testID}-cancel`}
          >
            <AppText style={styles.cancelLabel}>{cancelLabel}</AppText>
          </Pressable>
        </Animated.View>
        {/* After the cards, so that the keyboard and screen readers come to the menu first. */}
        <ClosingArea
          accessibilityLabel={cancelLabel}
          onPress={() => close()}
          testID={testID && `${testID}-backdrop`}
        />
      </Animated.View>
    </AppModal>
  );
}

const styles = StyleSheet.create({
  layer: { flex: 1, justifyContent: 'flex-end', backgroundColor: 'rgba(17, 24, 39, 0.36)' },
  sheet: { zIndex: 1, maxHeight: '100%', gap: 8, pointerEvents: 'box-none' },
  card: {
    marginHorizontal: 12,
    borderRadius: 22,
    borderCurve: 'continuous',
    backgroundColor: '#FFFFFF',
    overflow: 'hidden',
  },
  actions: { flexShrink: 1 },
  title: { alignItems: 'center', paddingHorizontal: 20, paddingTop: 14, paddingBottom: 12 },
  titleText: { fontWeight: '600', textAlign: 'center', color: greys.muted },
  rows: { flexGrow: 0 },
  divider: { height: StyleSheet.hairlineWidth, marginLeft: 62, backgroundColor: greys.line },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 56,
    paddingHorizontal: 18,
    paddingVertical: 8,
  },
  pressed: { backgroundColor: '#F7F7F8' },
  icon: {
    width: 32,
    height: 32,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 10,
    borderCurve: 'continuous',
    backgroundColor: '#F4F5F7',
  },
  label: { flexShrink: 1, fontSize: 16, lineHeight: 22, fontWeight: '600', color: greys.ink },
  destructive: { color: ACTION_MENU_DESTRUCTIVE_COLOR },
  cancel: { alignItems: 'center', justifyContent: 'center', minHeight: 56 },
  cancelLabel: { fontSize: 16, lineHeight: 22, fontWeight: '700', color: greys.ink },
});
