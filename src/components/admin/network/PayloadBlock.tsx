import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { AppPressable } from '@/components/design-system/AppPressable';
import { AppText } from '@/components/design-system/AppText';
import { counted } from '@korvanta/utils/counted';
import { formatJsonPayload } from '@korvanta/utils/formats';

import { CopyChip } from '../parts/ActionChip';
import { look, TONES } from '../parts/look';
import { Section } from '../parts/page';
import { useCopyMark } from '../parts/useCopyMark';

const SHORT_LINES = 6;
const SHORT_LENGTH = 400;
/** More than six lines can hold on any screen: a page of deals need not be laid out to be cut off. */
const COLLAPSED_LENGTH = 2000;

/** Headers or a body; a long one is cut until it is asked for. */
export function PayloadBlock({ label, value }: { label: string; value: unknown }) {
  const [isExpanded, setIsExpanded] = useState(false);
  const { copied, copy } = useCopyMark(1200);
  const text = formatJsonPayload(value);
  if (!text) return null;
  const lines = text.split('\n').length;
  const isLong = lines > SHORT_LINES || text.length > SHORT_LENGTH;
  const isCut = isLong && !isExpanded;
  const code = (
    <AppText selectable numberOfLines={isCut ? SHORT_LINES : undefined} style={[look.code, styles.code]}>
      {isCut ? text.slice(0, COLLAPSED_LENGTH) : text}
    </AppText>
  );

  return (
    <Section label={label} action={<CopyChip copied={copied} onPress={() => copy(text)} />}>
      <View style={styles.panel}>
        {isExpanded ? <ScrollView nestedScrollEnabled>{code}</ScrollView> : code}
      </View>
      {isLong && (
        <AppPressable
          accessibilityRole="button"
          hitSlop={8}
          onPress={() => setIsExpanded(!isExpanded)}
          style={({ pressed }) => pressed && styles.pressed}
        >
          <AppText size="xs" style={styles.link}>
            {isExpanded ? 'Show less' : `Show more (${counted(lines, 'line')}, ${text.length} chars)`}
          </AppText>
        </AppPressable>
      )}
    </Section>
  );
}

const styles = StyleSheet.create({
  panel: { maxHeight: 280, padding: 10, borderRadius: 10, backgroundColor: '#1A1F2C' },
  code: { color: '#6EE7B7' },
  link: { fontWeight: '600', color: TONES.blue.text },
  pressed: { opacity: 0.72 },
});
