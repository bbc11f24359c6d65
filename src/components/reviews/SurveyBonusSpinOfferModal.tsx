import { StyleSheet, View } from 'react-native';
import { useTranslations } from 'use-intl';

import { Gift } from '@/components/design-system/icons';
import { PromptDialogLayout } from '@/components/design-system/popup/prompt-dialog';
import { PrimaryAction } from '@/components/design-system/primary-action';
import { tints } from '@/components/design-system/tints';
import { useAnalytics } from '@/hooks/useAnalytics';
import { triggerSelection } from '@/lib/platform/haptics';

import { useWhenShown } from './useWhenShown';

interface Props {
  visible: boolean;
  onAccept: () => void;
  onClose: () => void;
  section?: string;
}

export function SurveyBonusSpinOfferModal({ visible, onAccept, onClose, section = 'mobile:top50' }: Props) {
  const t = useTranslations('components.interstitials.surveyBonusSpinOffer');
  const { track } = useAnalytics();
  const report = (what: string) =>
    void track(`survey_bonus_spin_offer_${what}`, { section, source: 'spin_wheel_modal' });
  useWhenShown(visible, () => report('shown'));

  const answer = (what: string, then: () => void) => () => {
    triggerSelection();
    report(what);
    then();
  };
  const skip = answer('dismissed', onClose);

  return (
    <PromptDialogLayout
      visible={visible}
      density="large"
      onRequestClose={skip}
      onDismiss={skip}
      dismissAccessibilityLabel={t('dismissAria')}
      testID="survey-bonus-spin-offer"
      headerArt={
        <View style={styles.ring}>
          <Gift size={44} color={tints.buttonOrange} />
        </View>
      }
      title={t('title')}
      body={t('body')}
      primaryAction={
        <PrimaryAction
          label={t('cta')}
          size="medium"
          onPress={answer('accepted', onAccept)}
          testID="survey-bonus-spin-offer-accept"
        />
      }
      secondaryActions={[{ label: t('skip'), onPress: skip, testID: 'survey-bonus-spin-offer-skip' }]}
    />
  );
}

const styles = StyleSheet.create({
  ring: {
    width: 88,
    height: 88,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 44,
    borderWidth: 3,
    borderColor: tints.buttonOrange,
    backgroundColor: '#FFF1E6',
  },
});
