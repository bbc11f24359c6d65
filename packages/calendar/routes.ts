export const getBlogCalendarBackPath = (date?: string): string =>
  date ? `/blog-calendar?${new URLSearchParams({ selected_date: date })}` : '/blog-calendar';

export const getFoodDealCalendarRoute = (dealHash: string, selectedDate?: string) =>
  ({
    pathname: '/deal/[asin]',
    params: {
      asin: '_',
      dealHash,
      platform: 'custom',
      singleItem: 'true',
      from: 'food_deal_calendar',
      backBehavior: 'history',
      backPath: getBlogCalendarBackPath(selectedDate),
    },
  }) as const;
