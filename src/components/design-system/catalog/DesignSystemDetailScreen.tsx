import { type ReactNode, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useTranslations } from 'use-intl';

import { accessibilityStateProps } from '../accessibilityStateProps';
import { AppText } from '../AppText';
import { TextLink } from '../TextLink';
import type { DesignSystemCatalogEntry } from './designSystemCatalog';
import { getDesignSystemUsageKeys } from './designSystemUsage';
import { greys } from '../greys';

/** The places of the app that use a component, folded away until asked for, above its live example. */
export function DesignSystemDetailScreen({
  entry,
  example,
}: {
  entry: DesignSystemCatalogEntry;
  example: ReactNode;
}) {
  const t = useTranslations('native.designSystem');
  const [expanded, setExpanded] = useState(false);

  return (
    <LiveExampleScreen slug={entry.slug} example={example}>
      <TextLink
        size="sm"
        {...accessibilityStateProps('link', { expanded })}
        onPress={() => setExpanded(!expanded)}
        style={styles.usagesLink}
        testID="design-system-view-usages"
      >
        {t('catalog.viewUsages')}
      </TextLink>
      {expanded && (
        <View style={styles.usages} testID="design-system-usage-list">
          {getDesignSystemUsageKeys(entry.slug)?.map((key) => (
            <AppText key={key} size="sm" style={styles.usage}>
              {`• ${t(key)}`}
            </AppText>
          ))}
        </View>
      )}
    </LiveExampleScreen>
  );
}

/** A component at full size, ready to be tried; `children` stand above it. */
export function LiveExampleScreen({
  slug,
  example,
  children,
}: {
  slug: string;
  example: ReactNode;
  children?: ReactNode;
}) {
  return (
    <ScrollView
      showsVerticalScrollIndicator={false}
      style={styles.screen}
      contentContainerStyle={styles.content}
      testID={`design-system-detail-${slug}`}
    >
      {children}
      <View testID="design-system-example">{example}</View>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: greys.page },
  content: { paddingHorizontal: 16, paddingTop: 8, paddingBottom: 56 },
  usagesLink: { alignSelf: 'flex-end', marginTop: -8, marginBottom: -1, paddingVertical: 13 },
  usages: { gap: 8, marginBottom: 18 },
  usage: { color: greys.body },
});
