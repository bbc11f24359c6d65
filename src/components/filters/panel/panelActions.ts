import type { FilterState, SpecialOffers } from '@korvanta/utils/deals/filterState';

interface PanelLinks {
  getValues: () => FilterState;
  setValues: (change: Partial<FilterState>) => void;
  reportChange: (filterType: string, value: unknown, previous: unknown) => void;
  reportSort: (previous: string, chosen: string) => void;
}

/** An offer that the list leaves unset counts as off, except subscriptions. */
export const isOfferOn = (offers: SpecialOffers, flag: string): boolean =>
  offers[flag] ?? flag === 'hasSubscribeAndSave';

/** What the panel's controls do: each reports its change and writes it to the screen's filters. */
export function createPanelActions({ getValues, setValues, reportChange, reportSort }: PanelLinks) {
  const setter =
    <Field extends keyof FilterState>(filterType: string, field: Field) =>
    (value: FilterState[Field]) => {
      reportChange(filterType, value, getValues()[field]);
      setValues({ [field]: value });
    };

  return {
    setSubcategories: setter('subcategory', 'activeSubcategories'),
    setStore: setter('store', 'store'),
    setCondition: setter('condition', 'condition'),
    setDiscount: setter('discount_percentage', 'percentageOff'),
    setAmazonChoice: setter('amazon_choice', 'isAmazonChoice'),
    setLowestPrice: setter('lowest_price_3_months', 'lowestPrice3Months'),
    setBrand: setter('brand_name', 'brandName'),
    setEndDate: setter('expired_at', 'expiredAt'),
    setSizes: (preferredSizes: string[]) => setValues({ preferredSizes }),
    setSort(sortBy: string) {
      reportSort(getValues().sortBy, sortBy);
      setValues({ sortBy });
    },
    setPriceRange(min: number, max: number) {
      reportChange('price_range', { min, max }, getValues().priceRange);
      setValues({ priceRange: [min, max] });
    },
    toggleCategory(category: string) {
      const { categories } = getValues();
      const wasChosen = categories.includes(category);
      reportChange('category', category, wasChosen ? 'removed' : 'added');
      setValues({
        categories: wasChosen ? categories.filter((other) => other !== category) : [...categories, category],
      });
    },
    toggleOffer(flag: string) {
      const { specialOffers } = getValues();
      const wasOn = specialOffers[flag] ?? true;
      reportChange('special_offer', flag, wasOn ? 'disabled' : 'enabled');
      setValues({ specialOffers: { ...specialOffers, [flag]: !wasOn } });
    },
  };
}

export type PanelActions = ReturnType<typeof createPanelActions>;
