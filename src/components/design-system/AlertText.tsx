import { useEffect } from 'react';

import { announceAlert } from '@/lib/platform/keyboard-and-reader/announceAlert';

import { AppText, type AppTextProps } from './AppText';

/** What has come of an action, above all when it went wrong: heard as soon as it appears or changes. */
export function AlertText({ children, ...props }: AppTextProps & { children: string }) {
  useEffect(() => announceAlert(children), [children]);
  return (
    <AppText accessibilityRole="alert" {...props}>
      {children}
    </AppText>
  );
}
