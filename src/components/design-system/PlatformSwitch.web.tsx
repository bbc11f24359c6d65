import type { ComponentProps } from 'react';
import { Switch } from 'react-native';

/** The browser's switch has a teal thumb of its own; this one is white, as on the phone. */
export function PlatformSwitch(props: ComponentProps<typeof Switch>) {
  return <Switch {...props} {...WHITE_THUMB} style={[props.style, props.disabled && { opacity: 0.5 }]} />;
}

const WHITE_THUMB = { activeThumbColor: '#FFFFFF', thumbColor: '#FFFFFF' };

export const SheetSwitch = PlatformSwitch;
