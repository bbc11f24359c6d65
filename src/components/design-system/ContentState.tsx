import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { AppText } from './AppText';
import { GamifiedCTAButton } from './GamifiedCTAButton';
import { greys } from './greys';
import { lazyPicture } from './lazyPicture';
import { PrimaryAction } from './primary-action';
import { actionContentStyles } from './raisedButtonTokens';
import type { StateIllustrationVariant } from './stateIllustrations';
import { useLiveNews } from './useLiveNews';

const LayeredStateIllustration = lazyPicture(
  async () => (await import('./LayeredStateIllustration')).LayeredStateIllustration,
);

type Kind = 'empty' | 'error';
type Placement = 'screen' | 'section';
type Action = { label: string; onPress: () => void };

export type ContentStateProps = {
  kind: Kind;
  /** A whole screen, or a block amid other content. */
  placement?: Placement;
  title: string;
  description: string;
  action?: Action;
  /** Replaces the illustration. */
  visual?: ReactNode;
  visualVariant?: StateIllustrationVariant;
  /** Height of what is drawn over the top of the screen; the content is centred in what remains to be seen. */
  topChromeHeight?: number;
  style?: StyleProp<ViewStyle>;
  testID?: string;
};

/** Takes the place of content that is empty or could not be loaded. */
export function ContentState({
  kind,
  placement = 'screen',
  title,
  description,
  action,
  visual,
  visualVariant = kind,
  topChromeHeight = 0,
  style,
  testID,
}: ContentStateProps) {
  const { top } = useSafeAreaInsets();
  useLiveNews(kind === 'error' && title, kind === 'error' && description);
  const isScreen = placement === 'screen';
  const look = isScreen ? screenStyles : sectionStyles;
  const roomBelow = isScreen && topChromeHeight > 0 ? topChromeHeight + top : 0;
  return (
    <View
      accessibilityLiveRegion={kind === 'error' ? 'polite' : 'none'}
      testID={testID}
      style={[look.container, style]}
    >
      <View style={look.column}>
        <View aria-hidden style={!visual && (isScreen ? styles.fullPicture : styles.compactPicture)}>
          {visual ?? (
            <LayeredStateIllustration variant={visualVariant} size={isScreen ? 'full' : 'compact'} />
          )}
        </View>
        <AppText
          accessibilityRole="header"
          size={isScreen ? '2xl' : 'base'}
          style={[styles.title, look.title]}
        >
          {title}
        </AppText>
        <AppText size={isScreen ? 'base' : 'sm'} style={[styles.description, look.description]}>
          {description}
        </AppText>
        {action && (
          <View style={look.action}>
            <StateAction kind={kind} placement={placement} action={action} />
          </View>
        )}
      </View>
      {roomBelow > 0 && <View style={[styles.roomBelow, { height: roomBelow }]} />}
    </View>
  );
}

function StateAction({ kind, placement, action }: { kind: Kind; placement: Placement; action: Action }) {
  const isScreen = placement === 'screen';
  if (kind === 'error') return <PrimaryAction {...action} size={isScreen ? 'default' : 'compact'} />;
  return (
    <GamifiedCTAButton
      accessibilityLabel={action.label}
      contentStyle={isScreen ? actionContentStyles.medium : actionContentStyles.compact}
      onPress={action.onPress}
    >
      <AppText size={isScreen ? 'base' : 'sm'} style={styles.actionLabel}>
        {action.label}
      </AppText>
    </GamifiedCTAButton>
  );
}

const styles = StyleSheet.create({
  // The picture loads late, and must not move the button below it.
  fullPicture: { minHeight: 144 },
  compactPicture: { minHeight: 94 },
  // Gives way on a low screen, where it would push the picture out at the top.
  roomBelow: { flexShrink: 1 },
  title: { color: greys.title, textAlign: 'center' },
  description: { color: greys.muted, textAlign: 'center' },
  actionLabel: { flexShrink: 1, color: '#ffffff', fontWeight: '700', textAlign: 'center' },
});

const screenStyles = StyleSheet.create({
  container: {
    flex: 1,
    minHeight: 360,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 28,
    paddingVertical: 32,
  },
  column: { width: '100%', maxWidth: 340, alignItems: 'center' },
  title: { marginTop: 24, fontWeight: '700', lineHeight: 30 },
  description: { marginTop: 8, maxWidth: 304, lineHeight: 23 },
  action: { marginTop: 28, width: '100%', maxWidth: 260 },
});

const sectionStyles = StyleSheet.create({
  container: { width: '100%', minHeight: 240, alignItems: 'center', justifyContent: 'center', padding: 24 },
  column: { width: '100%', maxWidth: 320, alignItems: 'center' },
  title: { marginTop: 16, fontWeight: '600', lineHeight: 22 },
  description: { marginTop: 4, maxWidth: 288, lineHeight: 20 },
  action: { marginTop: 18, width: '100%', maxWidth: 220 },
});
