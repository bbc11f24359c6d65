import { useTranslations } from 'use-intl';

import { SheetHeader } from '../SheetHeader';
import { doNothing, ExampleStack } from './exampleParts';

export default function SheetHeaderExample() {
  const t = useTranslations('native.designSystem');
  const closeLabel = useTranslations('common')('close');
  return (
    <ExampleStack>
      <SheetHeader title={t('filterSheetTitle')} closeLabel={closeLabel} onClose={doNothing} />
      <SheetHeader title={t('actionMenuTitle')} closeLabel={closeLabel} onClose={doNothing} />
    </ExampleStack>
  );
}
