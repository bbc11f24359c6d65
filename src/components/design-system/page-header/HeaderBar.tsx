import { useRouter } from 'expo-router';
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTranslations } from 'use-intl';

import { AppText } from '../AppText';
import { AdaptiveHomeWordmark } from './AdaptiveHomeWordmark';
import { PROFILE_BUTTON, renderHeaderButton, type HeaderButtonItem } from './headerButtons';
import { HeaderLogo } from './HeaderLogo';

export interface HeaderBarProps {
  /** "logo" shows the wordmark, everything else the title. */
  headerVariant?: 'logo' | 'title';
  titleText?: string;
  titleTestID?: string;
  /** One button to the profile when absent. */
  rightButtons?: readonly HeaderButtonItem[];
  leftButtons?: readonly HeaderButtonItem[];
  logoPosition?: 'center' | 'left';
}

const NO_BUTTONS: readonly HeaderButtonItem[] = [];
/** The profile takes a while to open; presses in between would stack it. */
const PROFILE_PRESS_GAP_MS = 3000;

/** Logo or title with its buttons: centred between them, or at the start with all buttons at the end. */
export function HeaderBar({
  headerVariant = 'logo',
  titleText,
  titleTestID,
  rightButtons = PROFILE_BUTTON,
  leftButtons = NO_BUTTONS,
  logoPosition = 'center',
}: HeaderBarProps) {
  const t = useTranslations('components.aiSearchBar');
  const openProfile = useOpenProfile();
  const isLeft = logoPosition === 'left';

  const buttons = (items: readonly HeaderButtonItem[], prefix: 'lb' | 'rb', from = 0) =>
    items.map((item, index) =>
      renderHeaderButton(item, from + index, prefix, openProfile, t('profileAriaLabel'), isLeft),
    );

  const logo = isLeft ? <AdaptiveHomeWordmark /> : <HeaderLogo />;
  const title = (
    <View
      accessible
      accessibilityRole="header"
      accessibilityLabel={titleText}
      testID={titleTestID}
      style={styles.shrink}
    >
      <AppText size="xl" numberOfLines={1} ellipsizeMode="tail" style={styles.title}>
        {titleText}
      </AppText>
    </View>
  );
  const content = headerVariant === 'logo' ? logo : title;

  if (isLeft) {
    return (
      <View style={styles.spread}>
        {content}
        {leftButtons.length + rightButtons.length > 0 && (
          <View style={styles.buttons}>
            {buttons(leftButtons, 'lb')}
            {buttons(rightButtons, 'rb', leftButtons.length)}
          </View>
        )}
      </View>
    );
  }
  const sideButtons = Math.max(leftButtons.length, rightButtons.length);
  return (
    <View style={[styles.centered, { paddingHorizontal: sideButtons * 44 }]}>
      {content}
      {leftButtons.length > 0 && (
        <View style={[styles.edge, styles.leftEdge]}>{buttons(leftButtons, 'lb')}</View>
      )}
      <View style={[styles.edge, styles.rightEdge]}>{buttons(rightButtons, 'rb')}</View>
    </View>
  );
}

function useOpenProfile() {
  const router = useRouter();
  const lastPress = useRef(-Infinity);
  return () => {
    const now = performance.now();
    if (now - lastPress.current < PROFILE_PRESS_GAP_MS) return;
    lastPress.current = now;
    router.push('/(tabs)/profile');
  };
}

const styles = StyleSheet.create({
  shrink: { flexShrink: 1, maxWidth: '100%' },
  title: { fontSize: 17.5, lineHeight: 24.5, fontWeight: '700', color: '#000000' },
  spread: {
    flex: 1,
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 8,
  },
  buttons: { flexDirection: 'row', alignItems: 'center' },
  centered: { flex: 1, minHeight: 40, alignItems: 'center', justifyContent: 'center' },
  edge: { position: 'absolute', top: 0, bottom: 0, flexDirection: 'row', alignItems: 'center' },
  leftEdge: { left: 0 },
  rightEdge: { right: 0 },
});
