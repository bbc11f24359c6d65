import { useTranslations } from 'use-intl';

import { ContentState } from '../ContentState';
import { doNothing, ExampleFullBleed } from './exampleParts';

export default function ContentStateExample() {
  const t = useTranslations('native.designSystem');
  const empty = {
    kind: 'empty',
    title: t('contentStateEmptyTitle'),
    description: t('contentStateEmptyDescription'),
  } as const;
  const error = {
    kind: 'error',
    title: t('contentStateErrorTitle'),
    description: t('contentStateErrorDescription'),
    action: { label: t('contentStateErrorAction'), onPress: doNothing },
  } as const;
  const browse = { label: t('contentStateEmptyAction'), onPress: doNothing };
  return (
    <ExampleFullBleed gap={20}>
      <ContentState {...empty} action={browse} />
      <ContentState {...empty} action={browse} visualVariant="brands" />
      <ContentState {...error} />
      <ContentState {...error} placement="section" />
      <ContentState {...empty} placement="section" />
      <ContentState {...empty} placement="section" visualVariant="community" />
    </ExampleFullBleed>
  );
}
