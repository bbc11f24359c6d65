import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, type SharedValue } from 'react-native-reanimated';
import { useTranslations } from 'use-intl';

import { AppPressable } from '@/components/design-system/AppPressable';
import { AppText } from '@/components/design-system/AppText';
import { greys } from '@/components/design-system/greys';
import { ignoreRelease } from '@/lib/platform/heldFinger';

import { handOver, HEADER_TOP, RING_GAP } from './flight';
import { DisplayName, RingedAvatar, type IdentityProps } from './identity';

interface ProfileHeaderProps extends IdentityProps {
  scrollY: SharedValue<number>;
  /** On a long press of the picture, or its press by a key or a screen reader. */
  onEditAvatar: () => void;
  isAvatarUploading: boolean;
}

/** A browser reports how many clicks made up a press: a press by key has none. */
const isByKeyboard = ({ nativeEvent }: { nativeEvent: object }) =>
  'detail' in nativeEvent && nativeEvent.detail === 0;

/** Picture, name and address at the top of the tab. The first two fade where their copies take off. */
export function ProfileHeader({ scrollY, onEditAvatar, isAvatarUploading, ...identity }: ProfileHeaderProps) {
  const t = useTranslations('components.account.avatarForm');
  const fade = useAnimatedStyle(() => ({ opacity: 1 - handOver(scrollY.get()) }));
  return (
    <View style={styles.header}>
      <Animated.View style={[styles.identity, fade]}>
        <AppPressable
          accessibilityRole="button"
          accessibilityLabel={t('editAvatarLabel')}
          accessibilityActions={[{ name: 'activate' }]}
          onAccessibilityAction={onEditAvatar}
          accessibilityState={{ busy: isAvatarUploading }}
          onLongPress={() => {
            ignoreRelease();
            onEditAvatar();
          }}
          onPress={(event) => isByKeyboard(event) && onEditAvatar()}
        >
          <RingedAvatar {...identity} isBusy={isAvatarUploading} />
        </AppPressable>
        <DisplayName profile={identity.profile} accessibilityRole="header" style={styles.line} />
      </Animated.View>
      <AppText size={17} numberOfLines={1} style={[styles.line, styles.email]}>
        {identity.profile?.email}
      </AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  header: { alignItems: 'center', paddingTop: HEADER_TOP, paddingBottom: 10 },
  identity: { alignSelf: 'stretch', alignItems: 'center', gap: RING_GAP },
  line: { maxWidth: '88%' },
  email: { marginTop: 2, color: greys.body },
});
