import { StyleSheet, View } from 'react-native';
import { useTranslations } from 'use-intl';

import { GlassControl } from '@/components/design-system/GlassControl';
import { GlassSearchField } from '@/components/design-system/GlassSearchField';
import { HelpCircle } from '@/components/design-system/icons';
import { SEARCH_BAR_HOME_HEIGHT } from '@/components/search/SearchBarHome';

import { COMMUNITY_INK } from '../palette';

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
      <GlassSearchField
        height={SEARCH_BAR_HOME_HEIGHT}
        testID="community-search-input"
        accessibilityLabel={t('search.label')}
        placeholder={t('search.placeholder')}
        autoCapitalize="none"
        value={text}
        onChangeText={onChangeText}
        isSearching={isSearching}
        clearLabel={t('search.clear')}
        clearTestID="community-search-clear"
      />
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
  help: { width: SEARCH_BAR_HOME_HEIGHT, height: SEARCH_BAR_HOME_HEIGHT },
  helpContent: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});
