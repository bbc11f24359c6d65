import { useTranslations } from 'use-intl';

import { Star } from '../icons';
import { doNothing, ExampleStack } from './exampleParts';
import { BrandAction } from '../popup/brand-action';

export default function BrandActionExample() {
  const label = useTranslations('native.designSystem')('popupCompactAction');
  return (
    <ExampleStack>
      <BrandAction accent="trustpilot" label={label} onPress={doNothing} />
      <BrandAction
        accent="trustpilot"
        label={label}
        leadingIcon={<Star size={20} color="white" />}
        onPress={doNothing}
      />
      <BrandAction accent="trustpilot" label={label} size="compact" disabled onPress={doNothing} />
    </ExampleStack>
  );
}
