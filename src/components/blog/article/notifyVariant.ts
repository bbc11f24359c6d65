interface Facts {
  isLoading: boolean;
  justOptedIn: boolean;
  isOptedIn: boolean;
  isUpcoming: boolean;
  hasReminder: boolean;
  placement: 'top' | 'bottom';
}

/** What the prompt offers; null when there is nothing left to offer. */
export function notifyVariant({
  isLoading,
  justOptedIn,
  isOptedIn,
  isUpcoming,
  hasReminder,
  placement,
}: Facts) {
  if (isLoading) return 'loading';
  if (justOptedIn) return 'opted';
  if (isOptedIn) return isUpcoming && placement === 'top' ? 'info' : null;
  return isUpcoming && !hasReminder ? 'remind' : 'upsell';
}
