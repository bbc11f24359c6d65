/*
 * Shows one forum as a radio tile in the forum's own colours, open or locked. A countdown to the
 * unlock time decides which, and that single answer steers the press handler, the accessibility
 * label, the medallion and the status text together. The tile holds no state of its own for the
 * selection; the parent passes it in.
 */
import { StyleSheet, View } from 'react-native';
import { useTranslations } from 'use-intl';

import { AppText } from '@/components/design-system/AppText';
import { GamifiedCTAButton } from '@/components/design-system/GamifiedCTAButton';
import { Check } from '@/components/design-system/icons';
import { LinearGradient } from '@/components/design-system/LinearGradient';
import type { CommunitySubforum } from '@/lib/community/forums';

import { CommunityForumMedallion } from '../CommunityForumMedallion';
import { DIAGONAL } from '../palette';
import { useCommunityCountdown } from '../useCommunityCountdown';
import { useCommunitySubforums } from '../useCommunitySubforums';

interface Props {
  forum: CommunitySubforum;
  selected: boolean;
  onPick: () => void;
  /**
   * Called in place of `onPick` while the countdown still has time left.
   */
  onOpenLocked: () => void;
}

export function ForumTile({ forum, selected, onPick, onOpenLocked }: Props) {
  const t = useTranslations('components.pages.community');
  // The offset from the subforums hook goes into the countdown along with the unlock time, so the
  // time left need not rest on the device clock alone.
  const countdown = useCommunityCountdown(forum.unlocksAt, useCommunitySubforums().clockOffsetMs);
  // No countdown means open, and so does one that has reached 0. Testing for null in this constant
  // also lets TypeScript accept `countdown.days` in the locked branch below.
  const locked = countdown !== null && countdown.remainingMs > 0;
  // Theme colours are read by position: `medal[0]` serves as the name and the selected border,
  // `medal[1]` as the ground of the check, and `medal[2]` as the lip and the idle border.
  const { background, medal, accent } = forum.theme;
  return (
    <GamifiedCTAButton
      accessibilityRole="radio"
      accessibilityState={{ checked: selected }}
      accessibilityLabel={locked ? t('forum.lockedA11y', { name: forum.name }) : forum.name}
      testID={`community-scope-forum-${forum.slug}`}
      faceColor={background[1]}
      lipColor={medal[2]}
      borderColor={selected ? medal[0] : medal[2]}
      borderWidth={selected ? 2 : 1}
      borderRadius={22}
      onPress={locked ? onOpenLocked : onPick}
      style={styles.tile}
      contentStyle={styles.content}
    >
      <LinearGradient colors={background} {...DIAGONAL} style={styles.ground} />
      <View style={styles.top}>
        <CommunityForumMedallion forum={forum} size={46} locked={locked} alive={false} />
        {selected && (
          <View style={[styles.check, { backgroundColor: medal[1] }]}>
            <Check size={14} color={background[0]} strokeWidth={3} />
          </View>
        )}
      </View>
      <AppText size={13} numberOfLines={2} style={[styles.name, { color: medal[0] }]}>
        {forum.name}
      </AppText>
      <AppText size={11} style={[styles.status, { color: accent }]}>
        {locked
          ? t('forumPicker.lockedDescription', { days: countdown.days, hours: countdown.hours })
          : t('forumPicker.openDescription')}
      </AppText>
    </GamifiedCTAButton>
  );
}

/**
 * `ground` fills the tile behind the content; its radius of 20 is a little below the tile's 22 so
 * that it fits within the border.
 */
const styles = StyleSheet.create({
  // More forums than fit side by side go on in another row.
  tile: { flexGrow: 1, flexBasis: 88 },
  content: { flexGrow: 1, minHeight: 132, padding: 10, gap: 2 },
  ground: { ...StyleSheet.absoluteFill, borderRadius: 20 },
  top: { flexGrow: 1, marginBottom: 6 },
  check: {
    position: 'absolute',
    top: 0,
    right: -2,
    width: 22,
    height: 22,
    borderRadius: 11,
    alignItems: 'center',
    justifyContent: 'center',
  },
  name: { fontWeight: '700' },
  status: { fontWeight: '600' },
});
