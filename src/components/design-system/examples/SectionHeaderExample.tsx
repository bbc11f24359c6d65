/*
 * Shows the section header in both densities, with and without its view-all and favourite buttons.
 */
import { useTranslations } from 'use-intl';

import { SectionHeader } from '../SectionHeader';
import { doNothing, ExampleFullBleed } from './exampleParts';

export default function SectionHeaderExample() {
  const t = useTranslations('native.designSystem');
  const title = t('sectionTitle');
  // The section's title is put into the button labels, so a screen reader says which section they
  // belong to.
  const viewAll = { accessibilityLabel: t('viewAllSection', { title }), onPress: doNothing };
  const favorite = { accessibilityLabel: t('favoriteSection', { title }), onPress: doNothing };
  // The heart's state is fixed, once off and once on, because its handler does nothing.
  return (
    <ExampleFullBleed gap={4}>
      <SectionHeader title={title} />
      <SectionHeader title={title} density="compact" />
      <SectionHeader title={title} viewAll={viewAll} />
      <SectionHeader title={title} density="compact" viewAll={viewAll} />
      <SectionHeader title={title} favorite={{ ...favorite, selected: false }} viewAll={viewAll} />
      <SectionHeader title={title} density="compact" favorite={{ ...favorite, selected: true }} />
    </ExampleFullBleed>
  );
}
