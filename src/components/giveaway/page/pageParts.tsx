import { useState } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';

import { AppText } from '@/components/design-system/AppText';
import { greys } from '@/components/design-system/greys';
import { Clock } from '@/components/design-system/icons';
import { TextLink } from '@/components/design-system/TextLink';

import { GiveawayTermsBottomSheet } from '../GiveawayTermsBottomSheet';

export function GlassCard({ style, ...props }: ViewProps) {
  return <View {...props} style={[styles.card, style]} />;
}

/** A sentence that ends in the link to the terms; nothing where there are none. */
export function TermsLine({ lead, link, terms }: { lead: string; link: string; terms?: string | null }) {
  const [isOpen, setIsOpen] = useState(false);
  if (!terms) return null;
  return (
    <>
      <AppText size="xs" style={styles.terms}>
        {lead}{' '}
        <TextLink size="xs" onPress={() => setIsOpen(true)} style={styles.link}>
          {link}
        </TextLink>
      </AppText>
      <GiveawayTermsBottomSheet visible={isOpen} onClose={() => setIsOpen(false)} content={terms} />
    </>
  );
}

/** Stands where the button to enter was. */
export function EndedNotice({ text }: { text: string }) {
  return (
    <View role="status" style={styles.ended}>
      <Clock size={18} color={greys.muted} />
      <AppText size="base" style={styles.endedText}>
        {text}
      </AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: greys.line,
    borderRadius: 28,
    backgroundColor: '#FFFFFF',
    boxShadow: '0px 4px 14px rgba(17,24,39,0.07)',
  },
  terms: { textAlign: 'center', color: greys.muted },
  link: { fontWeight: '700', textDecorationLine: 'underline', color: greys.ink },
  ended: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    padding: 16,
    borderRadius: 999,
    backgroundColor: greys.fill,
  },
  endedText: { flexShrink: 1, fontWeight: '700', color: greys.body },
});
