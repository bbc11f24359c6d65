import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTranslations } from 'use-intl';

import { AppPressable } from '@/components/design-system/AppPressable';
import { AppText } from '@/components/design-system/AppText';
import { greys } from '@/components/design-system/greys';
import { Colors } from '@/components/design-system/layout/Colors';
import { linkKeyProps } from '@/components/design-system/linkKeyProps';
import { useLiveNews } from '@/components/design-system/useLiveNews';
import type { SearchCorrection } from '@korvanta/api';

interface Props {
  correction: SearchCorrection & { query: string };
  onSearchInstead: (typed: string) => void;
  onAcceptSuggestion: (corrected: string) => void;
}

/** Says that the catalog took the query for a misspelling, and offers the other spelling. */
export function SearchCorrectionBanner({ correction, onSearchInstead, onAcceptSuggestion }: Props) {
  const t = useTranslations('components.deals.searchCorrection');
  const { query, correctedQuery, mode } = correction;
  useLiveNews(`${t(mode === 'auto' ? 'showingResultsFor' : 'didYouMean')} ${correctedQuery}`);
  return (
    <View accessibilityLiveRegion="polite" style={styles.banner}>
      {mode === 'auto' ? (
        <>
          <AppText style={styles.main}>
            {t('showingResultsFor')} <AppText style={styles.corrected}>{correctedQuery}</AppText>
          </AppText>
          <Offer onPress={() => onSearchInstead(query)}>
            <AppText size="sm" style={styles.secondary}>
              {t('searchInsteadFor')}{' '}
              <AppText size="sm" style={styles.link}>
                {query}
              </AppText>
            </AppText>
          </Offer>
        </>
      ) : (
        <Offer onPress={() => onAcceptSuggestion(correctedQuery)}>
          <AppText style={styles.main}>
            {t('didYouMean')} <AppText style={styles.link}>{correctedQuery}</AppText>?
          </AppText>
        </Offer>
      )}
    </View>
  );
}

function Offer({ onPress, children }: PropsWithChildren<{ onPress: () => void }>) {
  return (
    <AppPressable
      {...(linkKeyProps(onPress) as object)}
      accessibilityRole="link"
      hitSlop={8}
      onPress={onPress}
    >
      {children}
    </AppPressable>
  );
}

const styles = StyleSheet.create({
  banner: { alignItems: 'flex-start', gap: 4, paddingHorizontal: 14, paddingVertical: 8 },
  main: { color: greys.ink },
  corrected: { fontWeight: '700' },
  secondary: { color: greys.muted },
  link: { fontWeight: '600', color: Colors.light.tint, textDecorationLine: 'underline' },
});
