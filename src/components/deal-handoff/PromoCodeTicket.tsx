import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { useTranslations } from 'use-intl';

import { AppPressable } from '@/components/design-system/AppPressable';
import { AppText } from '@/components/design-system/AppText';
import { greys } from '@/components/design-system/greys';
import { ChevronRight, Info } from '@/components/design-system/icons';
import { LinearGradient } from '@/components/design-system/LinearGradient';
import { GAMIFIED_CTA_LIP } from '@/components/design-system/raisedButtonTokens';
import { useRaisedFace } from '@/components/design-system/useRaisedFace';
import { triggerRigidImpact } from '@/lib/platform/haptics';
import { clamp } from '@korvanta/utils/clamp';

interface PromoCodeTicketProps {
  code: string;
  guideLabel: string;
  onPress: () => void;
}

/** Generous for capitals and digits of the bold face. Browsers cannot shrink a text to fit by themselves. */
const LETTER_WIDTH = 0.72;
const SMALLEST_SCALE = 0.55;

function codeType(code: string, room: number) {
  const [size, spacing] = code.length <= 8 ? [33, 5] : [27, 3.6];
  const fit = room / (code.length * (size * LETTER_WIDTH + spacing));
  const scale = room > 0 ? clamp(fit, SMALLEST_SCALE, 1) : 1;
  return { fontSize: size * scale, letterSpacing: spacing * scale };
}

/** Room for the ring of the keyboard's focus, which the ticket would cover otherwise. */
const RING_ROOM = 4;

/** The code on a ticket, which leads to the steps for using it. */
export function PromoCodeTicket({ code, guideLabel, onPress }: PromoCodeTicketProps) {
  const t = useTranslations('components.deals.promoCodeSheet');
  const face = useRaisedFace({});
  const [room, setRoom] = useState(0);
  const type = codeType(code, room);

  return (
    <AppPressable
      accessibilityRole="button"
      accessibilityLabel={guideLabel}
      accessibilityHint={code}
      hitSlop={RING_ROOM}
      onPress={onPress}
      onPressIn={() => {
        triggerRigidImpact();
        face.sink();
      }}
      onPressOut={face.rise}
      style={styles.ticket}
      testID="promo-code-ticket"
    >
      <View style={styles.lip} />
      <Animated.View style={[styles.face, face.style]}>
        <LinearGradient colors={GREENS} start={{ x: 0, y: 0 }} end={{ x: 1, y: 1 }} style={styles.panel}>
          <LinearGradient colors={GLOSS} style={styles.gloss} />
          <AppText size={11} style={styles.eyebrow}>
            {t('ticket.eyebrow')}
          </AppText>
          <View
            accessibilityLabel={code}
            onLayout={({ nativeEvent }) => setRoom(nativeEvent.layout.width)}
            style={styles.slot}
            testID="promo-code-ticket-code"
          >
            {[styles.shade, styles.light, styles.front].map((layer, index) => (
              <AppText
                key={index}
                aria-hidden={layer !== styles.front}
                numberOfLines={1}
                style={[styles.code, type, layer]}
              >
                {code}
              </AppText>
            ))}
          </View>
          <View style={[styles.notch, styles.leftNotch]} />
          <View style={[styles.notch, styles.rightNotch]} />
        </LinearGradient>
        <View style={styles.guide} testID="promo-code-ticket-guide">
          <Info size={18} color={DEEP_GREEN} />
          <AppText size="sm" style={styles.guideLabel}>
            {guideLabel}
          </AppText>
          <ChevronRight size={18} color={greys.muted} />
        </View>
      </Animated.View>
    </AppPressable>
  );
}

const DEEP_GREEN = '#065F46';
const GREENS = ['#10A36F', '#047857'];
const GLOSS = ['rgba(255,255,255,0.22)', 'rgba(255,255,255,0)'];

const styles = StyleSheet.create({
  ticket: { alignSelf: 'stretch', paddingBottom: GAMIFIED_CTA_LIP },
  lip: { ...StyleSheet.absoluteFill, top: GAMIFIED_CTA_LIP, borderRadius: 20, backgroundColor: '#A7D9C3' },
  face: { borderRadius: 20, overflow: 'hidden', backgroundColor: '#ECFDF5' },
  panel: { height: 104, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 22, gap: 4 },
  gloss: { ...StyleSheet.absoluteFill, bottom: 52 },
  eyebrow: { fontWeight: '700', letterSpacing: 1.6, textTransform: 'uppercase', color: '#FFFFFF' },
  slot: { alignSelf: 'stretch', height: 44 },
  code: { position: 'absolute', left: 0, right: 0, lineHeight: 44, fontWeight: '700', textAlign: 'center' },
  shade: { top: 1.5, color: 'rgba(2,44,34,0.55)' },
  light: { top: -1.25, color: 'rgba(255,255,255,0.3)' },
  front: { top: 0, color: '#FFFFFF' },
  notch: {
    position: 'absolute',
    top: 43,
    width: 18,
    height: 18,
    borderRadius: 9,
    backgroundColor: '#FFFFFF',
  },
  leftNotch: { left: -9 },
  rightNotch: { right: -9 },
  guide: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 48, paddingHorizontal: 16 },
  guideLabel: { flex: 1, fontWeight: '600', color: DEEP_GREEN },
});
