import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, type SharedValue } from 'react-native-reanimated';
import { useTranslations } from 'use-intl';

import { AppText } from '@/components/design-system/AppText';
import { greys } from '@/components/design-system/greys';
import { IconAction } from '@/components/design-system/icon-action';
import { Edit, Share2 } from '@/components/design-system/icons';

import {
  avatarFlight,
  FLY_START,
  nameFlight,
  progressBetween,
  TOOLBAR_HEIGHT,
  widestFlyingName,
} from './flight';
import { DisplayName, RingedAvatar, type IdentityProps } from './identity';

const CONTROL = 46;

interface ProfileToolbarProps extends IdentityProps {
  scrollY: SharedValue<number>;
  onShare: () => void;
  onEdit: () => void;
}

/** Pinned over the tab. Its title gives way to picture and name, which fly in on the UI thread. */
export function ProfileToolbar({ scrollY, onShare, onEdit, ...identity }: ProfileToolbarProps) {
  const t = useTranslations('components.profile');
  const [bandWidth, setBandWidth] = useState(0);
  const [nameWidth, setNameWidth] = useState(0);
  const title = useAnimatedStyle(() => ({
    opacity: 1 - progressBetween(scrollY.get(), FLY_START - 15, FLY_START),
  }));
  const avatar = useAnimatedStyle(() => avatarFlight(scrollY.get(), nameWidth));
  const name = useAnimatedStyle(() => nameFlight(scrollY.get()));

  return (
    <View style={styles.toolbar}>
      <IconAction size={CONTROL} accessibilityLabel={t('actions.shareProfile')} onPress={onShare}>
        <Share2 size={20} color={greys.ink} />
      </IconAction>
      <Animated.View
        style={[styles.band, title]}
        onLayout={({ nativeEvent }) => setBandWidth(nativeEvent.layout.width)}
      >
        <AppText size={17.5} numberOfLines={1} accessibilityRole="header" style={styles.title}>
          {t('title')}
        </AppText>
      </Animated.View>
      <IconAction size={CONTROL} accessibilityLabel={t('actions.editProfile')} onPress={onEdit}>
        <Edit size={20} color={greys.ink} />
      </IconAction>

      <View aria-hidden style={styles.flight}>
        <Animated.View
          style={[styles.copy, { maxWidth: widestFlyingName(bandWidth) }, name]}
          onLayout={({ nativeEvent }) => setNameWidth(nativeEvent.layout.width)}
          testID="flying-name"
        >
          <DisplayName profile={identity.profile} />
        </Animated.View>
        <Animated.View style={[styles.copy, avatar]} testID="flying-avatar">
          <RingedAvatar {...identity} />
        </Animated.View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  toolbar: {
    height: TOOLBAR_HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 20,
    pointerEvents: 'box-none',
  },
  band: { flex: 1, marginHorizontal: 8, pointerEvents: 'none' },
  title: { color: greys.title, fontWeight: '700', lineHeight: 24.5, textAlign: 'center' },
  flight: {
    position: 'absolute',
    inset: 0,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
  copy: { position: 'absolute' },
});
