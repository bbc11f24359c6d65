import { StyleSheet, View } from 'react-native';
import { useTranslations } from 'use-intl';

import { AppText } from '@/components/design-system/AppText';
import { CachedImage } from '@/components/design-system/CachedImage';
import { greys } from '@/components/design-system/greys';
import { Trophy } from '@/components/design-system/icons';
import { tints } from '@/components/design-system/tints';
import type { GiveawayWinner } from '@/stores/app-config-store';

import { avatarColors, chooseWinners, formatWinDate } from './winners';

const HALF_BLACK = 'rgba(0,0,0,0.5)';
const PODIUM_GROUND = '#FAFAF9';
const RANK_CHIPS = {
  1: { backgroundColor: tints.paleAmber, color: '#92400E' },
  2: { backgroundColor: '#F1F5F9', color: '#475569' },
  3: { backgroundColor: tints.paleOrange, color: '#9A3412' },
};

interface Props {
  recentWinners: readonly GiveawayWinner[] | null;
  previousWinner: string | null;
  variant?: 'full' | 'compact';
}

/** Who won the last draws: on a podium, or as a small list. Nothing when nobody has. */
export function GiveawayRecentWinners({ recentWinners, previousWinner, variant = 'full' }: Props) {
  const t = useTranslations('components.profile.giveaway');
  const winners = chooseWinners(recentWinners, previousWinner);
  if (winners.length === 0) return null;

  if (variant === 'compact') {
    return (
      <View>
        <AppText size="sm" style={styles.semibold}>
          {t('recentWinners')}
        </AppText>
        {winners.map((winner, index) => (
          <View key={index} style={[styles.row, styles.compactRow, index > 0 && styles.ruled]}>
            <WinnerAvatar winner={winner} size={26} />
            <NameAndDate winner={winner} />
          </View>
        ))}
      </View>
    );
  }

  const ranks = winners.length > 1 ? ([2, 1, 3] as const) : ([1] as const);
  return (
    <View style={styles.card}>
      <View style={styles.row}>
        <View style={styles.trophy}>
          <Trophy size={16} color={HALF_BLACK} />
        </View>
        <AppText role="heading" style={styles.bold}>
          {t('recentWinners')}
        </AppText>
      </View>
      <View style={styles.podium}>
        {ranks.map((rank) => {
          const winner = winners[rank - 1];
          return (
            <View key={rank} style={styles.slot}>
              {winner && <PodiumCard winner={winner} rank={rank} />}
            </View>
          );
        })}
      </View>
      {winners.slice(3).map((winner, index) => (
        <View key={index} style={styles.row}>
          <AppText size="sm" style={styles.quiet}>
            {index + 4}
          </AppText>
          <WinnerAvatar winner={winner} size={36} />
          <NameAndDate winner={winner} isBold />
          {!!winner.prize && (
            <AppText size="xs" numberOfLines={1} style={[styles.quiet, styles.prize]}>
              {winner.prize}
            </AppText>
          )}
        </View>
      ))}
    </View>
  );
}

const NameAndDate = ({ winner, isBold }: { winner: GiveawayWinner; isBold?: boolean }) => (
  <View style={styles.grows}>
    <AppText size="sm" numberOfLines={1} style={isBold && styles.bold}>
      {winner.name}
    </AppText>
    {!!winner.winDate && (
      <AppText size="xs" style={styles.quiet}>
        {formatWinDate(winner.winDate)}
      </AppText>
    )}
  </View>
);

function PodiumCard({ winner, rank }: { winner: GiveawayWinner; rank: 1 | 2 | 3 }) {
  const isFirst = rank === 1;
  const subtitle = winner.prize || formatWinDate(winner.winDate);
  return (
    <View style={[styles.place, { minHeight: isFirst ? 150 : 132 }]}>
      <AppText size={11} style={[styles.chip, RANK_CHIPS[rank]]}>
        {rank}
      </AppText>
      <WinnerAvatar winner={winner} size={isFirst ? 56 : 48} borderColor={PODIUM_GROUND} />
      <AppText size={isFirst ? 14 : 13} numberOfLines={1} style={styles.bold}>
        {winner.name}
      </AppText>
      {!!subtitle && (
        <AppText size={11} numberOfLines={2} style={[styles.quiet, styles.centred]}>
          {subtitle}
        </AppText>
      )}
    </View>
  );
}

function WinnerAvatar({
  winner,
  size,
  borderColor,
}: {
  winner: GiveawayWinner;
  size: number;
  borderColor?: string;
}) {
  const [backgroundColor, color] = avatarColors(winner.name);
  const disc = { width: size, height: size, borderRadius: size / 2, borderWidth: borderColor ? 2.5 : 0 };
  return (
    <View aria-hidden style={[styles.avatar, disc, { backgroundColor, borderColor }]}>
      {winner.profilePictureUrl ? (
        <CachedImage source={winner.profilePictureUrl} contentFit="cover" style={StyleSheet.absoluteFill} />
      ) : (
        <AppText size={0.42 * size} style={[styles.bold, { color }]}>
          {[...winner.name][0]?.toUpperCase() ?? '?'}
        </AppText>
      )}
    </View>
  );
}

const hairline = { borderWidth: StyleSheet.hairlineWidth, borderColor: greys.line };

const styles = StyleSheet.create({
  bold: { fontWeight: '700', color: '#000' },
  semibold: { fontWeight: '600', color: '#000' },
  quiet: { color: HALF_BLACK },
  centred: { textAlign: 'center' },
  grows: { flex: 1 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  compactRow: { paddingVertical: 6 },
  ruled: { borderTopWidth: 1, borderColor: greys.fill },
  card: {
    ...hairline,
    gap: 14,
    padding: 18,
    borderRadius: 28,
    backgroundColor: '#fff',
    boxShadow: '0px 2px 7px rgba(17, 24, 39, 0.08)',
  },
  trophy: {
    width: 32,
    height: 32,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 16,
    backgroundColor: greys.fill,
  },
  podium: { flexDirection: 'row', alignItems: 'flex-end', justifyContent: 'center', gap: 8 },
  slot: { flex: 1, maxWidth: 180 },
  place: {
    ...hairline,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 3,
    padding: 8,
    paddingTop: 22,
    borderRadius: 18,
    backgroundColor: PODIUM_GROUND,
  },
  chip: {
    position: 'absolute',
    top: 8,
    left: 8,
    paddingHorizontal: 7,
    paddingVertical: 1,
    borderRadius: 10,
    fontWeight: '700',
  },
  prize: { maxWidth: '36%', textAlign: 'right' },
  avatar: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
});
