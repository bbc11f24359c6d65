import { StyleSheet } from 'react-native';

import { AppText } from '@/components/design-system/AppText';
import { greys } from '@/components/design-system/greys';

import { useBadgeTexts } from './badges/useBadgeTexts';

/** Lies over the picture of a deal whose shipping costs extra. */
export function PaidShippingLabel() {
  const t = useBadgeTexts();
  return (
    <AppText size="xs" numberOfLines={1} style={styles.label}>
      {t('requiresPaidShipping')}
    </AppText>
  );
}

const styles = StyleSheet.create({
  label: {
    alignSelf: 'flex-start',
    maxWidth: '100%',
    paddingHorizontal: 6,
    paddingVertical: 2,
    borderRadius: 6,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: greys.line,
    backgroundColor: 'rgba(255, 255, 255, 0.92)',
    fontWeight: '500',
    color: greys.label,
  },
});
