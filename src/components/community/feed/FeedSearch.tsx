import { ActivityIndicator, Keyboard, StyleSheet, View } from 'react-native';
import { useTranslations } from 'use-intl';

import { AppPressable } from '@/components/design-system/AppPressable';
import { AppTextInput } from '@/components/design-system/AppTextInput';
import { GlassControl } from '@/components/design-system/GlassControl';
import { GlassSurface } from '@/components/design-system/GlassSurface';
import { HelpCircle, Search, XCircle } from '@/components/design-system/icons';
import { SEARCH_BAR_HOME_HEIGHT } from '@/components/search/SearchBarHome';

import { COMMUNITY_INK, COMMUNITY_MUTED } from '../palette';

interface Props {
  text: string;
  isSearching: boolean;
  onChangeText: (text: string) => void;
  onShowTutorial?: () => void;
}

const RADIUS = SEARCH_BAR_HOME_HEIGHT / 2;

export function FeedSearch({ text, isSearching, onChangeText, onShowTutorial }: Props) {
  const t = useTranslations('components.pages.community');
  return (
    <View style={styles.row}>
      <GlassSurface borderRadius={RADIUS} style={styles.field} contentStyle={styles.fieldContent}>
        <Search size={19} color={COMMUNITY_MUTED} />
        <AppTextInput
          testID="community-search-input"
          accessibilityLabel={t('search.label')}
          placeholder={t('search.placeholder')}
          value={text}
          onChangeText={onChangeText}
          onSubmitEditing={Keyboard.dismiss}
          returnKeyType="search"
          autoCorrect={false}
          autoCapitalize="none"
          style={styles.input}
        />
        {isSearching && <ActivityIndicator aria-hidden size="small" color={COMMUNITY_MUTED} />}
        {!isSearching && text !== '' && (
          <AppPressable
            accessibilityRole="button"
            accessibilityLabel={t('search.clear')}
            testID="community-search-clear"
            hitSlop={10}
            onPress={() => onChangeText('')}
          >
            <XCircle size={20} color={COMMUNITY_MUTED} />
          </AppPressable>
        )}
      </GlassSurface>
      {onShowTutorial && (
        <GlassControl
          accessibilityLabel={t('intro.replay')}
          testID="community-tutorial-replay"
          borderRadius={RADIUS}
          onPress={onShowTutorial}
          style={styles.help}
          contentStyle={styles.helpContent}
        >
          <HelpCircle size={22} color={COMMUNITY_INK} />
        </GlassControl>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 8, height: SEARCH_BAR_HOME_HEIGHT },
  field: { flex: 1 },
  fieldContent: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 14 },
  input: { flex: 1, minWidth: 0, alignSelf: 'stretch', padding: 0, fontSize: 16, color: COMMUNITY_INK },
  help: { width: SEARCH_BAR_HOME_HEIGHT, height: SEARCH_BAR_HOME_HEIGHT },
  helpContent: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});
