/*
 * Shows the page header in its variants: bare, with buttons on either side, with a short and a
 * long title, with the logo on the left, and transparent.
 */
import { Search } from '../icons';
import { doNothing, ExampleFullBleed } from './exampleParts';
import { PageHeader } from '../page-header/PageHeader';

const SEARCH = [
  {
    key: 'search',
    accessibilityLabel: 'Search',
    onPress: doNothing,
    render: () => <Search size={20} color="#11181C" />,
  },
];
/**
 * An explicit empty list of buttons, as opposed to the first header, which leaves the prop out.
 */
const NONE = [] as const;

export default function PageHeaderExample() {
  return (
    <ExampleFullBleed gap={16}>
      <PageHeader />
      <PageHeader leftButtons={SEARCH} />
      <PageHeader headerVariant="title" titleText="Today's Top Deals" rightButtons={SEARCH} />
      <PageHeader
        headerVariant="title"
        titleText="Gespeicherte Schnäppchen und Lieblingssammlungen"
        leftButtons={SEARCH}
      />
      <PageHeader logoPosition="left" leftButtons={SEARCH} />
      <PageHeader transparent rightButtons={NONE} />
    </ExampleFullBleed>
  );
}
