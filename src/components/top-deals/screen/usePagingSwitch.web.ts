const ignore = () => {};

/**
 * A browser keeps a swipe with the scroller that it began in. Switching the pager off would only have it style and
 * paint all deals anew, twice for each swipe.
 */
export const usePagingSwitch = (): [boolean, (isEnabled: boolean) => void] => [true, ignore];
