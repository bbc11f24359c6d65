import createIconSet from '@expo/vector-icons/createIconSet';
import { StyleSheet } from 'react-native';

import { AppPressable } from '@/components/design-system/AppPressable';
import { greys } from '@/components/design-system/greys';
import { LinkIcon } from '@/components/design-system/icons';
import { openUrl } from '@/lib/platform/openUrl';

import { isOpenableCreatorLink, serviceOfLink, SOCIAL_SERVICES } from './socialLinks';

const Logo = createIconSet(
  Object.fromEntries(SOCIAL_SERVICES.map(({ name, glyph }) => [name, glyph])),
  'ionicons',
  require('@expo/vector-icons/build/vendor/react-native-vector-icons/Fonts/Ionicons.ttf'),
);

export function SocialLinkIcon({
  url,
  isDarkBg,
  textColor,
}: {
  url: string;
  isDarkBg: boolean;
  textColor: string;
}) {
  const service = serviceOfLink(url);
  const glyph = { size: 16, color: isDarkBg ? textColor : greys.muted };

  function open() {
    if (isOpenableCreatorLink(url)) openUrl(url).catch(() => {});
  }

  return (
    <AppPressable
      accessibilityRole="link"
      accessibilityLabel={service ?? url}
      hitSlop={{ top: 7, bottom: 7, left: 3, right: 3 }}
      onPress={open}
      style={[styles.chip, { backgroundColor: isDarkBg ? 'rgba(255, 255, 255, 0.2)' : greys.fill }]}
    >
      {service ? <Logo name={service} {...glyph} /> : <LinkIcon {...glyph} />}
    </AppPressable>
  );
}

const styles = StyleSheet.create({
  chip: { width: 30, height: 30, borderRadius: 15, alignItems: 'center', justifyContent: 'center' },
});
