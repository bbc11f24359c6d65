import { BottomSheetView } from '@gorhom/bottom-sheet';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useTranslations } from 'use-intl';

import { Clock, FlameIcon, Trophy } from '@/components/design-system/icons';
import { RadioCard } from '@/components/design-system/radio-card';
import { AppBottomSheet } from '@/components/design-system/sheet/AppBottomSheet';
import { COMMUNITY_SORTS, type CommunitySort } from '@/lib/community/scope';

import { SheetHeading, sheetStyles } from '../sheets/sheetParts';

const ICONS = { hot: FlameIcon, recent: Clock, top: Trophy };

interface Props {
  visible: boolean;
  sort: CommunitySort;
  onSelectSort: (sort: CommunitySort) => void;
  onClose: () => void;
}

export function CommunitySortSheet({ visible, sort, onSelectSort, onClose }: Props) {
  const t = useTranslations('components.pages.community.sort');
  const insets = useSafeAreaInsets();
  return (
    <AppBottomSheet visible={visible} onClose={onClose}>
      <BottomSheetView style={[sheetStyles.content, { paddingBottom: insets.bottom + 16 }]}>
        <SheetHeading title={t('title')} onClose={onClose} />
        <View accessibilityRole="radiogroup" accessibilityLabel={t('label')} style={styles.choices}>
          {COMMUNITY_SORTS.map((choice) => (
            <RadioCard
              key={choice}
              layout="row"
              testID={`community-sort-${choice}`}
              label={t(choice)}
              description={t(`${choice}Description`)}
              icon={ICONS[choice]}
              selected={choice === sort}
              onPress={() => {
                onSelectSort(choice);
                onClose();
              }}
            />
          ))}
        </View>
      </BottomSheetView>
    </AppBottomSheet>
  );
}

const styles = StyleSheet.create({ choices: { gap: 10 } });
