import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { ContentState } from '../ContentState';
import { greys } from '../greys';

export interface AppEmptyStateProps {
  title: string;
  description: string;
  /** An icon of 42 points, or an illustration. */
  visual?: ReactNode;
  actionLabel: string;
  onAction: () => void;
  /** In a tinted circle, or as it is. */
  visualTreatment?: 'well' | 'custom';
  /** Colour of the circle; "error" also makes the block an error. */
  visualTone?: keyof typeof WELLS;
  /** Height of a header that lies over the top of the screen. */
  topChromeHeight?: number;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

const WELLS = {
  brand: {
    backgroundColor: '#FFF0E8',
    borderColor: '#FFDDC9',
    boxShadow: '0px 8px 18px rgba(194, 65, 12, 0.1)',
  },
  neutral: {
    backgroundColor: greys.fill,
    borderColor: greys.line,
    boxShadow: '0px 8px 18px rgba(55, 65, 81, 0.1)',
  },
  error: {
    backgroundColor: '#FEF2F2',
    borderColor: '#FECACA',
    boxShadow: '0px 8px 18px rgba(185, 28, 28, 0.1)',
  },
};

/** A whole screen that has nothing to show, with a way on. */
export function AppEmptyState({
  visual,
  actionLabel,
  onAction,
  visualTreatment = 'well',
  visualTone = 'brand',
  ...state
}: AppEmptyStateProps) {
  return (
    <ContentState
      {...state}
      kind={visualTone === 'error' ? 'error' : 'empty'}
      action={{ label: actionLabel, onPress: onAction }}
      visual={
        <View style={visualTreatment === 'well' ? [styles.well, WELLS[visualTone]] : styles.custom}>
          {visual}
        </View>
      }
    />
  );
}

const styles = StyleSheet.create({
  well: {
    width: 88,
    height: 88,
    borderRadius: 44,
    borderWidth: 1,
    alignItems: 'center',
    justifyContent: 'center',
  },
  custom: { minHeight: 144, alignItems: 'center', justifyContent: 'center' },
});
