import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';

import { AppTextInput } from '@/components/design-system/AppTextInput';

import { look } from '../parts/look';

export const LinkField = (props: ComponentProps<typeof AppTextInput>) => (
  <AppTextInput
    autoCapitalize="none"
    autoCorrect={false}
    multiline
    {...props}
    style={[look.field, styles.link]}
  />
);

const styles = StyleSheet.create({ link: { minHeight: 76, fontSize: 13 } });
