import { useEffect, useEffectEvent, useRef, type ComponentType, type ReactNode } from 'react';

import { SettingsSheet, type SettingsSheetHandle } from '@/components/admin/SettingsSheet';
import { BadgeHeroOverlay } from '@/components/badges/BadgeHeroOverlay';
import { BadgesSheet } from '@/components/badges/BadgesSheet';
import { BadgeUnlockSheet } from '@/components/badges/BadgeUnlockSheet';
import { CommunityComposerSheet } from '@/components/community/CommunityComposerSheet';
import { CommunityForumUnlockOverlay, CommunityIntroSheet } from '@/components/community/greetings';
import { CommentsSheet } from '@/components/deal-comments/CommentsSheet';
import { FunnelMoreSheet, type FunnelMoreSheetHandle } from '@/components/deal-funnel/FunnelMoreSheet';
import { DynamicGuideSheet, type DynamicGuideSheetHandle } from '@/components/deal-handoff/DynamicGuideSheet';
import {
  PromoCodeReminderSheet,
  type PromoCodeReminderSheetHandle,
} from '@/components/deal-handoff/PromoCodeReminderSheet';
import { PromoCodeSheet, type PromoCodeSheetHandle } from '@/components/deal-handoff/PromoCodeSheet';
import { PromoVideoSheet, type PromoVideoSheetHandle } from '@/components/deal-handoff/PromoVideoSheet';
import { AppText } from '@/components/design-system/AppText';
import { doNothing } from '@/components/design-system/examples/exampleParts';
import { greys } from '@/components/design-system/greys';
import { BaseFiltersBottomSheet } from '@/components/filters/BaseFiltersBottomSheet';
import { ConditionBottomSheet } from '@/components/filters/ConditionBottomSheet';
import { FiltersBottomSheet } from '@/components/filters/FiltersBottomSheet';
import { FiltersProvider } from '@/components/filters/FiltersProvider';
import { SavedFiltersBottomSheet } from '@/components/filters/SavedFiltersBottomSheet';
import { SortBottomSheet } from '@/components/filters/SortBottomSheet';
import { StoreBottomSheet } from '@/components/filters/StoreBottomSheet';
import type { FilterSheetHandle, FilterSheetProps } from '@/components/filters/useFilterSheet';
import { GiveawayTermsBottomSheet } from '@/components/giveaway/GiveawayTermsBottomSheet';
import { NotificationReenablePromptSheet } from '@/components/notifications/NotificationReenablePromptSheet';
import { AppStoreReviewModal } from '@/components/reviews/AppStoreReviewModal';
import { ReviewSurveyModal } from '@/components/reviews/ReviewSurveyModal';
import { SpinWheelModal } from '@/components/spin-wheel/SpinWheelModal';
import { TrustPilotModal } from '@/components/trustpilot/TrustPilotModal';
import type { MyBadge } from '@korvanta/user-badges';

import {
  badgeFixture,
  commentsApiStub,
  communityCategoriesFixture,
  createCommunityPostStub,
  forumFixture,
  giveawayTermsFixture,
  multiBadgeFixture,
  popupDealFixture as deal,
  untieredBadgeFixture,
} from './fixtures';

export const ANALYTICS_SECTION = 'dev:popups';
const CODE = 'DEVCODE20';
const DEAL_IDS = { asin: deal.asin, deal_hash: deal.deal_hash };

/** A popup is mounted visible, and anew for each opening. */
export interface Showing {
  visible: boolean;
  onClose: () => void;
}

/** Drives a sheet that opens and closes through a handle. */
function useHandle<Handle>(
  visible: boolean,
  present: (sheet: Handle) => void,
  dismiss: (sheet: Handle) => void,
) {
  const sheet = useRef<Handle>(null);
  const follow = useEffectEvent((isWanted: boolean) => {
    if (sheet.current) (isWanted ? present : dismiss)(sheet.current);
  });
  useEffect(() => follow(visible), [visible]);
  return sheet;
}

const present = (sheet: { present(): void }) => sheet.present();
const dismiss = (sheet: { dismiss(): void }) => sheet.dismiss();

const Line = ({ children }: { children: string }) => (
  <AppText style={{ color: greys.body }}>{children}</AppText>
);

const badgeUnlock = (badges: MyBadge[]) =>
  function BadgeUnlock({ visible, onClose }: Showing) {
    return visible && <BadgeUnlockSheet badges={badges} onDismissed={onClose} onShowOff={doNothing} />;
  };

const filterSheet = (Sheet: ComponentType<FilterSheetProps>) =>
  function FilterSheet({ visible }: Showing) {
    const sheet = useHandle<FilterSheetHandle>(visible, present, dismiss);
    return (
      <FiltersProvider>
        <Sheet bottomSheetRef={sheet} />
      </FiltersProvider>
    );
  };

function PromoCode({ visible }: Showing) {
  return (
    <PromoCodeSheet
      ref={useHandle<PromoCodeSheetHandle>(visible, (sheet) => sheet.present(deal, CODE, 15), dismiss)}
    />
  );
}

