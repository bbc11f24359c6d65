import { StyleSheet, View } from 'react-native';
import Svg, { Circle } from 'react-native-svg';
import { useTranslations } from 'use-intl';

import { BadgeMedallion } from '@/components/badges/BadgeMedallion';
import { AppText, type AppTextProps } from '@/components/design-system/AppText';
import { greys } from '@/components/design-system/greys';
import { useAuth } from '@/hooks/useAuth';
import type { UserProfile } from '@/stores/user-profile-store';
import { getOAuthAvatarUrl } from '@korvanta/avatars/oauthAvatar';
import type { MyBadge } from '@korvanta/user-badges';

import { NAME_HEIGHT, RING_BOX } from './flight';
import { OwnAvatar } from '../avatar/OwnAvatar';

/* Picture and name. The header and the copies that fly into the toolbar draw the same, so no hand-over shows. */

const AVATAR = 82;
const RING = { cx: RING_BOX / 2, cy: RING_BOX / 2, r: 50, strokeWidth: 4, fill: 'none' };
const CIRCUMFERENCE = 2 * Math.PI * RING.r;

export interface IdentityProps {
  profile: UserProfile | null;
  /** The share of the badge collection that is earned. */
  badgeProgress?: number;
  topBadge?: MyBadge | null;
}

export function RingedAvatar({
  profile,
  badgeProgress = 0,
  topBadge,
  isBusy,
}: IdentityProps & { isBusy?: boolean }) {
  const t = useTranslations('components.profile.profileHeader');
  const { user } = useAuth();
  const earned = Math.min(badgeProgress, 1);
  return (
    <View style={styles.ringBox}>
      <Svg width={RING_BOX} height={RING_BOX} style={styles.ring}>
        <Circle {...RING} stroke="#D9DDE2" />
        {earned > 0 && (
          <Circle
            {...RING}
            stroke="#F28A28"
            strokeLinecap="round"
            strokeDasharray={[CIRCUMFERENCE, CIRCUMFERENCE]}
            strokeDashoffset={CIRCUMFERENCE * (1 - earned)}
          />
        )}
      </Svg>
      <OwnAvatar
        profile={profile}
        fallbackName={t('newUserFallback')}
        size={AVATAR}
        oauthAvatarUrl={getOAuthAvatarUrl(user)}
        isBusy={isBusy}
      />
      {topBadge && (
        <View accessible role="img" aria-label={topBadge.name} style={styles.badge}>
          <BadgeMedallion badge={topBadge} size="badge" />
        </View>
      )}
    </View>
  );
}

export function DisplayName({ profile, style, ...text }: AppTextProps & Pick<IdentityProps, 'profile'>) {
  const t = useTranslations('components.profile.profileHeader');
  return (
    <AppText size={26} numberOfLines={1} {...text} style={[styles.name, style]}>
      {profile?.full_name.trim() || t('newUserFallback')}
    </AppText>
  );
}

const styles = StyleSheet.create({
  ringBox: { width: RING_BOX, height: RING_BOX, alignItems: 'center', justifyContent: 'center' },
  // The arc starts at twelve o'clock.
  ring: { position: 'absolute', transform: [{ rotate: '-90deg' }] },
  badge: { position: 'absolute', right: -4, bottom: -2 },
  name: { color: greys.title, lineHeight: NAME_HEIGHT },
});
