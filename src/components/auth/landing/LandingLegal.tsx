import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTranslations } from 'use-intl';

import { AppText } from '@/components/design-system/AppText';
import { greys } from '@/components/design-system/greys';
import { TextLink } from '@/components/design-system/TextLink';
import { AppInfoModal } from '@/components/profile/AppInfoModal';
import { useAnalytics } from '@/hooks/useAnalytics';
import { openWebPage } from '@/lib/navigation/openWebPage';

/** The small print under the landing's buttons. */
export function LandingLegal() {
  const t = useTranslations('components.auth.landing');
  const tLegal = useTranslations('components.layout.footer.legal');
  const { track } = useAnalytics();
  const [isInfoShown, setIsInfoShown] = useState(false);

  function showInfo() {
    void track('auth_landing_app_info_pressed');
    setIsInfoShown(true);
  }

  return (
    <View>
      <AppText size={11} style={styles.disclosure}>
        {tLegal('affiliateDisclosureShort')}...{' '}
        <TextLink size={11} style={styles.quiet} onPress={() => openWebPage('/affiliate-disclosure')}>
          {tLegal('readFullDisclosure')}
        </TextLink>
      </AppText>
      <View style={styles.links}>
        <TextLink size="xs" style={styles.link} onPress={() => openWebPage('/terms')}>
          {t('legal.terms')}
        </TextLink>
        <TextLink size="xs" style={styles.link} onPress={() => openWebPage('/privacy')}>
          {t('legal.privacy')}
        </TextLink>
        <TextLink size="xs" style={styles.link} accessibilityRole="button" onPress={showInfo}>
          {t('appInfo')}
        </TextLink>
      </View>
      <AppInfoModal visible={isInfoShown} onClose={() => setIsInfoShown(false)} />
    </View>
  );
}

const styles = StyleSheet.create({
  disclosure: { color: greys.body, textAlign: 'center', lineHeight: 16 },
  quiet: { color: greys.body },
  links: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', columnGap: 16 },
  link: { paddingVertical: 8, color: greys.body },
});
