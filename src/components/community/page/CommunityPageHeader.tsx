import MoreHorizontalGlyph from '@hugeicons/core-free-icons/MoreHorizontalIcon';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import { AppText } from '@/components/design-system/AppText';
import { Glyph } from '@/components/design-system/Glyph';
import { IconAction } from '@/components/design-system/icon-action';
import { ChevronLeftIcon } from '@/components/design-system/icons';

import { COMMUNITY_INK } from '../palette';

interface Props {
  title: string;
  onBack: () => void;
  backLabel: string;
  menu?: { onPress: () => void; accessibilityLabel: string };
}

const BUTTON = { size: 40, hitSlop: 8 };

export const CommunityPageHeader = memo(function CommunityPageHeader({
  title,
  onBack,
  backLabel,
  menu,
}: Props) {
  return (
    <View style={styles.row}>
      <IconAction {...BUTTON} accessibilityLabel={backLabel} testID="community-header-back" onPress={onBack}>
        <ChevronLeftIcon size={22} color={COMMUNITY_INK} />
      </IconAction>
      <AppText accessibilityRole="header" size={17} numberOfLines={1} style={styles.title}>
        {title}
      </AppText>
      {menu ? (
        <IconAction {...BUTTON} {...menu} testID="community-header-menu">
          <Glyph shapes={MoreHorizontalGlyph} size={20} color={COMMUNITY_INK} strokeWidth={3} />
        </IconAction>
      ) : (
        <View style={{ width: BUTTON.size }} />
      )}
    </View>
  );
});

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 16,
    paddingTop: 4,
    paddingBottom: 8,
  },
  title: { flex: 1, lineHeight: 22, fontWeight: '700', textAlign: 'center', color: COMMUNITY_INK },
});
