import { StyleSheet, View } from 'react-native';
import { useTranslations } from 'use-intl';

import { AppText } from '@/components/design-system/AppText';
import { greys } from '@/components/design-system/greys';
import { Heart, HeartCrack, ShoppingBag, Star, ThumbsDown } from '@/components/design-system/icons';
import { tints } from '@/components/design-system/tints';

import { ScaleTouchableOpacity } from './motion';
import { formatSurveyRetailerName, type SurveyResponse } from '../survey/submission';

const OPTIONS = [
  { response: 'liked', text: 'likedIt', Icon: Heart, color: tints.buttonOrange, fill: tints.buttonOrange },
  { response: 'bought', text: 'boughtIt', Icon: ShoppingBag, color: '#16A34A', fill: 'none' },
  { response: 'didnt_work', text: 'didntWork', Icon: HeartCrack, color: greys.muted, fill: 'none' },
  { response: 'didnt_like', text: 'didntLikeIt', Icon: ThumbsDown, color: greys.muted, fill: 'none' },
] as const;

function Heading({ title, subtitle }: { title: string; subtitle?: string }) {
  return (
    <View style={styles.heading}>
      <AppText role="heading" size="xl" style={styles.title}>
        {title}
      </AppText>
      {subtitle && (
        <AppText size="sm" style={styles.subtitle}>
          {subtitle}
        </AppText>
      )}
    </View>
  );
}

function WideButton({ label, onPress }: { label: string; onPress: () => void }) {
  return (
    <ScaleTouchableOpacity accessibilityLabel={label} onPress={onPress} style={styles.wide}>
      <AppText size={15} style={styles.label}>
        {label}
      </AppText>
    </ScaleTouchableOpacity>
  );
}

export function QuestionStep({ onAnswer }: { onAnswer: (response: SurveyResponse) => void }) {
  const t = useTranslations('components.reviewSurveyBottomSheet');
  return (
    <View style={styles.step}>
      <Heading title={t('feedbackTitle')} subtitle={t('feedbackSubtitle')} />
      <View style={styles.tiles}>
        {OPTIONS.map(({ response, text, Icon, color, fill }) => (
          <ScaleTouchableOpacity
            key={response}
            accessibilityLabel={t(text)}
            onPress={() => onAnswer(response)}
            style={styles.tile}
          >
            <Icon size={30} color={color} fill={fill} />
            <AppText size={15} style={styles.label}>
              {t(text)}
            </AppText>
          </ScaleTouchableOpacity>
        ))}
      </View>
    </View>
  );
}

export function ReasonStep({
  merchantName,
  onReason,
}: {
  merchantName?: string | null;
  onReason: (reason: string) => void;
}) {
  const t = useTranslations('components.reviewSurveyBottomSheet');
  const retailerName = formatSurveyRetailerName(merchantName ?? '');
  const reasons = {
    bad_reviews: t('dislikeReasonBadReviews'),
    bad_retailer: retailerName
      ? t('dislikeReasonRetailer', { retailerName })
      : t('dislikeReasonRetailerGeneric'),
    changed_mind: t('dislikeReasonChangedMind'),
  };
  return (
    <View style={styles.step}>
      <ThumbsDown size={44} color={tints.buttonOrange} />
      <Heading title={t('dislikeReasonTitle')} />
      {Object.entries(reasons).map(([reason, label]) => (
        <WideButton key={reason} label={label} onPress={() => onReason(reason)} />
      ))}
    </View>
  );
}

export function TrustpilotStep({ onReview, onLater }: { onReview: () => void; onLater: () => void }) {
  const t = useTranslations('components.reviewSurveyBottomSheet');
  return (
    <View style={styles.step}>
      <Star size={44} color={tints.buttonOrange} fill={tints.buttonOrange} />
      <Heading title={t('trustpilotTitle')} subtitle={t('trustpilotSubtitle')} />
      <ScaleTouchableOpacity onPress={onReview} style={[styles.wide, styles.review]}>
        <Star size={18} color="#FFFFFF" fill="#FFFFFF" />
        <AppText size={15} style={[styles.label, { color: '#FFFFFF' }]}>
          {t('trustpilotCta')}
        </AppText>
      </ScaleTouchableOpacity>
      <WideButton label={t('maybeLater')} onPress={onLater} />
    </View>
  );
}

const button = {
  alignItems: 'center',
  justifyContent: 'center',
  gap: 8,
  padding: 12,
  borderRadius: 18,
  backgroundColor: greys.fill,
} as const;

const styles = StyleSheet.create({
  step: { alignItems: 'center', gap: 10 },
  heading: { gap: 4, marginBottom: 8 },
  title: { marginHorizontal: 28, fontWeight: '700', textAlign: 'center', color: greys.ink },
  subtitle: { textAlign: 'center', color: greys.muted },
  tiles: { alignSelf: 'stretch', flexDirection: 'row', flexWrap: 'wrap', gap: 10 },
  tile: { ...button, flexGrow: 1, flexBasis: '40%', minHeight: 104 },
  wide: { ...button, alignSelf: 'stretch', minHeight: 52 },
  review: { flexDirection: 'row', backgroundColor: tints.buttonOrange },
  label: { fontWeight: '600', textAlign: 'center', color: greys.charcoal },
});
