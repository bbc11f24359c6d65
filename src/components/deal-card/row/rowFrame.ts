import { StyleSheet } from 'react-native';

import { greys } from '@/components/design-system/greys';

export const ROW_PADDING = 12.25;

/** What a row and its placeholder have in common. */
export const rowFrame = StyleSheet.create({
  row: {
    width: '100%',
    maxWidth: 920,
    alignSelf: 'center',
    backgroundColor: '#FFFFFF',
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: greys.line,
    // A list rounds the places of its rows: without this, the next one would cover the line now and then.
    marginBottom: 0.5,
  },
  padded: { padding: ROW_PADDING },
  phone: { flexDirection: 'row', gap: 12.25 },
  tablet: { flexDirection: 'row', gap: 17.5 },
  texts: { flex: 1, minWidth: 0, justifyContent: 'center' },
});
