/*
 * Shows the popup surface in its compact and large densities, placed in the page without a dialog
 * around it. Surface fills both with the same title, body and action, so that only the texts and
 * the surface's own props differ.
 */
import { StyleSheet, View } from 'react-native';
import { useTranslations } from 'use-intl';

import { AppText } from '../AppText';
import { PopupSurface, type PopupSurfaceProps } from '../popup/popup-surface';
import { popupTokens } from '../popup/popup-tokens';
import { PrimaryAction } from '../primary-action';
import { useInert } from '../useInert';
import { doNothing, ExampleStack } from './exampleParts';

/** At rest: the surfaces are for looking at. */
export default function PopupSurfaceExample() {
  const t = useTranslations('native.designSystem');
  // Touch, keyboard focus and screen readers each need their own switch: pointerEvents stops
  // touches, aria-hidden hides the texts from assistive technology, and useInert is applied
  // through the ref.
  return (
    <View ref={useInert(true)} aria-hidden style={styles.inert}>
      <ExampleStack gap={20}>
        <Surface
          density="compact"
          title={t('popupCompactTitle')}
          body={t('popupCompactBody')}
          action={t('popupCompactAction')}
        />
        <Surface
          density="large"
          fill
          style={styles.large}
          title={t('popupLargeTitle')}
          body={t('popupLargeBody')}
          action={t('popupLargeAction')}
        />
      </ExampleStack>
    </View>
  );
}

/**
 * Takes out the three texts and passes the rest on to PopupSurface. Because onDismiss follows the
 * spread, a handler given by the caller would be replaced by doNothing.
 */
function Surface({
  title,
  body,
  action,
  ...surface
}: PopupSurfaceProps & { title: string; body: string; action: string }) {
  return (
    <PopupSurface {...surface} onDismiss={doNothing}>
      <View style={styles.text}>
        <AppText size="xl" style={styles.title}>
          {title}
        </AppText>
        <AppText size="sm" style={styles.body}>
          {body}
        </AppText>
      </View>
      <PrimaryAction label={action} size="medium" onPress={doNothing} />
    </PopupSurface>
  );
}

/**
 * Title and body take their colours from the prompt tokens, so they follow a change there.
 */
const styles = StyleSheet.create({
  inert: { pointerEvents: 'none' },
  large: { minHeight: 300 },
  text: { alignItems: 'center', marginBottom: 16 },
  title: { fontWeight: '700', textAlign: 'center', color: popupTokens.prompt.text.title },
  body: { marginTop: 8, textAlign: 'center', color: popupTokens.prompt.text.body },
});
