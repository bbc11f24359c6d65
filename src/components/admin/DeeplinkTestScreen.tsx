import { useRouter, type Href } from 'expo-router';
import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';

import { redirectSystemPath } from '@/components/app-shell/redirectSystemPath';
import { AppButton } from '@/components/design-system/AppButton';
import { AppText } from '@/components/design-system/AppText';
import { AppTextInput } from '@/components/design-system/AppTextInput';
import { greys } from '@/components/design-system/greys';

/** Treats a typed link as one that the phone hands to the running app: shows its route, and opens it. */
export function DeeplinkTestScreen() {
  const router = useRouter();
  const [link, setLink] = useState('');
  const [route, setRoute] = useState<string>();

  const changeLink = (text: string) => {
    setLink(text);
    setRoute(undefined);
  };

  return (
    <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.screen}>
      <AppText size="2xl" accessibilityRole="header" style={styles.title}>
        Deeplink Test
      </AppText>
      <AppTextInput
        accessibilityLabel="Link"
        placeholder="korvanta://top"
        autoCapitalize="none"
        autoCorrect={false}
        multiline
        value={link}
        onChangeText={changeLink}
        style={styles.link}
      />
      <AppButton
        label="Find its route"
        onPress={() => setRoute(redirectSystemPath({ path: link.trim(), initial: false }))}
      />
      {route !== undefined && (
        <AppText selectable testID="mapped-route" style={styles.route}>
          {route || 'None: the attribution service opens this link.'}
        </AppText>
      )}
      {!!route && (
        <AppButton label="Open" variant="secondary" onPress={() => router.navigate(route as Href)} />
      )}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  screen: { padding: 16, gap: 16 },
  title: { fontWeight: '700', color: greys.ink },
  link: {
    minHeight: 88,
    padding: 12,
    borderWidth: 1,
    borderColor: greys.outline,
    borderRadius: 12,
    fontSize: 16,
    textAlignVertical: 'top',
    color: greys.ink,
  },
  route: { color: greys.ink },
});
