import { AppText, type AppTextProps } from './AppText';
import { greys } from './greys';
import { linkKeyProps } from './linkKeyProps';

/** Underlined text that acts as a link, or, with the role "button", as a quiet button. */
export function TextLink({ accessibilityRole = 'link', style, ...props }: AppTextProps) {
  return (
    <AppText
      {...props}
      {...(accessibilityRole === 'link' && linkKeyProps(props.onPress))}
      accessibilityRole={accessibilityRole}
      style={[LINK, style]}
    />
  );
}

const LINK = { color: greys.ink, textDecorationLine: 'underline' } as const;
