import { useTranslations } from 'use-intl';

import { PrimaryAction } from '../primary-action';
import { showToast } from '../toast';
import { ExampleStack } from './exampleParts';

export default function ToastExample() {
  const t = useTranslations('native.designSystem');
  return (
    <ExampleStack>
      <PrimaryAction
        size="medium"
        label={t('toastNeutralAction')}
        onPress={() => showToast(t('toastNeutralMessage'), { tone: 'neutral', placement: 'bottom' })}
      />
      <PrimaryAction
        size="medium"
        label={t('toastSuccessAction')}
        onPress={() => showToast(t('toastSuccessMessage'), { tone: 'success', placement: 'top' })}
      />
      <PrimaryAction
        size="medium"
        label={t('toastErrorAction')}
        onPress={() => showToast(t('toastErrorMessage'), { tone: 'error', placement: 'top' })}
      />
    </ExampleStack>
  );
}
