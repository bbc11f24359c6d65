import { createNamespaceTranslator, getPreferredLocale } from '@/lib/locale';

const NAMESPACE = 'native.widgets.topPicks';

export type TopPicksWidgetStrings = ReturnType<typeof getTopPicksWidgetStrings>;

export function getTopPicksWidgetStrings(locale: string = getPreferredLocale()) {
  const t = createNamespaceTranslator(NAMESPACE, locale);
  return {
    locale,
    brand: t('brand'),
    title: t('configurationName'),
    emptyTitle: t('emptyTitle'),
    emptyMessage: t('emptyMessage'),
    comingSoonTitle: t('comingSoonTitle'),
    comingSoonMessage: t('comingSoonMessage'),
  };
}

/** The time of day alone, also for deals of an earlier day. */
export function getTopPicksWidgetFreshnessLabel(
  generatedAt: number,
  locale: string = getPreferredLocale(),
): string {
  const time = new Date(generatedAt).toLocaleTimeString(locale, { hour: 'numeric', minute: '2-digit' });
  return createNamespaceTranslator(NAMESPACE, locale)('updatedAt', { time });
}
