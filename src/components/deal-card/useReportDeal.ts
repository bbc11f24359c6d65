import { useTranslations } from 'use-intl';

import { useAnalytics } from '@/hooks/useAnalytics';
import { useAnalyticsSource } from '@/hooks/useAnalyticsSource';
import { useAuth } from '@/hooks/useAuth';
import { LOG_CONTEXTS, logger } from '@/lib/logger';
import { showSystemAlert } from '@/lib/platform/showSystemAlert';
import { useAuthSheetStore } from '@/stores/auth-sheet-store';
import { api, type DealReportRequest } from '@korvanta/api';
import type { ProductDeal } from '@korvanta/utils/deals/productDeal';

import { dealActionEvent, failureText } from './menu/dealActionEvents';

export type ReportDealOptions = Pick<DealReportRequest, 'reportKind' | 'reasons'>;

/** Reports a deal as inaccurate, after asking. A function as second argument takes the place of the thanks. */
export function useReportDeal({ extraPathBreakdown }: { extraPathBreakdown?: readonly string[] } = {}) {
  const t = useTranslations('components.deals.dealDetails.auth.reportDeal');
  const { user } = useAuth();
  const { track } = useAnalytics();
  const route = useAnalyticsSource();

  async function send(deal: ProductDeal, options: ReportDealOptions): Promise<boolean> {
    const report = { ...options, deal, userEmail: user?.email || undefined, source: 'Korvanta App' };
    const event = dealActionEvent(
      deal,
      route.getCurrentSource(),
      route.getCurrentSourcePathBreakdown(extraPathBreakdown),
    );
    try {
      await api.report.reportDeal(report);
    } catch (error) {
      logger.error({ context: LOG_CONTEXTS.UI }, 'Error reporting deal:', error);
      track('report_deal_failed', { ...event, error: failureText(error) });
      showSystemAlert(t('errors.reportFailed'), failureText(error, 'An error occurred.'));
      return false;
    }
    track('reported_deal', event);
    return true;
  }

  return async (
    deal: ProductDeal | null | undefined,
    onReported?: () => void,
    options: ReportDealOptions = {},
  ) => {
    if (!deal) return;
    if (!user) return useAuthSheetStore.getState().presentAuthSheet('register');
    const confirm = async () => {
      if (!(await send(deal, options))) return;
      if (typeof onReported === 'function') onReported();
      else showSystemAlert(t('success.title'), t('success.message'));
    };
    showSystemAlert(t('title'), t('message'), [
      { text: t('buttons.notNow'), style: 'cancel' },
      { text: t('buttons.report'), onPress: confirm },
    ]);
  };
}
