import { Fragment } from 'react';
import { ScrollView, StyleSheet } from 'react-native';

import { AppText } from '@/components/design-system/AppText';
import { greys } from '@/components/design-system/greys';
import { ChevronRightIcon } from '@/components/design-system/icons';
import { TextLink } from '@/components/design-system/TextLink';

export interface Breadcrumb {
  label: string;
  /** Makes the crumb a link. */
  onPress?: () => void;
}

interface Props {
  breadcrumbs: readonly Breadcrumb[];
  testID?: string;
}

/** The way from the landing to this page. */
export function AislePageBreadcrumbs({ breadcrumbs, testID }: Props) {
  return (
    <ScrollView
      horizontal
      directionalLockEnabled
      showsHorizontalScrollIndicator={false}
      style={styles.strip}
      contentContainerStyle={styles.content}
      testID={testID}
    >
      {breadcrumbs.map(({ label, onPress }, index) => (
        <Fragment key={`${label}-${index}`}>
          {index > 0 && <ChevronRightIcon size={14} color={greys.muted} />}
          {onPress ? (
            <TextLink size="sm" numberOfLines={1} onPress={onPress} style={styles.crumb}>
              {label}
            </TextLink>
          ) : (
            <AppText size="sm" numberOfLines={1} style={[styles.crumb, styles.plain]}>
              {label}
            </AppText>
          )}
        </Fragment>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  strip: { flexGrow: 0 },
  content: { alignItems: 'center', gap: 4, paddingHorizontal: 16, paddingBottom: 4 },
  // The space above and below belongs to the crumb, so that a finger finds it.
  crumb: { paddingVertical: 8, fontWeight: '500' },
  // The usual grey of captions cannot be read on a dark category's colour.
  plain: { color: greys.label },
});
