/*
 * Shows the primary action in its default, medium and compact sizes, then with an icon, while
 * loading, and disabled.
 */
import { useTranslations } from 'use-intl';

import { RefreshCw } from '../icons';
import { PrimaryAction } from '../primary-action';
import { doNothing, ExampleStack } from './exampleParts';

export default function PrimaryActionExample() {
  const t = useTranslations('native.designSystem');
  // Shared by the three sizes and the loading button, so they can be compared on equal text; the
  // loading one gets a second label for its busy state.
  const label = t('primaryAction');
  return (
    <ExampleStack>
      <PrimaryAction label={label} onPress={doNothing} />
      <PrimaryAction label={label} size="medium" onPress={doNothing} />
      <PrimaryAction label={label} size="compact" onPress={doNothing} />
      <PrimaryAction
        label={t('iconAction')}
        leadingIcon={<RefreshCw size={20} color="white" />}
        onPress={doNothing}
      />
      <PrimaryAction label={label} loading loadingLabel={t('loadingAction')} onPress={doNothing} />
      <PrimaryAction label={t('disabledAction')} disabled onPress={doNothing} />
    </ExampleStack>
  );
}
