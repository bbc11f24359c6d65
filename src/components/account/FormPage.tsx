import type { PropsWithChildren } from 'react';
import { KeyboardAvoidingView, ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { AppText } from '@/components/design-system/AppText';
import { greys } from '@/components/design-system/greys';

const BAR_HEIGHT = 54;

/** One of the account's forms as a whole screen under the profile's bar. It makes room for the keyboard. */
export function FormPage({
  title,
  description,
  children,
}: PropsWithChildren<{ title: string; description: string }>) {
  const insets = useSafeAreaInsets();
  return (
    <KeyboardAvoidingView
      behavior="height"
      keyboardVerticalOffset={insets.top + BAR_HEIGHT}
      style={styles.screen}
    >
      <ScrollView
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={[styles.form, { paddingBottom: insets.bottom + 24 }]}
      >
        <View style={styles.header}>
          <AppText size="2xl" accessibilityRole="header" style={styles.title}>
            {title}
          </AppText>
          <AppText size={15} style={styles.description}>
            {description}
          </AppText>
        </View>
        {children}
      </ScrollView>
    </KeyboardAvoidingView>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: '#FFFFFF' },
  form: { width: '100%', maxWidth: 560, alignSelf: 'center', gap: 20, padding: 20 },
  header: { gap: 8 },
  title: { color: greys.title },
  description: { color: greys.body, lineHeight: 22 },
});
