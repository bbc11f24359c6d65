import { useTranslations } from 'use-intl';

import { Badge } from './Badge';
import { candidateSourceName, parseCandidateSources } from './badges/adminFacts';

/** Tells admins which recommenders proposed a deal. */
export function CandidateSourceBadge({ source }: { source: string | null | undefined }) {
  const t = useTranslations('components.deals.productCard.adminCandidateSources');
  const names = parseCandidateSources(source).map((id) => candidateSourceName(id, t));
  if (names.length === 0) return null;
  return (
    <Badge
      text={t('label', { sources: names.join(t('separator')) })}
      size="xs"
      backgroundColor="rgba(30, 41, 59, 0.92)"
      textColor="#FFFFFF"
      maxWidth={260}
      shrinkable
    />
  );
}
