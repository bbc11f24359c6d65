import { BottomSheetScrollView } from '@gorhom/bottom-sheet';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useTranslations } from 'use-intl';

import { AppPressable } from '@/components/design-system/AppPressable';
import { AppText } from '@/components/design-system/AppText';
import { greys } from '@/components/design-system/greys';
import { Check } from '@/components/design-system/icons';
import { PrimaryAction } from '@/components/design-system/primary-action';
import { AppBottomSheet } from '@/components/design-system/sheet/AppBottomSheet';
import { SheetTextInput } from '@/components/design-system/SheetTextInput';
import { tints } from '@/components/design-system/tints';
import { showToast } from '@/components/design-system/toast';
import { useAnalytics } from '@/hooks/useAnalytics';
import { useAuth } from '@/hooks/useAuth';
import { useOneAtATime } from '@/hooks/useOneAtATime';
import { logCommunityFailure } from '@/lib/community/logCommunityFailure';
import {
  COMMUNITY_REPORT_DETAILS_MAX_LEN,
  COMMUNITY_REPORT_REASONS,
  type CommunityReportReason,
  reportFailureMessage,
} from '@/lib/community/reports';
import { triggerSelection, triggerSuccessNotification } from '@/lib/platform/haptics';
import { api, type CommunityPost } from '@korvanta/api';
import { COMMUNITY_EVENTS, type CommunitySource, postEventProperties } from '@korvanta/community-analytics';

import { COMMUNITY_CARD, COMMUNITY_INK } from './palette';
import { SheetHeading, sheetStyles, useSheetOpening } from './sheets/sheetParts';
import { forgetClosed, useUnsent } from './sheets/useUnsent';

export type CommunityReportTarget =
  { type: 'post'; post: CommunityPost } | { type: 'comment'; commentId: string; postId: string };

interface ReportDraft {
  reason: CommunityReportReason | null;
  details: string;
}

const NOTHING: ReportDraft = { reason: null, details: '' };

interface Props {
  target: CommunityReportTarget;
  source: CommunitySource;
  /** The sheet has closed, by whatever means. */
  onDismiss: () => void;
}

/** Opens when it is mounted. Closing it does not take back a report that is on its way. */
export function CommunityReportSheet({ target, source, onDismiss }: Props) {
  const t = useTranslations('components.pages.community.report');
  const insets = useSafeAreaInsets();
  const { track } = useAnalytics();
  const { visible, close } = useSheetOpening();
  const authorId = useAuth().user?.id;
  const purpose = `report ${target.type === 'post' ? target.post.id : target.commentId}`;
  const [draft, setDraft] = useUnsent(authorId, purpose, NOTHING);
  const { reason, details } = draft;
  const { isBusy: isSending, run } = useOneAtATime();
  const title = t(target.type === 'post' ? 'title' : 'commentTitle');

  async function report(reason: CommunityReportReason) {
    if (target.type === 'post') {
      await api.community.reportPost(target.post.id, { reason, details });
      track(COMMUNITY_EVENTS.postReported, { ...postEventProperties(target.post, source), reason });
    } else {
      await api.community.reportComment(target.commentId, { reason, details });
      track(COMMUNITY_EVENTS.commentReported, {
        comment_id: target.commentId,
        post_id: target.postId,
        reason,
        source,
      });
    }
  }

  async function submit() {
    if (!reason) return;
    await report(reason);
    void triggerSuccessNotification();
    showToast(t('thanks'), { tone: 'neutral' });
    close();
  }

  function sayItFailed(error: unknown) {
    logCommunityFailure('post report', error);
    showToast(t(reportFailureMessage(error)), { tone: 'error' });
  }

  function handleClosed() {
    forgetClosed(authorId, purpose);
    onDismiss();
  }

  return (
    <AppBottomSheet visible={visible} dismissible={!isSending} onClose={close} onClosed={handleClosed}>
      <BottomSheetScrollView
        testID="community-report"
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={[sheetStyles.content, { paddingBottom: insets.bottom + 16 }]}
      >
        <SheetHeading
          title={title}
          subtitle={t('subtitle')}
          onClose={close}
          closeTestID="community-report-close"
        />
        <View accessibilityRole="radiogroup" accessibilityLabel={title} style={styles.reasons}>
          {COMMUNITY_REPORT_REASONS.map((choice) => (
            <AppPressable
              key={choice}
              accessibilityRole="radio"
              accessibilityState={{ checked: choice === reason, disabled: isSending }}
              testID={`community-report-reason-${choice}`}
              disabled={isSending}
              onPress={() => {
                void triggerSelection();
                setDraft({ ...draft, reason: choice });
              }}
              style={[styles.reason, choice === reason && styles.chosen]}
            >
              <AppText size={15} style={styles.label}>
                {t(`reasons.${choice}`)}
              </AppText>
              {choice === reason && <Check size={20} color={tints.strongOrange} />}
            </AppPressable>
          ))}
        </View>
        <SheetTextInput
          testID="community-report-details"
          accessibilityLabel={t('detailsPlaceholder')}
          placeholder={t('detailsPlaceholder')}
          value={details}
          onChangeText={(text) => setDraft({ ...draft, details: text })}
          maxLength={COMMUNITY_REPORT_DETAILS_MAX_LEN}
          readOnly={isSending}
          multiline
          returnKeyType="done"
          submitBehavior="blurAndSubmit"
          style={[sheetStyles.field, styles.details]}
        />
        <PrimaryAction
          testID="community-report-submit"
          label={t('submit')}
          loading={isSending}
          disabled={!reason}
          onPress={() => void run(submit, sayItFailed)}
        />
      </BottomSheetScrollView>
    </AppBottomSheet>
  );
}

const styles = StyleSheet.create({
  reasons: { gap: 8 },
  reason: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    minHeight: 48,
    paddingHorizontal: 14,
    borderRadius: 16,
    borderWidth: 1,
    borderColor: greys.line,
    backgroundColor: COMMUNITY_CARD,
  },
  chosen: { borderColor: '#FDBA74', backgroundColor: tints.faintOrange },
  label: { flex: 1, fontWeight: '600', color: COMMUNITY_INK },
  details: { minHeight: 72, maxHeight: 140, textAlignVertical: 'top' },
});
