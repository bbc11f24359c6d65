import { StyleSheet, View } from 'react-native';

import { AppPressable } from '@/components/design-system/AppPressable';
import { AppText } from '@/components/design-system/AppText';
import { AppTextInput } from '@/components/design-system/AppTextInput';
import { greys } from '@/components/design-system/greys';
import { tints } from '@/components/design-system/tints';
import { triggerSelection } from '@/lib/platform/haptics';
import type { PowerUserSurveyQuestion } from '@/lib/reviews/powerUserSurvey';

interface Props {
  question: PowerUserSurveyQuestion;
  answer: string | string[] | undefined;
  disabled: boolean;
  onChange: (answer: string | string[]) => void;
}

export function Question({ question, answer, disabled, onChange }: Props) {
  const chosen = Array.isArray(answer) ? answer : [];

  function toggle(option: string, multiple: boolean) {
    triggerSelection();
    if (chosen.includes(option)) onChange(chosen.filter((other) => other !== option));
    else onChange(multiple ? [...chosen, option] : [option]);
  }

  return (
    <View style={styles.question}>
      <AppText size="sm" style={styles.label}>
        {question.label}
      </AppText>
      {question.hint && (
        <AppText size="xs" style={styles.hint}>
          {question.hint}
        </AppText>
      )}
      {question.type === 'select' ? (
        <View style={styles.chips}>
          {question.options.map((option) => (
            <AppPressable
              key={option}
              accessibilityRole={question.multiple ? 'checkbox' : 'radio'}
              accessibilityLabel={option}
              accessibilityState={{ checked: chosen.includes(option) }}
              disabled={disabled}
              onPress={() => toggle(option, question.multiple)}
              style={[styles.chip, chosen.includes(option) && styles.chosen]}
            >
              <AppText size="sm" style={{ color: chosen.includes(option) ? tints.deepOrange : greys.label }}>
                {option}
              </AppText>
            </AppPressable>
          ))}
        </View>
      ) : (
        <AppTextInput
          multiline
          maxLength={2000}
          editable={!disabled}
          value={typeof answer === 'string' ? answer : ''}
          onChangeText={onChange}
          accessibilityLabel={question.label}
          placeholder={question.placeholder}
          placeholderTextColor={greys.muted}
          style={styles.field}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  question: { gap: 6, marginTop: 10 },
  label: { fontWeight: '700', color: greys.ink },
  hint: { color: greys.muted },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  chip: {
    maxWidth: '100%',
    paddingHorizontal: 14,
    paddingVertical: 8,
    borderWidth: 1.5,
    borderRadius: 20,
    borderColor: greys.line,
    backgroundColor: greys.fill,
  },
  chosen: { borderColor: tints.buttonOrange, backgroundColor: '#FFF1E6' },
  field: {
    minHeight: 64,
    padding: 10,
    borderWidth: 1,
    borderColor: greys.outline,
    borderRadius: 14,
    fontSize: 14,
    color: greys.ink,
    textAlignVertical: 'top',
  },
});
