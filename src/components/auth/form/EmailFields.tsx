import { StyleSheet, View } from 'react-native';
import { useTranslations } from 'use-intl';

import { AppPressable } from '@/components/design-system/AppPressable';
import { AppText } from '@/components/design-system/AppText';
import { AppTextInput } from '@/components/design-system/AppTextInput';
import { greys } from '@/components/design-system/greys';
import { Eye, EyeOffIcon } from '@/components/design-system/icons';
import { SheetTextInput } from '@/components/design-system/SheetTextInput';

import type { EmailAuth } from './useEmailAuth';

interface EmailFieldsProps {
  entries: EmailAuth;
  isNewAccount: boolean;
  isInSheet: boolean;
  onSubmit: () => void;
}

/** Name, address and password, and the way out for who has forgotten theirs. */
export function EmailFields({ entries, isNewAccount, isInSheet, onSubmit }: EmailFieldsProps) {
  const t = useTranslations('components.auth');
  const Field = isInSheet ? SheetTextInput : AppTextInput;
  const EyeIcon = entries.passwordVisible ? EyeOffIcon : Eye;

  return (
    <>
      {isNewAccount && (
        <Field
          style={styles.field}
          value={entries.fullName}
          onChangeText={entries.setFullName}
          accessibilityLabel={t('form.fields.fullName.label')}
          placeholder={t('form.fields.fullName.placeholder')}
          autoCapitalize="words"
          autoComplete="name"
        />
      )}
      <Field
        style={styles.field}
        value={entries.email}
        onChangeText={entries.setEmail}
        accessibilityLabel={t('form.fields.email.label')}
        placeholder={t('form.fields.email.placeholder')}
        autoCapitalize="none"
        autoComplete="email"
        autoCorrect={false}
        inputMode="email"
        testID="email-input"
      />
      <View>
        <Field
          style={[styles.field, styles.password]}
          value={entries.password}
          onChangeText={entries.setPassword}
          onSubmitEditing={onSubmit}
          accessibilityLabel={t('form.fields.password.label')}
          placeholder={t('form.fields.password.placeholder')}
          autoCapitalize="none"
          autoComplete={isNewAccount ? 'new-password' : 'current-password'}
          autoCorrect={false}
          enterKeyHint="go"
          secureTextEntry={!entries.passwordVisible}
          testID="password-input"
        />
        <AppPressable
          style={styles.eye}
          accessibilityRole="button"
          accessibilityLabel={t(entries.passwordVisible ? 'form.hidePassword' : 'form.showPassword')}
          onPress={() => entries.setPasswordVisible(!entries.passwordVisible)}
        >
          <EyeIcon size={20} color={greys.muted} />
        </AppPressable>
      </View>
      {!isNewAccount && entries.forgotError !== '' && (
        <AppText size="sm" role="alert" style={styles.error}>
          {entries.forgotError}
        </AppText>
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
  field: {
    height: 48,
    paddingHorizontal: 16,
    borderWidth: 1,
    borderColor: greys.outline,
    borderRadius: 14,
    borderCurve: 'continuous',
    fontSize: 16,
    color: greys.ink,
  },
  password: { paddingRight: 48 },
  eye: {
    position: 'absolute',
    right: 0,
    width: 48,
    height: 48,
    alignItems: 'center',
    justifyContent: 'center',
  },
  error: { color: '#DC2626' },
  forgot: { alignSelf: 'flex-end' },
  forgotText: { color: greys.body, fontWeight: '600' },
});
