import type { TabsProps } from 'expo-router/ui';

type BackBehavior = NonNullable<TabsProps['options']>['backBehavior'];

/** Where Back leads from a tab: on a phone to the first one, in a browser to the one that was open before. */
export const TAB_BACK_BEHAVIOR: BackBehavior = 'firstRoute';
