import { StyleSheet, View } from 'react-native';
import { useLocale, useTranslations } from 'use-intl';

import { AppText } from '@/components/design-system/AppText';
import { greys } from '@/components/design-system/greys';
import { CalendarDays, MapPin, Ticket, Users, Utensils } from '@/components/design-system/icons';
import { Colors } from '@/components/design-system/layout/Colors';
import { tints } from '@/components/design-system/tints';
import {
  type FoodDealClaimGroup,
  type FoodDealClaimText,
  formatFoodDealValidity,
  groupFoodDealClaimBlocks,
} from '@korvanta/utils/deals/foodDeals';

const DETAIL_ICONS = { valid: CalendarDays, region: MapPin, eligibility: Users, promoCode: Ticket };

/** How to claim a food deal, and what to know before going. Every text can be selected and copied. */
export function FoodDealClaim({ content: { blocks, details } }: { content: FoodDealClaimText }) {
  const t = useTranslations('components.deals.productDetailContent.foodDeal');
  const locale = useLocale();
  return (
    <View style={styles.claim}>
      {blocks.length > 0 && (
        <View style={[styles.panel, styles.card]}>
          <View style={styles.heading}>
            <View style={styles.emblem}>
              <Utensils size={20} color={Colors.light.tint} />
            </View>
            <AppText selectable size="lg" accessibilityRole="header" style={styles.strong}>
              {t('howToClaim')}
            </AppText>
          </View>
          {groupFoodDealClaimBlocks(blocks).map((group, index) => (
            <ClaimGroup key={index} group={group} isFirst={index === 0} />
          ))}
        </View>
      )}
      {details.length > 0 && (
        <View style={[styles.panel, styles.well]}>
          <AppText selectable accessibilityRole="header" style={styles.strong}>
            {t('offerDetails')}
          </AppText>
          {details.map(({ key, value }, index) => {
            const Icon = DETAIL_ICONS[key];
            return (
              <View key={index}>
                <View style={styles.label}>
                  <Icon size={16} color={greys.body} />
                  <AppText selectable size="sm" style={styles.strong}>
                    {t(`claimDetails.${key}`)}
                  </AppText>
                </View>
                <AppText selectable size="sm" style={[styles.text, styles.value]}>
                  {key === 'valid' ? formatFoodDealValidity(value, locale) : value}
                </AppText>
              </View>
            );
          })}
        </View>
      )}
    </View>
  );
}

function ClaimGroup({ group, isFirst }: { group: FoodDealClaimGroup; isFirst: boolean }) {
  if ('text' in group) {
    const style = group.kind === 'heading' ? [styles.strong, !isFirst && styles.apart] : styles.text;
    return (
      <AppText selectable style={style}>
        {group.text}
      </AppText>
    );
  }
  return group.items.map((item, index) => (
    <View key={index} style={styles.item}>
      <View style={group.kind === 'steps' ? styles.number : styles.dot}>
        {group.kind === 'steps' && (
          <AppText size="xs" style={styles.strong}>
            {index + 1}
          </AppText>
        )}
      </View>
      <AppText selectable style={styles.text}>
        {item}
      </AppText>
    </View>
  ));
}

const styles = StyleSheet.create({
  claim: { gap: 16 },
  panel: { gap: 12, padding: 16, borderRadius: 20 },
  card: { borderWidth: 1, borderColor: greys.line },
  well: { backgroundColor: greys.fill },
  heading: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  emblem: {
    width: 40,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 12,
    backgroundColor: tints.peach,
    transform: [{ rotate: '-5deg' }],
  },
  strong: { fontWeight: '700', color: greys.ink },
  apart: { marginTop: 6 },
  text: { flexShrink: 1, lineHeight: 24, color: greys.label },
  item: { flexDirection: 'row', gap: 10 },
  number: {
    width: 24,
    height: 24,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 12,
    backgroundColor: greys.fill,
  },
  dot: { width: 6, height: 6, margin: 9, borderRadius: 3, backgroundColor: Colors.light.tint },
  label: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  value: { marginLeft: 24 },
});
