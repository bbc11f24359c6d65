import { StyleSheet } from 'react-native';

import { greys } from '@/components/design-system/greys';

import { WHITE } from '../palette';

/** What the page and its skeleton have in common. */
export const articleStyles = StyleSheet.create({
  column: { width: '100%', maxWidth: 760, alignSelf: 'center' },
  cover: { height: 280, backgroundColor: greys.line },
  banner: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    minHeight: 58,
    marginTop: -44,
    paddingHorizontal: 16,
    paddingTop: 6,
    paddingBottom: 20,
    borderTopLeftRadius: 24,
    borderTopRightRadius: 24,
    overflow: 'hidden',
  },
  titleCard: { gap: 10, marginTop: -28, padding: 20, borderRadius: 24, backgroundColor: WHITE },
  underBanner: { marginTop: -14 },
  byline: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
    marginTop: 6,
  },
  author: { flexDirection: 'row', flexShrink: 1, alignItems: 'center', gap: 10 },
  bodyCard: { marginTop: 4, padding: 20, borderRadius: 24, backgroundColor: WHITE },
});
