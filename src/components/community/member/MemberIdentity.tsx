import { useId } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Circle, Defs, LinearGradient as SvgGradient, Stop } from 'react-native-svg';
import { useLocale, useTranslations } from 'use-intl';

import { BadgeMedallion } from '@/components/badges/BadgeMedallion';
import { AppText } from '@/components/design-system/AppText';
import { LinearGradient } from '@/components/design-system/LinearGradient';
import { UserAvatar } from '@/components/profile/UserAvatar';
import { getAvatarDetails } from '@korvanta/avatars/letters';

import { CommunityStaffBadge } from '../CommunityStaffBadge';
import { MemberText } from '../MemberText';
import { COMMUNITY_BODY, COMMUNITY_INK, DIAGONAL } from '../palette';
import { localDate } from './localDate';
import type { Member } from './useMember';

const AVATAR_SIZE = 82;
const RING_SIZE = 104;
const CIRCLE = { cx: 52, cy: 52, r: 50, fill: 'none', strokeWidth: 4 };
const CIRCUMFERENCE = 2 * Math.PI * CIRCLE.r;

export function MemberIdentity({ member }: { member: Member }) {
  const t = useTranslations('components.pages.community');
  const since = localDate(member.member_since, useLocale(), { month: 'long', year: 'numeric' });
  const name = member.name?.trim() || t('post.anonymousAuthor');
  const { initials, colors } = getAvatarDetails(name);
  const [featured] = member.showcase;

  const letters = () => (
    <LinearGradient colors={colors} {...DIAGONAL} style={styles.letterDisc}>
      <AppText size={30} style={styles.letters}>
        {initials}
      </AppText>
    </LinearGradient>
  );

  return (
    <View testID="community-profile-header" style={styles.column}>
      <View style={styles.portrait}>
        <Ring progress={Math.min(member.badge_progress ?? member.badges.length, 1)} />
        <UserAvatar
          avatarUrl={member.avatar_url}
          name={member.name}
          size={AVATAR_SIZE}
          renderFallback={letters}
        />
        {featured && (
          <View
            accessible
            accessibilityRole="image"
            accessibilityLabel={featured.name}
            style={styles.featured}
          >
            <BadgeMedallion badge={featured} size="badge" />
          </View>
        )}
      </View>
      <MemberText accessibilityRole="header" size="2xl" numberOfLines={2} style={styles.name}>
        {name}
      </MemberText>
      <CommunityStaffBadge role={member.staff_role} variant="label" />
      {since !== '' && (
        <AppText size="sm" style={styles.since}>
          {t('userPage.memberSince', { date: since })}
        </AppText>
      )}
    </View>
  );
}

function Ring({ progress }: { progress: number }) {
  const id = `ring${useId().replace(/\W/g, '')}`;
  return (
    <View style={styles.ring}>
      <Svg width={RING_SIZE} height={RING_SIZE}>
        <Defs>
          <SvgGradient id={id} x1={0} y1={0} x2={1} y2={1}>
            <Stop offset={0} stopColor="#FFB067" />
            <Stop offset={1} stopColor="#F28A28" />
          </SvgGradient>
        </Defs>
        <Circle {...CIRCLE} stroke="#D9DDE2" />
        {progress > 0 && (
          <Circle
            {...CIRCLE}
            testID="community-profile-ring-progress"
            stroke={`url(#${id})`}
            strokeLinecap="round"
            strokeDasharray={`${CIRCUMFERENCE} ${CIRCUMFERENCE}`}
            strokeDashoffset={CIRCUMFERENCE * (1 - progress)}
          />
        )}
      </Svg>
    </View>
  );
}

const styles = StyleSheet.create({
  column: { alignItems: 'center', gap: 6 },
  portrait: {
    width: RING_SIZE,
    height: RING_SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    marginBottom: 4,
  },
  ring: { ...StyleSheet.absoluteFill, transform: [{ rotate: '-90deg' }] },
  letterDisc: {
    width: AVATAR_SIZE,
    height: AVATAR_SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: AVATAR_SIZE / 2,
    overflow: 'hidden',
  },
  letters: { color: '#FFFFFF' },
  featured: { position: 'absolute', right: -6, bottom: -4 },
  name: { maxWidth: '100%', textAlign: 'center', color: COMMUNITY_INK },
  since: { color: COMMUNITY_BODY },
});
