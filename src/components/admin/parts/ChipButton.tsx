import { AppPressable } from '@/components/design-system/AppPressable';

import { look, type Tone } from './look';
import { Chip } from './page';

interface Props {
  label: string;
  accessibilityLabel?: string;
  tone?: Tone;
  disabled?: boolean;
  onPress: () => void;
}

export function ChipButton({ label, tone = 'blue', ...press }: Props) {
  return (
    <AppPressable
      {...press}
      accessibilityRole="button"
      hitSlop={10}
      style={({ pressed }) => (pressed || press.disabled) && look.dimmed}
    >
      <Chip label={label} tone={tone} />
    </AppPressable>
  );
}
