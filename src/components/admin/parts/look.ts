import { StyleSheet } from 'react-native';

import { greys } from '@/components/design-system/greys';
import { tints } from '@/components/design-system/tints';

/** A dot, a text that can be read on white and on the ground, and that ground. */
export const TONES = {
  green: { dot: '#22A06B', text: '#15774D', ground: '#E7F6EF' },
  red: { dot: tints.red, text: tints.deepRed, ground: '#FDECEC' },
  blue: { dot: '#2B7BFF', text: '#1A5FD0', ground: '#EAF2FF' },
  amber: { dot: '#D97706', text: '#8A6A1A', ground: '#FFF8E6' },
  grey: { dot: greys.faint, text: greys.body, ground: greys.fill },
} as const;

export type Tone = keyof typeof TONES;

/** What the pages of the tools have in common. */
export const look = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#F8F9FB' },
  line: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 6 },
  grow: { flex: 1, minWidth: 0, gap: 2 },
  title: { fontSize: 15, fontWeight: '600', color: greys.ink },
  note: { fontSize: 13, lineHeight: 18, color: greys.body },
  code: { fontFamily: 'monospace', fontSize: 12, lineHeight: 17, color: greys.body },
  field: {
    minHeight: 44,
    padding: 12,
    borderWidth: 1,
    borderColor: greys.outline,
    borderRadius: 12,
    fontSize: 14,
    textAlignVertical: 'top',
    color: greys.ink,
    backgroundColor: '#FFFFFF',
  },
  dimmed: { opacity: 0.5 },
});
