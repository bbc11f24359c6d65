import { useRef, useState } from 'react';
import { ActivityIndicator, StyleSheet } from 'react-native';
import { useTranslations } from 'use-intl';

import { LOG_CONTEXTS, logger } from '@/lib/logger';

import { AppText } from './AppText';
import { GamifiedCTAButton } from './GamifiedCTAButton';
import { ExternalLinkIcon } from './icons';

export interface RetailerActionProps {
  retailerName: string;
  /** The hand-off. Until it has finished the button is busy and takes no press. */
  onPress: () => unknown;
  /** Says so in the label; the button still works. */
  expired?: boolean;
  loading?: boolean;
  disabled?: boolean;
  /** Replaces "View on …". */
  label?: string;
  /** The deal's key, where a list reuses the button: it is busy only for the deal that it was pressed for. */
  subject?: string;
  testID?: string;
}

/** The raised orange button that goes on from a deal to its retailer. */
export function RetailerAction({
  retailerName,
  onPress,
  expired = false,
  loading = false,
  disabled = false,
  label,
  subject = '',
  testID,
}: RetailerActionProps) {
  const t = useTranslations('components.deals.productDetailContent');
  // A second tap can come before the busy state is drawn.
  const running = useRef(new Set<string>());
  const [handingOff, setHandingOff] = useState<readonly string[]>([]);
  const busy = loading || handingOff.includes(subject);

  async function handOff() {
    if (running.current.has(subject)) return;
    running.current.add(subject);
    setHandingOff([...running.current]);
    try {
      await onPress();
    } catch {
      logger.warn({ context: LOG_CONTEXTS.UI }, 'Retailer action failed');
    }
    running.current.delete(subject);
    setHandingOff([...running.current]);
  }

  const idleText = label ?? t('viewOnRetailer', { retailerName });
  const text = busy ? t('loading') : expired ? `${idleText} (${t('dealExpired')})` : idleText;

  return (
    <GamifiedCTAButton
      variant="orange"
      disabled={disabled}
      loading={busy}
      onPress={handOff}
      accessibilityLabel={text}
      testID={testID}
    >
      {busy && <ActivityIndicator size="small" color="#FFFFFF" />}
      <AppText style={styles.text}>{text}</AppText>
      {!busy && <ExternalLinkIcon size={18} color="#FFFFFF" strokeWidth={2.25} />}
    </GamifiedCTAButton>
  );
}

const styles = StyleSheet.create({
  text: { flexShrink: 1, color: '#FFFFFF', fontWeight: '700', textAlign: 'center' },
});
