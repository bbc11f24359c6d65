import { StyleSheet } from 'react-native';

import { greys } from '@/components/design-system/greys';
import { Colors } from '@/components/design-system/layout/Colors';

export const searchRowStyles = StyleSheet.create({
  row: { minHeight: 48, flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 8 },
  horizontalPadding: { paddingHorizontal: 16 },
  divider: { borderBottomWidth: 1, borderBottomColor: greys.fill },
  flex: { flex: 1 },
  pressed: { opacity: 0.7 },
  match: { fontWeight: '700', color: Colors.light.tint },
  text: { color: greys.label },
  recent: { flexDirection: 'row', alignItems: 'center', backgroundColor: '#F5F9FF' },
  remove: { marginRight: 10, padding: 6 },
  rank: {
    width: 24,
    textAlign: 'center',
    fontWeight: '600',
    fontVariant: ['tabular-nums'],
    color: greys.muted,
  },
  emphasizedRank: { fontWeight: '700', color: Colors.light.tint },
  term: { fontWeight: '500', color: greys.ink },
  emphasizedTerm: { fontWeight: '600', color: '#000' },
  icon: { opacity: 0.8 },
});