function PromoCodeReminder({ visible }: Showing) {
  const reminder = useHandle<PromoCodeReminderSheetHandle>(
    visible,
    (sheet) => sheet.present(deal, CODE),
    dismiss,
  );
  const countdown = useHandle<PromoCodeSheetHandle>(visible, doNothing, dismiss);
  return (
    <>
      <PromoCodeReminderSheet
        ref={reminder}
        onContinue={(chosen, code) => countdown.current?.present(chosen, code, 5)}
      />
      <PromoCodeSheet ref={countdown} />
    </>
  );
}

function ClaimingGuide({ visible }: Showing) {
  return (
    <DynamicGuideSheet
      ref={useHandle<DynamicGuideSheetHandle>(visible, (sheet) => sheet.present(deal), dismiss)}
    />
  );
}

function FunnelMore({ visible }: Showing) {
  const more = useHandle<FunnelMoreSheetHandle>(visible, (sheet) => sheet.present(deal, 0), dismiss);
  return <FunnelMoreSheet ref={more} onVariantSelect={doNothing} onSimilarSelect={doNothing} />;
}

function PromoVideo({ visible }: Showing) {
  return <PromoVideoSheet ref={useHandle<PromoVideoSheetHandle>(visible, present, dismiss)} />;
}

function Settings({ visible }: Showing) {
  const settings = useHandle<SettingsSheetHandle>(visible, present, (sheet) => sheet.close());
  return (
    <SettingsSheet ref={settings} title="Admin settings">
      <Line>Body supplied by the caller. This is the shared admin sheet shell.</Line>
    </SettingsSheet>
  );
}

/** The popups that the workbench mounts itself. A fixture replaces only what it names; the rest runs for real. */
export const LOCAL_POPUPS = {
  trustpilot: (showing) => <TrustPilotModal {...showing} section={ANALYTICS_SECTION} />,
  'app-store-review': (showing) => (
    <AppStoreReviewModal {...showing} dealContext={DEAL_IDS} source="dev_popups" />
  ),
  'review-survey': ({ visible, onClose }) =>
    visible && (
      <ReviewSurveyModal
        deal={deal}
        surveyData={{ ...DEAL_IDS, user_id: null, isFirstFeedback: false }}
        onClose={onClose}
      />
    ),
  'badge-unlock': badgeUnlock([badgeFixture]),
  'badge-unlock-multi': badgeUnlock(multiBadgeFixture),
  'badge-unlock-untiered': badgeUnlock([untieredBadgeFixture]),
  'community-forum-unlock': ({ visible, onClose }) =>
    visible && <CommunityForumUnlockOverlay forum={forumFixture} onEnter={doNothing} onDismissed={onClose} />,
  'badge-hero': ({ visible, onClose }) =>
    visible && (
      <BadgeHeroOverlay badge={badgeFixture} origin={{ x: 32, y: 160, size: 72 }} onClose={onClose} />
    ),
  badges: (showing) => (
    <BadgesSheet
      {...showing}
      badges={multiBadgeFixture}
      loading={false}
      loadError={false}
      onRetry={doNothing}
    />
  ),
  'community-intro': (showing) => (
    <CommunityIntroSheet
      {...showing}
      forums={[forumFixture]}
      guidesMoved
      showBadges
      badges={multiBadgeFixture}
      onViewBadges={doNothing}
      onDismissed={doNothing}
    />
  ),
  'promo-code': PromoCode,
  'promo-code-reminder': PromoCodeReminder,
  'dynamic-guide': ClaimingGuide,
  'funnel-more': FunnelMore,
  comments: (showing) => (
    <CommentsSheet
      {...showing}
      commentsApi={commentsApiStub}
      tracking={{ event: 'deal_comment', properties: { asin: deal.asin } }}
    />
  ),
  'giveaway-terms': (showing) => <GiveawayTermsBottomSheet {...showing} content={giveawayTermsFixture} />,
  'promo-video': PromoVideo,
  settings: Settings,
  'spin-wheel': (showing) => (
    <SpinWheelModal {...showing} bypassDailyLimit onWin={async () => ({ ok: true })} />
  ),
  'notification-permission': ({ visible, onClose }) => (
    <NotificationReenablePromptSheet
      visible={visible}
      onAccept={onClose}
      onCancel={onClose}
      onDismiss={onClose}
    />
  ),
  'community-composer': (showing) => (
    <CommunityComposerSheet
      {...showing}
      categories={communityCategoriesFixture}
      createPost={createCommunityPostStub}
      onCreated={doNothing}
    />
  ),
  filters: filterSheet(FiltersBottomSheet),
  'filters-base': filterSheet((sheet) => (
    <BaseFiltersBottomSheet {...sheet} title="Base filters shell">
      <Line>Fixture content for the shared filters sheet mechanic.</Line>
    </BaseFiltersBottomSheet>
  )),
  'filters-store': filterSheet(StoreBottomSheet),
  'filters-condition': filterSheet(ConditionBottomSheet),
  'filters-saved': filterSheet(SavedFiltersBottomSheet),
  'filters-sort': filterSheet(SortBottomSheet),
} satisfies Record<string, (showing: Showing) => ReactNode>;
