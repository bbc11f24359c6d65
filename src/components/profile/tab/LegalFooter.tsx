import { StyleSheet, View } from 'react-native';
import { useTranslations } from 'use-intl';

import { AppText } from '@/components/design-system/AppText';
import { greys } from '@/components/design-system/greys';
import { TextLink } from '@/components/design-system/TextLink';
import { openWebPage } from '@/lib/navigation/openWebPage';
import { deviceInfo } from '@/lib/platform/deviceInfo';

const STATEMENTS = ['amazonContent', 'affiliateDisclosure', 'walmartAffiliateDisclosure'] as const;

/** The small print at the end of the tab. */
export function LegalFooter() {
  const t = useTranslations('components.layout.footer.legal');
  const { appVersion, buildNumber } = deviceInfo;

  function versionLine() {
    if (appVersion)
      return t('version', { version: buildNumber ? `${appVersion} (${buildNumber})` : appVersion });
    return buildNumber ? `Build ${buildNumber}` : t('versionUnavailable');
  }

  return (
    <View style={styles.footer}>
      {STATEMENTS.map((key) => (
        <AppText key={key} size="xs" style={styles.print}>
          {t(key)}
        </AppText>
      ))}
      <TextLink size="xs" style={styles.link} onPress={() => openWebPage('/affiliate-disclosure')}>
        {t('readFullDisclosure')}
      </TextLink>
      <AppText size="xs" style={[styles.print, styles.version]} testID="profile-app-version">
        {versionLine()}
      </AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  footer: { gap: 8, padding: 8 },
  print: { color: greys.muted, lineHeight: 17 },
  link: { alignSelf: 'flex-start', paddingVertical: 4, color: greys.body },
  version: { textAlign: 'center' },
});
