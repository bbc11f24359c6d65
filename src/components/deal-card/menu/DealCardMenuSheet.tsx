import { useTranslations } from 'use-intl';

import {
  ACTION_MENU_DESTRUCTIVE_COLOR,
  ACTION_MENU_ICON_COLOR,
  ACTION_MENU_ICON_SIZE,
  type ActionMenuAction,
  ActionMenuSheet,
} from '@/components/design-system/action-menu-sheet';
import { EyeOffIcon, FlagIcon, Share2 } from '@/components/design-system/icons';

import { sayShareFailed } from './sharing';
import { useHideDeal } from './useHideDeal';
import type { OverflowButtonProps } from '../row/rowProps';
import { shareDeal } from '../shareDeal';
import { useReportDeal } from '../useReportDeal';

const ICON = { size: ACTION_MENU_ICON_SIZE, color: ACTION_MENU_ICON_COLOR };

export interface DealCardMenuSheetProps extends OverflowButtonProps {
  visible: boolean;
  onClose: () => void;
}

/** Share, hide or report a deal. What was picked happens once the sheet has gone. */
export function DealCardMenuSheet({ deal, position, visible, onClose }: DealCardMenuSheetProps) {
  const t = useTranslations('components.deals.productDetailContent.actions');
  const failure = useTranslations('components.deals.dealFunnel');
  const hideDeal = useHideDeal();
  const reportDeal = useReportDeal();

  const share: ActionMenuAction = {
    key: 'share',
    label: t('shareDeal'),
    icon: <Share2 {...ICON} />,
    onPress: () =>
      shareDeal(deal).catch((error) =>
        sayShareFailed(error, failure('shareFailedTitle'), failure('shareFailedMessage')),
      ),
    testID: 'deal-card-share-button',
  };
  const hide: ActionMenuAction = {
    key: 'hide',
    label: t('notInterested'),
    icon: <EyeOffIcon {...ICON} />,
    onPress: () => hideDeal(deal, position),
    testID: 'deal-card-not-interested-button',
  };
  const report: ActionMenuAction = {
    key: 'report',
    label: t('reportDeal'),
    icon: <FlagIcon {...ICON} color={ACTION_MENU_DESTRUCTIVE_COLOR} />,
    destructive: true,
    onPress: () => reportDeal(deal),
    testID: 'deal-card-report-button',
  };
  const actions = [share, hide, report];
  return <ActionMenuSheet visible={visible} onClose={onClose} actions={actions} cancelLabel={t('cancel')} />;
}
