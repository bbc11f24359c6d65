import { StyleSheet } from 'react-native';

import { greys } from '@/components/design-system/greys';

/** The overview and its skeleton are laid out alike. */
export const overviewLayout = StyleSheet.create({
  content: {
    width: '100%',
    maxWidth: 560,
    alignSelf: 'center',
    gap: 20,
    paddingHorizontal: 24,
    paddingTop: 12,
  },
  group: { gap: 12 },
  belowRule: { paddingTop: 14, borderTopWidth: 1, borderTopColor: greys.fill },
  heading: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
    minHeight: 44,
  },
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 8 },
  store: { width: 60, alignItems: 'center', alignSelf: 'flex-start', gap: 6 },
});
