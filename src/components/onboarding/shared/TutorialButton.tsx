import { StyleSheet } from 'react-native';

import { AppPressable } from '@/components/design-system/AppPressable';
import { AppText } from '@/components/design-system/AppText';
import { GamifiedCTAButton } from '@/components/design-system/GamifiedCTAButton';
import { greys } from '@/components/design-system/greys';
import { actionContentStyles } from '@/components/design-system/raisedButtonTokens';

interface Props {
  label: string;
  look?: 'orange' | 'white' | 'outlined' | 'plain';
  onPress: () => unknown;
  testID: string;
}

export function TutorialButton({ label, look = 'orange', onPress, testID }: Props) {
  const press = () => void onPress();
  if (look === 'orange' || look === 'white') {
    return (
      <GamifiedCTAButton
        variant={look}
        contentStyle={actionContentStyles.medium}
        onPress={press}
        testID={testID}
      >
        <AppText size="lg" style={[styles.label, look === 'orange' && styles.onOrange]}>
          {label}
        </AppText>
      </GamifiedCTAButton>
    );
  }
  return (
    <AppPressable accessibilityRole="button" onPress={press} style={styles[look]} testID={testID}>
      <AppText
        size={look === 'plain' ? 'sm' : 'base'}
        style={[styles.label, look === 'plain' && styles.quiet]}
      >
        {label}
      </AppText>
    </AppPressable>
  );
}

const styles = StyleSheet.create({
  label: { flexShrink: 1, color: greys.ink, fontWeight: '700', textAlign: 'center' },
  onOrange: { color: '#FFFFFF' },
  quiet: { color: greys.muted, fontWeight: '500' },
  outlined: {
    minHeight: 52,
    justifyContent: 'center',
    paddingHorizontal: 20,
    borderWidth: 1,
    borderColor: greys.line,
    borderRadius: 9999,
  },
  plain: { minHeight: 44, alignSelf: 'center', justifyContent: 'center', paddingHorizontal: 20 },
});
