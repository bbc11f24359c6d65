import { Platform, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';

import { greys } from '@/components/design-system/greys';
import { tints } from '@/components/design-system/tints';
import { getAppFontFaceStyle, ITALIC } from '@/components/design-system/typography';

import { BLOG_ACCENT, BLOG_ACCENT_INK } from '../palette';

const MONOSPACE = Platform.select({ ios: 'Menlo', default: 'monospace' });

const heading = (fontSize: number, lineHeight: number, marginTop: number, marginBottom: number) => ({
  fontWeight: fontSize > 20 ? ('700' as const) : ('600' as const),
  fontSize,
  lineHeight,
  marginTop,
  marginBottom,
  color: greys.ink,
});

export const textStyles: Record<string, TextStyle> = StyleSheet.create({
  paragraph: { lineHeight: 27, letterSpacing: -0.3, marginBottom: 12, color: greys.charcoal },
  quoted: { lineHeight: 27, letterSpacing: -0.3, marginBottom: 12, ...ITALIC, color: greys.label },
  listed: { fontSize: 15, lineHeight: 24, marginBottom: 8, color: greys.label },
  h1: heading(28, 34, 16, 16),
  h2: heading(24, 30, 24, 12),
  h3: heading(20, 26, 20, 8),
  h4: heading(18, 24, 16, 6),
  h5: heading(16, 22, 12, 6),
  h6: heading(15, 22, 12, 6),
  strong: getAppFontFaceStyle('bold'),
  em: ITALIC,
  s: { textDecorationLine: 'line-through' },
  link: { ...getAppFontFaceStyle('semibold'), textDecorationLine: 'underline', color: greys.ink },
  number: {
    minWidth: 20,
    marginRight: 8,
    fontSize: 15,
    lineHeight: 24,
    fontWeight: '600',
    color: BLOG_ACCENT_INK,
  },
  code_inline: {
    fontFamily: MONOSPACE,
    fontSize: 14,
    borderRadius: 4,
    color: tints.deepRed,
    backgroundColor: greys.fill,
  },
  code: { fontFamily: MONOSPACE, fontSize: 14, lineHeight: 20, color: greys.hint },
  th: { fontSize: 14, fontWeight: '700', color: greys.label },
  td: { fontSize: 14, color: greys.body },
});

export const boxStyles: Record<string, ViewStyle> = StyleSheet.create({
  list: { marginVertical: 8 },
  item: { flexDirection: 'row', alignItems: 'flex-start' },
  itemContent: { flex: 1 },
  bullet: {
    width: 6,
    height: 6,
    borderRadius: 3,
    marginTop: 9,
    marginRight: 10,
    backgroundColor: BLOG_ACCENT,
  },
  code: { marginVertical: 16, padding: 16, borderRadius: 8, backgroundColor: greys.charcoal },
  blockquote: {
    marginVertical: 16,
    paddingTop: 12,
    paddingHorizontal: 16,
    borderLeftWidth: 4,
    borderLeftColor: BLOG_ACCENT,
    backgroundColor: greys.hint,
  },
  hr: { height: 1, marginVertical: 24, backgroundColor: greys.line },
  table: { marginVertical: 16, borderWidth: 1, borderColor: greys.line, borderRadius: 8, overflow: 'hidden' },
  thead: { borderBottomWidth: 1, borderBottomColor: greys.line, backgroundColor: greys.hint },
  tr: { flexDirection: 'row', borderBottomWidth: 1, borderBottomColor: greys.fill },
  cell: { flex: 1, padding: 8 },
});
