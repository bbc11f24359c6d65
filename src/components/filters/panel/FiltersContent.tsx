import { type HostInstance, StyleSheet, View } from 'react-native';
import { useTranslations } from 'use-intl';

import { useSizeFilterEnabled } from '@/hooks/useFilters';
import type { FilterLocks } from '@korvanta/filter-locks';
import type { FilterState } from '@korvanta/utils/deals/filterState';
import { isStoreFilter } from '@korvanta/utils/deals/storeFilters';

import { BrandsFilter } from '../brands/BrandsFilter';
import { ConditionFilterOptions } from '../ConditionFilterOptions';
import { Section } from '../parts/Section';
import { SizeFilterOptions } from '../SizeFilterOptions';
import { DiscountSlider } from '../sliders/DiscountSlider';
import { PriceRange } from '../sliders/PriceRange';
import { SortingOptions } from '../SortingOptions';
import { StoreFilterOptions } from '../StoreFilterOptions';
import { SubcategoryChoices } from '../SubcategoryChoices';
import { Categories } from './Categories';
import { Chips, ExpiryDateFilter, LowestPriceFilter, ProductBadgeFilter, SpecialOffers } from './chips';
import type { PanelActions } from './panelActions';

export interface FiltersPanelOptions {
  /** The store that the screen is about: shown, but not to be changed. */
  lockedStore?: string;
  /** For a screen without a sort sheet of its own. */
  includeSorting?: boolean;
  /** Offered in place of those in the screen's filters. */
  subcategories?: readonly string[];
}

interface FiltersContentProps extends FiltersPanelOptions {
  values: FilterState;
  actions: PanelActions;
  locks?: FilterLocks;
  /** The field that has the focus, or none: the panel keeps it above the keyboard. */
  onInputFocus: (input: HostInstance | null) => void;
}

/** The sections from top to bottom. Each is given its own value alone, so a touch draws no other anew. */
export function FiltersContent({
  values,
  actions,
  locks,
  lockedStore,
  includeSorting,
  subcategories,
  onInputFocus,
}: FiltersContentProps) {
  const t = useTranslations('components.filters');
  const hasSizes = useSizeFilterEnabled();
  const offered = subcategories ?? values.subcategories;
  const [minPrice, maxPrice] = values.priceRange;

  return (
    <View style={styles.sections}>
      {includeSorting && (
        <Section title={t('sortBottomSheet.title')}>
          <SortingOptions selectedOption={values.sortBy} onOptionSelect={actions.setSort} />
        </Section>
      )}
      {offered.length > 0 && (
        <Section title={t('sectionHeaders.subcategories')}>
          <SubcategoryChoices
            surface="transparent"
            layout="wrap"
            subcategories={offered}
            activeSubcategories={values.activeSubcategories}
            onSubcategoryChange={actions.setSubcategories}
          />
        </Section>
      )}
      <Section title={t('storeFilter.title')}>
        <StoreFilterOptions
          selectedOption={isStoreFilter(lockedStore) ? lockedStore : values.store}
          disabled={!!lockedStore}
          onOptionSelect={actions.setStore}
        />
      </Section>
      {hasSizes && (
        <SizeFilterOptions
          value={values.preferredSizes}
          onChange={actions.setSizes}
          onInputFocus={onInputFocus}
        />
      )}
      <Section title={t('conditionFilter.title')}>
        <ConditionFilterOptions selectedOption={values.condition} onOptionSelect={actions.setCondition} />
      </Section>
      <View style={styles.sliders}>
        <PriceRange
          minPrice={minPrice}
          maxPrice={maxPrice}
          disabled={locks?.maxPrice}
          onPriceRangeChange={actions.setPriceRange}
        />
        <DiscountSlider discount={values.percentageOff} onDiscountChange={actions.setDiscount} />
      </View>
      <SpecialOffers
        offers={values.specialOffers}
        disabled={locks?.specialOffers}
        onOfferToggle={actions.toggleOffer}
      />
      <Section title={t('sectionHeaders.productQuality')}>
        <Chips>
          <ProductBadgeFilter isOn={values.isAmazonChoice} onChange={actions.setAmazonChoice} />
          <LowestPriceFilter isOn={values.lowestPrice3Months} onChange={actions.setLowestPrice} />
        </Chips>
      </Section>
      <Categories
        selectedCategories={values.categories}
        disabled={locks?.categories}
        onCategoryToggle={actions.toggleCategory}
      />
      <BrandsFilter
        values={values}
        selectedBrand={values.brandName}
        disabled={locks?.brandName}
        onBrandChange={actions.setBrand}
        onInputFocus={onInputFocus}
      />
      <Section title={t('sectionHeaders.endDate')}>
        <ExpiryDateFilter
          expiredAt={values.expiredAt}
          disabled={locks?.expiredAt}
          onExpiredAtChange={actions.setEndDate}
        />
      </Section>
    </View>
  );
}

const styles = StyleSheet.create({ sections: { gap: 32, paddingTop: 8 }, sliders: { gap: 14 } });
