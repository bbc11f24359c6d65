import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { PreferencesOverview } from './PreferencesOverview';
import { PreferencesSheet } from './PreferencesSheet';
import { PreferencesSkeleton } from './PreferencesSkeleton';
import { type Section, usePreferencesEditor } from './usePreferencesEditor';

export function PreferencesEditor({ firstSection }: { firstSection?: Section }) {
  const { isLoaded, saved, draft, section, message, open, close, change, save } =
    usePreferencesEditor(firstSection);
  // The sheet keeps its section while it slides away.
  const [sheetSection, setSheetSection] = useState(section);
  if (section && section !== sheetSection) setSheetSection(section);

  if (!isLoaded) return <PreferencesSkeleton />;
  return (
    <View style={styles.page} testID="shopping-preferences">
      <View aria-hidden={!!section} style={styles.page}>
        <PreferencesOverview answers={saved} message={message} onOpen={open} />
      </View>
      {sheetSection && (
        <PreferencesSheet
          visible={!!section}
          section={sheetSection}
          draft={draft}
          hasFailed={message === 'saveError'}
          onChange={change}
          onSave={save}
          onClose={close}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: '#FFFFFF' } });
