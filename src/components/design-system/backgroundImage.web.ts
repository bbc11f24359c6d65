import type { ViewStyle } from 'react-native';

export const backgroundImage = (css: string) => ({ backgroundImage: css }) as ViewStyle;
