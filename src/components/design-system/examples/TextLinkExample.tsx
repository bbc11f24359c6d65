import { useTranslations } from 'use-intl';

import { AppText } from '../AppText';
import { TextLink } from '../TextLink';
import { doNothing, ExampleStack } from './exampleParts';
import { greys } from '../greys';

export default function TextLinkExample() {
  const t = useTranslations('native.designSystem');
  return (
    <ExampleStack>
      {(['xs', 'sm', 'base'] as const).map((size) => (
        <TextLink key={size} size={size} onPress={doNothing}>
          {t('textLinkExample')}
        </TextLink>
      ))}
      <AppText size="sm" style={{ color: greys.body }}>
        {t('textLinkSentence')}{' '}
        <TextLink size="sm" onPress={doNothing}>
          {t('textLinkInlineExample')}
        </TextLink>
      </AppText>
    </ExampleStack>
  );
}
