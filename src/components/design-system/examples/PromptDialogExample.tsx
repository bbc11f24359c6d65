/*
 * Opens a compact or a large prompt dialog from two buttons. Both dialogs stay in the tree and are
 * shown by comparing one state with their density, and every way out leads to the same close
 * function.
 */
import { useState } from 'react';
import { useTranslations } from 'use-intl';

import { Sparkles } from '../icons';
import type { PopupDensity } from '../popup/popup-tokens';
import { PromptDialogLayout } from '../popup/prompt-dialog';
import { PrimaryAction } from '../primary-action';
import { ExampleStack } from './exampleParts';

/** The compact dialog closes on a tap beside it; the large one waits for an answer. */
export default function PromptDialogExample() {
  const t = useTranslations('native.designSystem');
  const cancel = useTranslations('common')('cancel');
  // Null means that no dialog is open. One value for both means that they can never be visible
  // together.
  const [open, setOpen] = useState<PopupDensity | null>(null);
  const close = () => setOpen(null);
  // The compact dialog can be left by its action, by cancel or by the scrim. The large one offers
  // no cancel and no scrim press, so its action is the only button this example gives it; a close
  // request is still honoured.
  return (
    <ExampleStack>
      <PrimaryAction label={t('popupCompactTitle')} size="medium" onPress={() => setOpen('compact')} />
      <PrimaryAction label={t('popupLargeTitle')} size="medium" onPress={() => setOpen('large')} />
      <PromptDialogLayout
        visible={open === 'compact'}
        onRequestClose={close}
        onDismiss={close}
        dismissOnScrimPress
        title={t('popupCompactTitle')}
        body={t('popupCompactBody')}
        primaryAction={<PrimaryAction label={t('popupCompactAction')} size="medium" onPress={close} />}
        secondaryActions={[{ label: cancel, onPress: close }]}
        testID="compact-prompt"
      />
      <PromptDialogLayout
        visible={open === 'large'}
        onRequestClose={close}
        density="large"
        headerArt={<Sparkles size={56} color="#F97316" />}
        title={t('popupLargeTitle')}
        body={t('popupLargeBody')}
        primaryAction={<PrimaryAction label={t('popupLargeAction')} variant="orange" onPress={close} />}
        testID="large-prompt"
      />
    </ExampleStack>
  );
}
