import type { ComponentProps } from 'react';

import { AppText } from './AppText';

/** Underlined text that acts as a link, or, with the role "button", as a quiet button. */
export function TextLink({ accessibilityRole = 'link', style, ...props }: ComponentProps<typeof AppText>) {
  return <AppText {...props} accessibilityRole={accessibilityRole} style={[LINK, style]} />;
}

const LINK = { color: '#111827', textDecorationLine: 'underline' } as const;
