import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { AppText } from '@/components/design-system/AppText';
import { LinearGradient } from '@/components/design-system/LinearGradient';
import type { UserProfile } from '@/stores/user-profile-store';
import { getAvatarDetails } from '@korvanta/avatars/letters';

import { UserAvatar } from '../UserAvatar';

interface OwnAvatarProps {
  profile: UserProfile | null;
  /** Gives the letters of somebody with neither name nor address. */
  fallbackName: string;
  size: number;
  oauthAvatarUrl?: string | null;
  isBusy?: boolean;
}

/** The signed-in shopper's picture, or their letters on a gradient; veiled while it is being changed. */
export function OwnAvatar({ profile, fallbackName, size, oauthAvatarUrl, isBusy = false }: OwnAvatarProps) {
  const { initials, colors } = getAvatarDetails(profile?.full_name || profile?.email || fallbackName);
  const disc = [styles.disc, { borderRadius: size / 2 }];
  return (
    <View>
      <UserAvatar
        size={size}
        avatarUrl={profile?.avatar_url}
        oauthAvatarUrl={oauthAvatarUrl}
        email={profile?.email}
        name={profile?.full_name}
        renderFallback={() => (
          <LinearGradient colors={colors} start={{ x: 0, y: 0 }} end={{ x: 1, y: 1 }} style={disc}>
            <AppText size={Math.round(size / 3)} style={styles.letters}>
              {initials}
            </AppText>
          </LinearGradient>
        )}
      />
      {isBusy && (
        <View style={[disc, styles.veil]}>
          <ActivityIndicator color="#FFFFFF" />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  disc: {
    position: 'absolute',
    width: '100%',
    height: '100%',
    alignItems: 'center',
    justifyContent: 'center',
  },
  letters: { color: '#FFFFFF' },
  veil: { backgroundColor: 'rgba(0, 0, 0, 0.3)' },
});
