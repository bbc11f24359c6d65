import { BottomSheetScrollView } from '@gorhom/bottom-sheet';
import { StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useTranslations } from 'use-intl';

import { usePostThisDeal } from '@/components/community/usePostDealToCommunity';
import {
  ACTION_MENU_DESTRUCTIVE_COLOR,
  ACTION_MENU_ICON_COLOR,
  ACTION_MENU_ICON_SIZE,
  ActionMenuSheet,
} from '@/components/design-system/action-menu-sheet';
import { AppText } from '@/components/design-system/AppText';
import { greys } from '@/components/design-system/greys';
import { Flag, Grid, Info, Users } from '@/components/design-system/icons';
import { AppBottomSheet } from '@/components/design-system/sheet/AppBottomSheet';
import { getDealInstructionText } from '@korvanta/utils/deals/dealInstructions';

import { ShareIcon } from './SlidePicture';
import type { DealSlideProps } from '../dealSlideProps';

export type SlideSheet = 'menu' | 'title';

interface SlideSheetsProps {
  slide: DealSlideProps;
  open: SlideSheet | null;
  title: string;
  onClose: () => void;
  onShare: () => void;
  onInstructions: () => void;
}

const SNAP_POINTS = ['42%'];

/** The slide's menu, and its title in full. */
export function SlideSheets({ slide, open, title, onClose, onShare, onInstructions }: SlideSheetsProps) {
  const t = useTranslations('components.deals.productDetailContent.actions');
  const funnel = useTranslations('components.deals.dealFunnel');
  const insets = useSafeAreaInsets();
  const postToCommunity = usePostThisDeal(slide.deal);

  const entries = [
    ['related', Grid, slide.browseRelatedLabel ?? funnel('moreLikeThis'), slide.onBrowseRelated],
    [
      'instructions',
      Info,
      t('viewInstructions'),
      getDealInstructionText(slide.deal) ? onInstructions : undefined,
    ],
    ['share', ShareIcon, t('shareDeal'), onShare],
    ['post', Users, t('postToCommunity'), postToCommunity],
    ['report', Flag, t('reportDeal'), slide.onReport],
  ] as const;
  const actions = entries.flatMap(([key, Icon, label, onPress]) => {
    const destructive = key === 'report';
    const color = destructive ? ACTION_MENU_DESTRUCTIVE_COLOR : ACTION_MENU_ICON_COLOR;
    const icon = <Icon size={ACTION_MENU_ICON_SIZE} color={color} />;
    return onPress ? [{ key, label, onPress, destructive, icon }] : [];
  });

  return (
    <>
      <ActionMenuSheet
        visible={open === 'menu'}
        actions={actions}
        cancelLabel={t('cancel')}
        onClose={onClose}
        testID="deal-slide-menu"
      />
      <AppBottomSheet
        visible={open === 'title'}
        snapPoints={SNAP_POINTS}
        accessibilityLabel={title}
        onClose={onClose}
      >
        <BottomSheetScrollView
          contentContainerStyle={[styles.sheet, { paddingBottom: Math.max(insets.bottom, 12) }]}
        >
          <AppText selectable size="sm" style={styles.title}>
            {title}
          </AppText>
        </BottomSheetScrollView>
      </AppBottomSheet>
    </>
  );
}

const styles = StyleSheet.create({
  sheet: { paddingHorizontal: 24, paddingTop: 8 },
  title: { lineHeight: 21, fontWeight: '500', color: greys.ink },
});
