import { StyleSheet } from 'react-native';
import { useTranslations } from 'use-intl';

import { sentences } from '@korvanta/utils/sentences';

import { AppText } from './AppText';
import { Box } from './Box';
import { GamifiedCTAButton, type GamifiedCTAButtonProps } from './GamifiedCTAButton';
import { greys } from './greys';
import { CheckCircle, Copy } from './icons';
import { VerificationIcon, type VerificationStatus } from './VerificationIcon';

export interface PromoCodeActionProps {
  code: string;
  verification?: {
    status: VerificationStatus;
    label: string;
    /** A note below the button. */
    detail?: string;
  };
  onPress?: GamifiedCTAButtonProps['onPress'];
  disabled?: boolean;
  /** Whether the code has just been copied; copying is the caller's. */
  copied?: boolean;
  testID?: string;
}

/** A deal's promo code, how its check stands, and a chip to copy it. A code under check or refused is blocked. */
export function PromoCodeAction({
  code,
  verification,
  onPress,
  disabled = false,
  copied = false,
  testID,
}: PromoCodeActionProps) {
  const t = useTranslations('components.deals.couponVerification');
  const blocked = disabled || verification?.status === 'verifying' || verification?.status === 'invalid';
  const copyLabel = t(copied ? 'copied' : 'copyCode');
  const CopyGlyph = copied ? CheckCircle : Copy;

  function spokenName() {
    if (!verification) return `${copyLabel}: ${code}`;
    if (verification.status === 'verifying') return `${verification.label}: ${code}`;
    return sentences(verification.label, `${copyLabel}: ${code}`);
  }

  return (
    <Box>
      <GamifiedCTAButton
        variant="orange"
        contentStyle={styles.content}
        accessibilityLabel={spokenName()}
        disabled={blocked}
        onPress={onPress}
        testID={testID}
      >
        <Box style={styles.codeBlock}>
          <Box style={styles.codeLine}>
            {verification && <VerificationIcon status={verification.status} />}
            <AppText size="lg" style={styles.code}>
              {code}
            </AppText>
          </Box>
          {verification && (
            <AppText size="xs" style={styles.status}>
              {verification.label}
            </AppText>
          )}
        </Box>
        <Box style={[styles.chip, blocked && styles.blockedChip]}>
          <Box style={styles.chipFace}>
            <Box>
              <CopyGlyph size={16} color="black" />
            </Box>
            <AppText size="sm" style={styles.chipLabel}>
              {copyLabel}
            </AppText>
          </Box>
        </Box>
      </GamifiedCTAButton>
      {!!verification?.detail && (
        <AppText size="xs" style={styles.detail}>
          {verification.detail}
        </AppText>
      )}
    </Box>
  );
}

const styles = StyleSheet.create({
  content: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 7,
    borderRadius: 9999,
    paddingHorizontal: 17.5,
    paddingVertical: 8.75,
  },
  codeBlock: { flexShrink: 1, alignItems: 'center', gap: 1.75 },
  codeLine: { maxWidth: '100%', flexDirection: 'row', alignItems: 'center', gap: 5.25 },
  code: {
    flexShrink: 1,
    minWidth: 0,
    lineHeight: 20,
    fontWeight: '700',
    letterSpacing: 0.25,
    textTransform: 'uppercase',
    color: '#ffffff',
  },
  status: {
    lineHeight: 13,
    fontWeight: '500',
    letterSpacing: 0.25,
    textTransform: 'uppercase',
    color: '#ffffff',
  },
  // On a narrow screen the chip's label wraps before the code has to.
  chip: {
    flexShrink: 100_000,
    minWidth: 118,
    paddingBottom: 3,
    borderRadius: 9999,
    backgroundColor: '#D4D4D4',
  },
  blockedChip: { opacity: 0.5 },
  chipFace: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 7,
    borderRadius: 9999,
    paddingHorizontal: 14,
    paddingVertical: 7,
    backgroundColor: '#ffffff',
  },
  chipLabel: { flexShrink: 1, fontWeight: '600', color: '#000000' },
  detail: { marginTop: 7, paddingHorizontal: 14, textAlign: 'center', color: greys.body },
});
