import MoreGlyph from '@hugeicons/core-free-icons/MoreVerticalCircle01Icon';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { useTranslations } from 'use-intl';

import { AppPressable } from '@/components/design-system/AppPressable';
import { BLUR_BACKDROP_INK, BlurBackdrop } from '@/components/design-system/BlurBackdrop';
import { Glyph } from '@/components/design-system/Glyph';
import { useFeatureFlag } from '@/hooks/useFeatureFlag';
import { useSheetCode } from '@/hooks/useSheetCode';
import { FEATURE_FLAG_KEYS } from '@korvanta/constants';

import type { DealCardMenuSheetProps } from './menu/DealCardMenuSheet';
import { dealIdentity } from './press/dealPress';
import type { OverflowButtonProps } from './row/rowProps';

const loadMenu = () => import('./menu/DealCardMenuSheet');

/** "More options" of a card or row. Its menu mounts at the first press, and goes when the card gets another deal. */
export function ExploreCardOverflowButton({ deal, position }: OverflowButtonProps) {
  const t = useTranslations('components.deals.productCard.accessibility');
  const isOffered = useFeatureFlag(FEATURE_FLAG_KEYS.DEAL_NOT_INTERESTED) === true;
  const identity = dealIdentity(deal);
  const [menu, setMenu] = useState<{ identity: string; visible: boolean }>();
  if (menu && menu.identity !== identity) setMenu(undefined);
  if (!isOffered) return null;

  return (
    <>
      <AppPressable
        accessibilityRole="button"
        accessibilityLabel={t('moreOptions')}
        testID="deal-card-more-button"
        hitSlop={8}
        onPress={() => setMenu({ identity, visible: true })}
      >
        <BlurBackdrop style={styles.pad}>
          <Glyph shapes={MoreGlyph} size={18} color={BLUR_BACKDROP_INK} strokeWidth={2.25} />
        </BlurBackdrop>
      </AppPressable>
      {menu && (
        <Menu
          deal={deal}
          position={position}
          visible={menu.visible}
          onClose={() => setMenu({ identity, visible: false })}
        />
      )}
    </>
  );
}

function Menu(props: DealCardMenuSheetProps) {
  const code = useSheetCode(loadMenu, props);
  return code ? <code.DealCardMenuSheet {...props} /> : null;
}

const styles = StyleSheet.create({ pad: { padding: 3 } });
