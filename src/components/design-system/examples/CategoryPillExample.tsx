import { useTranslations } from 'use-intl';

import { CategoryPill } from '../CategoryPill';
import { Sparkles } from '../icons';
import { doNothing, ExampleRow } from './exampleParts';

export default function CategoryPillExample() {
  const t = useTranslations('native.designSystem');
  return (
    <ExampleRow>
      <CategoryPill label={t('pillDefault')} onPress={doNothing} />
      <CategoryPill label={t('pillSelected')} selected onPress={doNothing} />
      <CategoryPill
        label={t('pillLongLabel')}
        icon={<Sparkles size={14} color="#F97316" />}
        onPress={doNothing}
      />
      <CategoryPill label={t('pillDefault')} bordered={false} onPress={doNothing} />
    </ExampleRow>
  );
}
