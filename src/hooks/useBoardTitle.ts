import { useTranslations } from 'use-intl';

import { type BoardTitle, homeTopCollectionTitleKeys } from '@/constants/homeCollections';
import { ownEntry } from '@korvanta/utils/ownEntry';

/** What the app itself calls a list of deals, in the shopper's language where it has a name there. */
export function useBoardTitle() {
  const t = useTranslations('components.home.collections');
  return ({ slug, title }: BoardTitle): string => {
    const key = ownEntry(homeTopCollectionTitleKeys, slug);
    return key ? t(key) : title;
  };
}
