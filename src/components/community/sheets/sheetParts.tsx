import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTranslations } from 'use-intl';

import { AppText } from '@/components/design-system/AppText';
import { greys } from '@/components/design-system/greys';
import { IconAction } from '@/components/design-system/icon-action';
import { X } from '@/components/design-system/icons';
import { tints } from '@/components/design-system/tints';

import { COMMUNITY_CARD, COMMUNITY_INK } from '../palette';

/** For a sheet that is mounted for one opening. A request that ends later uses `isOpen` to decide where to report. */
export function useSheetOpening() {
  const [visible, setVisible] = useState(true);
  const isShown = useRef(true);
  useEffect(() => {
    isShown.current = visible;
    return () => {
      isShown.current = false;
    };
  }, [visible]);
  return { visible, close: () => setVisible(false), isOpen: () => isShown.current };
}

interface HeadingProps {
  title: string;
  subtitle?: string;
  onClose: () => void;
  closeTestID?: string;
}

export function SheetHeading({ title, subtitle, onClose, closeTestID }: HeadingProps) {
  const t = useTranslations('common');
  return (
    <View style={styles.heading}>
      <View style={styles.texts}>
        <AppText accessibilityRole="header" size="xl" style={styles.title}>
          {title}
        </AppText>
        {subtitle && (
          <AppText size="sm" style={styles.subtitle}>
            {subtitle}
          </AppText>
        )}
      </View>
      <IconAction accessibilityLabel={t('close')} testID={closeTestID} onPress={onClose}>
        <X size={18} color={COMMUNITY_INK} />
      </IconAction>
    </View>
  );
}

export const sheetStyles = StyleSheet.create({
  content: { gap: 14, paddingHorizontal: 16, paddingTop: 4 },
  sectionTitle: { fontWeight: '700', letterSpacing: 0.5, textTransform: 'uppercase', color: greys.body },
  field: {
    paddingHorizontal: 14,
    paddingVertical: 12,
    borderRadius: 16,
    borderWidth: 1,
    borderColor: greys.line,
    fontSize: 16,
    color: COMMUNITY_INK,
    backgroundColor: COMMUNITY_CARD,
  },
  error: { color: tints.red },
});

const styles = StyleSheet.create({
  heading: { flexDirection: 'row', alignItems: 'flex-start', gap: 12 },
  texts: { flex: 1, minHeight: 38, justifyContent: 'center', gap: 2 },
  title: { color: COMMUNITY_INK },
  subtitle: { lineHeight: 19, color: greys.body },
});
