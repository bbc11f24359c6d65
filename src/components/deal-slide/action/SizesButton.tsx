import { useRef, useState } from 'react';
import { StyleSheet, useWindowDimensions, type View } from 'react-native';
import { useTranslations } from 'use-intl';

import { AppModal } from '@/components/design-system/AppModal';
import { AppPressable } from '@/components/design-system/AppPressable';
import { AppText } from '@/components/design-system/AppText';
import { greys } from '@/components/design-system/greys';
import { Icon } from '@/components/design-system/iconRegistry';
import { ChevronDown, ChevronUpIcon } from '@/components/design-system/icons';
import { ScrimPressArea } from '@/components/design-system/popup/ScrimPressArea';
import { ORANGE_CTA_LIP } from '@/components/design-system/raisedButtonTokens';
import type { ProductDeal } from '@korvanta/utils/deals/productDeal';
import type { SizeOption } from '@korvanta/utils/deals/variantOptions';

import type { PopoverAnchor } from './popoverPlacement';
import { CHOSEN, SizeOptionList, SizePopover } from './SizePopover';

interface SizesButtonProps {
  deal: ProductDeal;
  options: readonly SizeOption[];
  /** Called only if another size than the one shown is chosen. */
  onSelect: (deal: ProductDeal) => void;
}

export function SizesButton({ deal, options, onSelect }: SizesButtonProps) {
  const t = useTranslations('components.deals.productAttributes');
  const window = useWindowDimensions();
  const button = useRef<View>(null);
  const [anchor, setAnchor] = useState<PopoverAnchor>();
  // The menu belongs to its deal, and to the place of the button in a window of this size. Not by a key: the button
  // has to outlast the choice of a size, to get the focus back.
  const setting = `${deal.asin} ${window.width} ${window.height}`;
  const [shownSetting, setShownSetting] = useState(setting);
  if (shownSetting !== setting) {
    setShownSetting(setting);
    setAnchor(undefined);
  }
  const color = anchor ? ORANGE_CTA_LIP : greys.ink;
  const Chevron = anchor ? ChevronUpIcon : ChevronDown;
  const close = () => setAnchor(undefined);

  function choose(chosen: ProductDeal) {
    close();
    if (chosen.asin !== deal.asin) onSelect(chosen);
  }

  return (
    <>
      <AppPressable
        ref={button}
        accessibilityRole="button"
        accessibilityLabel={t('sizesButton')}
        accessibilityState={{ expanded: Boolean(anchor) }}
        onPress={() =>
          button.current?.measureInWindow((x, y, width, height) => setAnchor({ x, y, width, height }))
        }
        style={[styles.button, anchor && CHOSEN]}
        testID="sizes-button"
      >
        <Icon name="Ruler" size={16} color={color} />
        <AppText size="sm" style={[styles.label, { color }]}>
          {t('sizesButton')}
        </AppText>
        <Chevron size={16} color={color} />
      </AppPressable>
      {anchor && (
        <AppModal visible animationType="fade" accessibilityLabel={t('selectSize')} onRequestClose={close}>
          <ScrimPressArea onPress={close} />
          <SizePopover anchor={anchor} windowWidth={window.width} windowHeight={window.height}>
            <SizeOptionList deal={deal} options={options} onSelect={choose} />
          </SizePopover>
        </AppModal>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    minHeight: 40,
    marginLeft: 'auto',
    paddingHorizontal: 12,
    borderWidth: 1,
    borderRadius: 20,
    borderColor: greys.outline,
  },
  label: { fontWeight: '600' },
});
