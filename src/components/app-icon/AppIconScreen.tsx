import { Image } from 'expo-image';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useTranslations } from 'use-intl';

import { AppPressable } from '@/components/design-system/AppPressable';
import { AppText } from '@/components/design-system/AppText';
import { greys } from '@/components/design-system/greys';
import { ORANGE_CTA_FACE } from '@/components/design-system/raisedButtonTokens';
import { tints } from '@/components/design-system/tints';
import { APP_ICON_PREVIEWS, PRIMARY_APP_ICON_PREVIEW } from '@/constants/appIconPreviews';
import { useAuth } from '@/hooks/useAuth';
import { useOneAtATime } from '@/hooks/useOneAtATime';
import { getAppIconName, supportsAlternateIcons } from '@/lib/platform/alternateIcons';
import { useAppIconConfig } from '@/stores/app-config-store';
import { reportException } from '@korvanta/utils/crashReporter';

import {
  clearUserAppIconChoice,
  getUserAppIconChoice,
  setUserAppIconChoice,
  syncAppIcon,
} from './appIconChoice';
import { USER_SELECTABLE_APP_ICONS } from './appIcons';

const STYLES = USER_SELECTABLE_APP_ICONS.filter(({ devOnly }) => !devOnly);

export function AppIconScreen() {
  const t = useTranslations('components.profile.appIconPicker');
  const { bottom } = useSafeAreaInsets();
  const config = useAppIconConfig();
  const { user } = useAuth();
  const { isBusy, run } = useOneAtATime();
  const [selected, setSelected] = useState(() => getUserAppIconChoice() ?? getAppIconName());
  const [hasChoice, setHasChoice] = useState(() => getUserAppIconChoice() !== undefined);

  async function pick(name: string | null) {
    if (!(await setUserAppIconChoice(name))) return;
    setSelected(name);
    setHasChoice(true);
  }

  async function reset() {
    clearUserAppIconChoice();
    await syncAppIcon(config, user?.id);
    setSelected(getAppIconName());
    setHasChoice(false);
  }

  if (!supportsAlternateIcons) {
    return (
      <View style={[styles.page, styles.unsupported]}>
        <AppText style={[styles.description, styles.centered]}>{t('unsupported')}</AppText>
      </View>
    );
  }

  const tiles = [
    { name: null, label: t('primary') },
    ...STYLES.map(({ name, slug }) => ({
      name,
      label: t('styleLabel', { number: Number(slug.split('-').at(-1)) }),
    })),
  ];
  return (
    <ScrollView style={styles.page} contentContainerStyle={[styles.content, { paddingBottom: bottom + 24 }]}>
      <AppText size="sm" style={styles.description}>
        {t('description')}
      </AppText>
      <View accessibilityRole="radiogroup" style={styles.grid}>
        {tiles.map(({ name, label }) => (
          <AppPressable
            key={name}
            accessibilityRole="radio"
            accessibilityLabel={label}
            accessibilityState={{ checked: name === selected }}
            disabled={isBusy}
            onPress={() => run(() => pick(name), reportException)}
            style={styles.tile}
          >
            <View style={[styles.frame, name === selected && styles.selectedFrame]}>
              <Image
                alt=""
                source={(name && APP_ICON_PREVIEWS[name]) || PRIMARY_APP_ICON_PREVIEW}
                style={styles.picture}
              />
            </View>
            <AppText
              size={13}
              numberOfLines={1}
              style={name === selected ? styles.selectedLabel : styles.label}
            >
              {label}
            </AppText>
          </AppPressable>
        ))}
      </View>
      {hasChoice && (
        <AppPressable
          accessibilityRole="button"
          disabled={isBusy}
          onPress={() => run(reset, reportException)}
          style={styles.reset}
        >
          <AppText size="sm" style={styles.resetLabel}>
            {t('reset')}
          </AppText>
        </AppPressable>
      )}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#FFFFFF' },
  unsupported: { justifyContent: 'center', padding: 32 },
  centered: { textAlign: 'center' },
  content: { width: '100%', maxWidth: 560, alignSelf: 'center', gap: 20, padding: 20 },
  description: { lineHeight: 21, color: greys.muted },
  grid: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', rowGap: 16 },
  tile: { width: '30%', alignItems: 'center', gap: 4 },
  frame: { padding: 3, borderWidth: 2.5, borderColor: 'transparent', borderRadius: 22 },
  selectedFrame: { borderColor: ORANGE_CTA_FACE },
  picture: { width: 72, height: 72, borderRadius: 17 },
  label: { color: greys.muted },
  selectedLabel: { color: tints.deepOrange, fontWeight: '600' },
  reset: {
    minHeight: 48,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: greys.outline,
    borderRadius: 999,
  },
  resetLabel: { color: greys.ink, fontWeight: '600' },
});
