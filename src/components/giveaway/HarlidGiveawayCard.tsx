import { useEffect, useEffectEvent } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useTranslations } from 'use-intl';

import { AppText } from '@/components/design-system/AppText';
import { ChevronRight, Ticket, TicketCheck } from '@/components/design-system/icons';
import { LinearGradient } from '@/components/design-system/LinearGradient';
import { tints } from '@/components/design-system/tints';
import { useAnalytics } from '@/hooks/useAnalytics';
import { pushOnce } from '@/lib/navigation/moves';
import { triggerSelection } from '@/lib/platform/haptics';
import type { HarlidGiveawaySession } from '@/stores/harlid-session-store';

import { CountdownTimer } from './CountdownTimer';
import { readMoment } from './page/readMoment';
import { LightSweep } from './partner/LightSweep';
import { AmberStrip, DIAGONAL, usePrizeHeadline } from './partner/partnerParts';

interface Props {
  session: HarlidGiveawaySession;
  hasEntered: boolean;
  myEntryNumber: number | null;
  /** Where it stands, for its events. */
  section: string;
  isVisible?: boolean;
}

const DARK_AMBER = '#92400E';
const GOLD = [tints.paleAmber, '#FDE68A', '#FCD34D', '#FDE68A', tints.paleAmber];

/** Invites to the partner's giveaway, in the partner's collection. */
export function HarlidGiveawayCard({ session, hasEntered, myEntryNumber, section, isVisible }: Props) {
  const t = useTranslations('components.harlidGiveaway');
  const common = useTranslations('common');
  const { track } = useAnalytics();
  const headline = usePrizeHeadline(session.prizeName);
  const drawTime = readMoment(session.drawsAt);
  const report = (event: string) =>
    void track(event, { session_id: session.id, has_entered: hasEntered, section });

  const reportShown = useEffectEvent(() => report('harlid_giveaway_card_shown'));
  useEffect(() => reportShown(), []);

  function open() {
    if (!pushOnce('/harlid-giveaway')) return;
    triggerSelection();
    report('harlid_giveaway_card_clicked');
  }

  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={`${headline} giveaway`}
      accessibilityHint={common('tapToViewGiveawayDetails')}
      onPress={open}
      style={styles.frame}
    >
      <LinearGradient {...DIAGONAL} colors={GOLD} style={styles.card}>
        <View style={styles.top}>
          <View style={styles.pill}>
            <Ticket size={12} color={DARK_AMBER} />
            <AppText size={10} numberOfLines={1} style={styles.pillText}>
              {session.badgeText || t('defaultBadge')}
            </AppText>
          </View>
          <ChevronRight size={18} color={DARK_AMBER} />
        </View>
        <AppText size={20} numberOfLines={2} style={styles.headline}>
          {headline}
        </AppText>
        {drawTime !== null && (
          <CountdownTimer
            drawDate={drawTime}
            activeText={t('defaultActiveCountdown')}
            expiredText={t('defaultExpiredCountdown')}
          />
        )}
        <View style={styles.divider} />
        {hasEntered && myEntryNumber ? (
          <View style={styles.entered}>
            <TicketCheck size={18} color={DARK_AMBER} />
            <AppText size={15} style={styles.enteredText}>
              {t('cardEnteredAs', { entryNumber: String(myEntryNumber) })}
            </AppText>
          </View>
        ) : (
          <AmberStrip label={t('enterCodeTitle')} />
        )}
        <LightSweep
          width={220}
          opacities={[0, 0.3, 0.5, 0.3, 0]}
          sweepMs={2800}
          pauseMs={2200}
          isVisible={isVisible}
        />
      </LinearGradient>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  frame: {
    marginHorizontal: 16,
    marginVertical: 12,
    borderRadius: 18,
    boxShadow: '0px 4px 12px rgba(180,83,9,0.22)',
  },
  card: {
    gap: 12,
    overflow: 'hidden',
    padding: 16,
    borderWidth: 1.5,
    borderColor: 'rgba(180,83,9,0.25)',
    borderRadius: 18,
  },
  top: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  pill: {
    flexShrink: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 5,
    paddingHorizontal: 9,
    paddingVertical: 4,
    borderRadius: 999,
    backgroundColor: '#FFFBEB',
  },
  pillText: {
    flexShrink: 1,
    fontWeight: '700',
    letterSpacing: 0.5,
    textTransform: 'uppercase',
    color: DARK_AMBER,
  },
  headline: { color: '#451A03' },
  divider: { borderTopWidth: 1, borderStyle: 'dashed', borderColor: 'rgba(180,83,9,0.35)' },
  entered: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    padding: 12,
    borderWidth: 1.5,
    borderColor: '#FCD34D',
    borderRadius: 14,
    backgroundColor: '#FFFBEB',
  },
  enteredText: { flexShrink: 1, fontWeight: '700', color: DARK_AMBER },
});
