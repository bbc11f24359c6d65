import { useEffect, useRef, useState } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { useTranslations } from 'use-intl';

import { AppText } from '@/components/design-system/AppText';
import { greys } from '@/components/design-system/greys';
import { ChevronRight } from '@/components/design-system/icons';
import { useUserProfile } from '@/hooks/useUserProfile';
import { useGiveawayConfig } from '@/stores/app-config-store';

import { GoldenTicket, type GoldenTicketHandle } from '../GoldenTicket';
import { GlassCard, TermsLine } from './pageParts';
import { useGiveawayEntries } from './useGiveawayEntries';

const TICKET_SHARE = 0.78;
/** Long enough to see the ticket nod. */
const JOIN_DELAY_MS = 220;

export function GoldenTicketBlock({ userId, onJoin }: { userId: string; onJoin: () => void }) {
  const t = useTranslations('components.profile.giveaway');
  const { startDate, prizeName, termsAndConditions } = useGiveawayConfig();
  const { profile } = useUserProfile({ createReferralCode: true });
  const { entries, isLoading } = useGiveawayEntries(userId, startDate || null);
  const [ticketWidth, setTicketWidth] = useState(0);
  const ticket = useRef<GoldenTicketHandle>(null);
  const pendingJoin = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(pendingJoin.current), []);

  function earnMore() {
    ticket.current?.playPressAnimation();
    clearTimeout(pendingJoin.current);
    pendingJoin.current = setTimeout(onJoin, JOIN_DELAY_MS);
  }

  return (
    <GlassCard
      style={styles.card}
      onLayout={({ nativeEvent }) => setTicketWidth(Math.round(nativeEvent.layout.width * TICKET_SHARE))}
    >
      <AppText size={11} style={styles.eyebrow}>
        {t('yourEntries')}
      </AppText>
      <GoldenTicket
        ref={ticket}
        entries={entries}
        userCode={profile?.referral_code}
        prizeName={prizeName}
        loading={isLoading}
        width={ticketWidth}
        onPress={onJoin}
      />
      <Pressable
        accessibilityRole="button"
        onPress={earnMore}
        style={({ pressed }) => [styles.pill, pressed && styles.pressed]}
      >
        <AppText size="sm" style={styles.pillText}>
          {t('earnMoreEntries')}
        </AppText>
        <ChevronRight size={16} color={greys.ink} />
      </Pressable>
      <TermsLine lead={t('byEnteringAgree')} link={t('termsAndConditions')} terms={termsAndConditions} />
    </GlassCard>
  );
}

const styles = StyleSheet.create({
  card: { alignItems: 'center', gap: 16, padding: 20 },
  eyebrow: { fontWeight: '700', letterSpacing: 1.4, textTransform: 'uppercase', color: greys.muted },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    maxWidth: '100%',
    paddingHorizontal: 18,
    paddingVertical: 12,
    borderRadius: 999,
    backgroundColor: greys.fill,
  },
  pressed: { opacity: 0.9 },
  pillText: { flexShrink: 1, fontWeight: '700', color: greys.ink },
});
