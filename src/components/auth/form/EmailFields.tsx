import { useRef } from 'react';
import { StyleSheet, type TextInput } from 'react-native';
import { useTranslations } from 'use-intl';

import { AlertText } from '@/components/design-system/AlertText';
import { AppPressable } from '@/components/design-system/AppPressable';
import { AppText } from '@/components/design-system/AppText';
import { greys } from '@/components/design-system/greys';
import { tints } from '@/components/design-system/tints';

import { FormField, PasswordField } from '../FormField';
import type { EmailAuth } from './useEmailAuth';

const LEADS_ON = { enterKeyHint: 'next', submitBehavior: 'submit' } as const;

interface EmailFieldsProps {
  entries: EmailAuth;
  isNewAccount: boolean;
  onSubmit: () => void;
}

/** Name, address and password, and the way out for who has forgotten theirs. */
export function EmailFields({ entries, isNewAccount, onSubmit }: EmailFieldsProps) {
  const t = useTranslations('components.auth');
  const email = useRef<TextInput>(null);
  const password = useRef<TextInput>(null);
  return (
    <>
      {isNewAccount && (
        <FormField
          value={entries.fullName}
          onChangeText={entries.setFullName}
          accessibilityLabel={t('form.fields.fullName.label')}
          placeholder={t('form.fields.fullName.placeholder')}
          autoCapitalize="words"
          autoComplete="name"
          {...LEADS_ON}
          onSubmitEditing={() => email.current?.focus()}
        />
      )}
      <FormField
        ref={email}
        value={entries.email}
        onChangeText={entries.setEmail}
        accessibilityLabel={t('form.fields.email.label')}
        placeholder={t('form.fields.email.placeholder')}
        autoComplete="email"
        inputMode="email"
        {...LEADS_ON}
        onSubmitEditing={() => password.current?.focus()}
        testID="email-input"
      />
      <PasswordField
        ref={password}
        value={entries.password}
        onChangeText={entries.setPassword}
        onSubmitEditing={onSubmit}
        accessibilityLabel={t('form.fields.password.label')}
        placeholder={t('form.fields.password.placeholder')}
        autoComplete={isNewAccount ? 'new-password' : 'current-password'}
        enterKeyHint="go"
        testID="password-input"
      />
      {!isNewAccount && entries.forgotError !== '' && (
        <AlertText size="sm" style={styles.error}>
          {entries.forgotError}
        </AlertText>
      )}
      {!isNewAccount && (
        <AppPressable
          style={styles.forgot}
          hitSlop={12}
          accessibilityRole="button"
          onPress={() => void entries.sendResetLink()}
        >
          <AppText size="sm" style={styles.forgotText}>
            {t('forgotPassword')}
          </AppText>
        </AppPressable>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  error: { color: tints.red },
  forgot: { alignSelf: 'flex-end' },
  forgotText: { color: greys.body, fontWeight: '600' },
});
