import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { AppPressable } from '@/components/design-system/AppPressable';
import { AppText } from '@/components/design-system/AppText';

import { look, TONES } from './look';
import { Dot } from './page';
import { CopyMark } from './rows';
import { isFailure } from './useToolLog';

/** Stands as the result of an action that is still running. */
export const STARTED = '…';

interface Props {
  title: string;
  time: string;
  result: string;
  /** Lines between title and result. */
  children?: ReactNode;
  onCopy?: () => void;
  copied?: boolean;
}

/** An entry in the log of a bench. */
export function LogRow({ title, time, result, children, onCopy, copied = false }: Props) {
  const tone = isFailure(result) ? 'red' : result === STARTED ? 'blue' : 'green';
  const Row = onCopy ? AppPressable : View;
  return (
    <Row
      testID="log-entry"
      style={styles.row}
      {...(onCopy && { accessibilityRole: 'button', onPress: onCopy })}
    >
      <Dot tone={tone} />
      <View style={look.grow}>
        <View style={look.line}>
          <AppText numberOfLines={1} style={[look.title, look.grow]}>
            {title}
          </AppText>
          <AppText style={look.note}>{time}</AppText>
        </View>
        {children}
        <AppText style={[look.code, tone === 'red' && { color: TONES.red.text }]}>{result}</AppText>
      </View>
      {onCopy && <CopyMark copied={copied} />}
    </Row>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 10, paddingVertical: 11 },
});
