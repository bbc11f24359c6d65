import { StyleSheet, View } from 'react-native';

import { RadioCard, type RadioCardProps } from '@/components/design-system/radio-card';

export interface ChoiceProps<Value extends string> {
  selectedOption: string;
  /** Also for the choice that is selected already. */
  onOptionSelect: (value: Value) => void;
  disabled?: boolean;
}

interface ChoiceGridProps<Value extends string>
  extends ChoiceProps<Value>, Pick<RadioCardProps, 'layout' | 'iconFillsWell'> {
  label: string;
  options: readonly ({ value: Value } & Pick<RadioCardProps, 'label' | 'icon'>)[];
}

/** One choice among cards, two in a row. */
export function ChoiceGrid<Value extends string>({
  label,
  options,
  selectedOption,
  onOptionSelect,
  ...card
}: ChoiceGridProps<Value>) {
  return (
    <View accessibilityRole="radiogroup" accessibilityLabel={label} style={styles.grid}>
      {options.map(({ value, ...option }) => (
        <RadioCard
          key={value}
          {...card}
          {...option}
          selected={value === selectedOption}
          onPress={() => onOptionSelect(value)}
          style={styles.card}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', rowGap: 10 },
  card: { width: '48.5%' },
});
