import { StyleSheet, View } from 'react-native';
import { useTranslations } from 'use-intl';

import { AlertText } from '@/components/design-system/AlertText';
import { AppPressable } from '@/components/design-system/AppPressable';
import { AppText } from '@/components/design-system/AppText';
import { Entrance } from '@/components/design-system/Entrance';
import { FilterOptionCard } from '@/components/design-system/filters/filter-option-card';
import { greys } from '@/components/design-system/greys';
import { Check, ChevronLeft, HelpCircle, X } from '@/components/design-system/icons';
import { PrimaryAction } from '@/components/design-system/primary-action';
import { RadioCard } from '@/components/design-system/radio-card';
import { tints } from '@/components/design-system/tints';
import { ITALIC } from '@/components/design-system/typography';
import type { Memberships } from '@/lib/preferences/shoppingPreferences';
import { FAVORITE_STORE_KEYS, type FavoriteStoreKey } from '@korvanta/constants';

import { StoreAvatar } from './StoreAvatar';
import { toggled } from './toggled';
import { useCompactLayout } from './useCompactLayout';

const ANSWERS = [
  { answer: 'yes', icon: Check },
  { answer: 'no', icon: X },
  { answer: 'not_sure', icon: HelpCircle },
] as const;

const STORE_OF = { amazon_prime: 'amazon', walmart_plus: 'walmart' } as const;

interface ShoppingPreferencesStepProps {
  question: 'stores' | 'memberships';
  title: string;
  subtitle: string;
  /** In the order in which they were picked. */
  stores: readonly FavoriteStoreKey[];
  memberships: Memberships;
  /** 1 when the tutorial moved forward onto this page, -1 when it moved back. */
  direction: number;
  onStoresChange: (stores: FavoriteStoreKey[]) => void;
  onMembershipsChange: (memberships: Memberships) => void;
  onContinue: () => void;
  onSkip: () => void;
  onBack: () => void;
  saveError?: boolean;
}

/** A page of the tutorial that asks one question. The answers are the tutorial's to keep. */
export function ShoppingPreferencesStep(props: ShoppingPreferencesStepProps) {
  const { question, title, subtitle, direction, onContinue, onSkip, onBack, saveError } = props;
  const t = useTranslations('components.tutorialBottomSheet');

  return (
    <Entrance x={direction * 16} duration={220} testID={`onboarding-${question}`} style={styles.step}>
      <View style={styles.heading}>
        <AppText size="2xl" accessibilityRole="header" style={styles.title}>
          {title}
        </AppText>
        <AppText style={[styles.subtitle, question === 'memberships' && styles.italic]}>{subtitle}</AppText>
        {question === 'stores' && (
          <AppText size="sm" style={styles.note}>
            {t('slides.favoriteStores.hint')}
          </AppText>
        )}
      </View>
      {question === 'stores' ? (
        <StoreChoices {...props} />
      ) : (
        <View style={styles.groups}>
          <MembershipChoices {...props} membership="amazon_prime" />
          <Entrance y={8} duration={200} delay={60}>
            <MembershipChoices {...props} membership="walmart_plus" />
          </Entrance>
        </View>
      )}
      {saveError && (
        <AlertText size="sm" style={styles.failure}>
          {t('preferencesSaveError')}
        </AlertText>
      )}
      <View>
        <PrimaryAction
          variant="orange"
          size="medium"
          label={t('buttons.continue')}
          onPress={() => onContinue()}
          testID="onboarding-preferences-continue"
        />
        <View style={styles.footer}>
          <AppPressable
            accessibilityRole="button"
            onPress={() => onBack()}
            style={styles.quietButton}
            testID="onboarding-preferences-back"
          >
            <ChevronLeft size={18} color={greys.muted} />
            <AppText size="sm" style={styles.quietLabel}>
              {t('buttons.back')}
            </AppText>
          </AppPressable>
          <AppPressable
            accessibilityRole="button"
            onPress={() => onSkip()}
            style={styles.quietButton}
            testID="onboarding-preferences-skip"
          >
            <AppText size="sm" style={styles.quietLabel}>
              {t('buttons.skipForNow')}
            </AppText>
          </AppPressable>
        </View>
      </View>
    </Entrance>
  );
}

function StoreChoices({ stores, onStoresChange }: ShoppingPreferencesStepProps) {
  const t = useTranslations('components.tutorialBottomSheet.slides.favoriteStores');
  const isCompact = useCompactLayout();
  return (
    <>
      <View style={styles.grid}>
        {FAVORITE_STORE_KEYS.map((store) => (
          <FilterOptionCard
            key={store}
            density="inline"
            label={t(`stores.${store}`)}
            leading={<StoreAvatar store={store} small />}
            selected={stores.includes(store)}
            onPress={() => onStoresChange(toggled(stores, store))}
            style={{ width: isCompact ? '100%' : '48.5%' }}
            testID={`onboarding-store-${store}`}
          />
        ))}
      </View>
      <AppText size="sm" accessibilityLiveRegion="polite" style={styles.note}>
        {stores.length > 0 ? t('selected', { count: stores.length }) : t('empty')}
      </AppText>
    </>
  );
}

function MembershipChoices({
  membership,
  memberships,
  onMembershipsChange,
}: ShoppingPreferencesStepProps & { membership: keyof Memberships }) {
  const t = useTranslations('components.tutorialBottomSheet.slides.memberships');
  const isCompact = useCompactLayout();
  const name = t(membership);
  return (
    <View style={styles.group}>
      <View style={styles.groupHeading}>
        <StoreAvatar store={STORE_OF[membership]} small />
        <AppText size="lg" accessibilityRole="header" style={styles.groupTitle}>
          {name}
        </AppText>
      </View>
      <View
        accessibilityRole="radiogroup"
        accessibilityLabel={name}
        style={[styles.answers, !isCompact && styles.sideBySide]}
      >
        {ANSWERS.map(({ answer, icon }) => (
          <RadioCard
            key={answer}
            layout={isCompact ? 'row' : 'choice'}
            icon={icon}
            label={t(`answers.${answer}`)}
            accessibilityLabel={t('answerLabel', { membership: name, answer: t(`answers.${answer}`) })}
            selected={memberships[membership] === answer}
            onPress={() => onMembershipsChange({ ...memberships, [membership]: answer })}
            style={!isCompact && styles.equalShare}
            testID={`onboarding-${membership}-${answer}`}
          />
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  step: { width: '100%', gap: 16 },
  heading: { gap: 6 },
  title: { lineHeight: 31, color: greys.title, textAlign: 'center' },
  subtitle: { lineHeight: 24, color: greys.body, textAlign: 'center' },
  italic: ITALIC,
  note: { color: greys.muted, textAlign: 'center' },
  grid: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', rowGap: 10 },
  groups: { gap: 18 },
  group: { gap: 10 },
  groupHeading: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  groupTitle: { color: greys.ink, fontWeight: '700' },
  answers: { gap: 8 },
  sideBySide: { flexDirection: 'row' },
  equalShare: { flex: 1, minWidth: 0 },
  failure: { color: tints.red, textAlign: 'center' },
  footer: { flexDirection: 'row', justifyContent: 'space-between', marginTop: 6 },
  quietButton: { flexDirection: 'row', alignItems: 'center', gap: 2, minWidth: 60, minHeight: 44 },
  quietLabel: { color: greys.muted, fontWeight: '600' },
});
