import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useTranslations } from 'use-intl';

import { IconAction } from '../icon-action';
import { X } from '../icons';
import { POPUP_CLOSE_HIT_SLOP, type PopupDensity, popupTokens } from './popup-tokens';

const { surface, surfaceShadow, density: densities, text } = popupTokens.prompt;

export interface PopupSurfaceProps {
  children?: ReactNode;
  density?: PopupDensity;
  /** Shows the close button in the top right corner, above the content. */
  onDismiss?: () => void;
  dismissAccessibilityLabel?: string;
  /** Takes the height that the parent gives, the content in the middle. */
  fill?: boolean;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

/** The white, rounded card of a popup. */
export function PopupSurface({
  children,
  density = 'compact',
  onDismiss,
  dismissAccessibilityLabel,
  fill = false,
  style,
  testID,
}: PopupSurfaceProps) {
  const t = useTranslations('common');
  const { padding, closeSize, closeInset } = densities[density];
  return (
    <View style={[surfaceShadow, fill && styles.fill, style]} testID={testID}>
      <View style={[surface, { padding }, fill && styles.fillCentered]}>
        {onDismiss && (
          <View style={[styles.close, { top: closeInset, right: closeInset }]}>
            <IconAction
              size={closeSize}
              hitSlop={POPUP_CLOSE_HIT_SLOP}
              onPress={onDismiss}
              accessibilityLabel={dismissAccessibilityLabel ?? t('dismiss')}
              testID={testID && `${testID}-dismiss`}
            >
              <X size={density === 'large' ? 20 : 16} color={text.title} />
            </IconAction>
          </View>
        )}
        {children}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  fillCentered: { flex: 1, justifyContent: 'center' },
  close: { position: 'absolute', zIndex: 10 },
});
