import { StyleSheet } from 'react-native';

import { AppText, type AppTextProps } from '@/components/design-system/AppText';
import { withoutDirectionOverrides } from '@/lib/community/linkifyText';

/** What a member wrote: it runs in the direction of its own letters, and an endless word breaks, also in a row. */
export function MemberText({ children, style, ...props }: AppTextProps) {
  return (
    <AppText {...props} style={[styles.text, style]}>
      {typeof children === 'string' ? withoutDirectionOverrides(children) : children}
    </AppText>
  );
}

const styles = StyleSheet.create({ text: { minWidth: 0, flexShrink: 1 } });
