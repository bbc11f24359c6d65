import { useBottomSheetInternal } from '@gorhom/bottom-sheet';
import { useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTranslations } from 'use-intl';

import { AlertText } from '@/components/design-system/AlertText';
import { AppPressable } from '@/components/design-system/AppPressable';
import { AppText } from '@/components/design-system/AppText';
import { AppTextInput } from '@/components/design-system/AppTextInput';
import { greys } from '@/components/design-system/greys';
import { Eye, EyeOffIcon } from '@/components/design-system/icons';
import { SheetTextInput } from '@/components/design-system/SheetTextInput';
import type { AppTextInputProps } from '@/components/design-system/textFieldProps';
import { tints } from '@/components/design-system/tints';

const HEIGHT = 48;

interface FormFieldProps extends AppTextInputProps {
  /** Stands over the field and names it; without one the field needs its `accessibilityLabel`. */
  label?: string;
  /** What is wrong with the entry. */
  message?: string;
  /** A button at the end of the field. */
  trailing?: ReactNode;
}

/** A text field of the account's forms, in a sheet or on a page. It leaves capitals and spelling as typed. */
export function FormField({ label, message, trailing, ...input }: FormFieldProps) {
  const Input = useBottomSheetInternal(true) ? SheetTextInput : AppTextInput;
  return (
    <View style={styles.block}>
      {!!label && (
        <AppText size="sm" style={styles.label}>
          {label}
        </AppText>
      )}
      <View>
        <Input
          accessibilityLabel={label}
          autoCapitalize="none"
          autoCorrect={false}
          {...input}
          style={[styles.field, !!trailing && styles.beforeButton, !!message && styles.faulty]}
        />
        {trailing}
      </View>
      {!!message && (
        <AlertText size="sm" style={styles.message}>
          {message}
        </AlertText>
      )}
    </View>
  );
}

/** Hides its text until its eye is pressed. */
export function PasswordField(props: Omit<FormFieldProps, 'trailing'>) {
  const t = useTranslations('components.auth.form');
  const [isShown, setIsShown] = useState(false);
  const EyeIcon = isShown ? EyeOffIcon : Eye;
  const eye = (
    <AppPressable
      style={styles.eye}
      accessibilityRole="button"
      accessibilityLabel={t(isShown ? 'hidePassword' : 'showPassword')}
      onPress={() => setIsShown(!isShown)}
    >
      <EyeIcon size={20} color={greys.muted} />
    </AppPressable>
  );
  return (
    <FormField
      autoComplete="current-password"
      // A wrong one is corrected where it stands.
      submitBehavior={props.onSubmitEditing && 'submit'}
      {...props}
      secureTextEntry={!isShown}
      trailing={eye}
    />
  );
}

const styles = StyleSheet.create({
  block: { gap: 6 },
  label: { color: greys.label, fontWeight: '600' },
  field: {
    height: HEIGHT,
    paddingHorizontal: 16,
    borderWidth: 1,
    borderColor: greys.outline,
    borderRadius: 14,
    borderCurve: 'continuous',
    backgroundColor: '#FFFFFF',
    fontSize: 16,
    color: greys.ink,
  },
  beforeButton: { paddingRight: HEIGHT - 10 },
  faulty: { borderColor: tints.red },
  message: { color: tints.red },
  eye: {
    position: 'absolute',
    right: 0,
    width: HEIGHT,
    height: HEIGHT,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
