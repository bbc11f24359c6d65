import { memo, type Ref, useImperativeHandle, useRef } from 'react';
import { ActivityIndicator, Keyboard, Pressable, StyleSheet, type TextInput } from 'react-native';
import { useTranslations } from 'use-intl';

import { AppTextInput } from '@/components/design-system/AppTextInput';
import { greys } from '@/components/design-system/greys';
import { IconAction } from '@/components/design-system/icon-action';
import { Search, X } from '@/components/design-system/icons';

interface SearchBarProps {
  value: string;
  onChangeText: (text: string) => void;
  /** Gets the trimmed text, or an empty one when the field is cleared. */
  onSearch: (text: string) => void;
  placeholder?: string;
  variant?: 'pill';
  noOuterPadding?: boolean;
  autoFocus?: boolean;
  isLoading?: boolean;
  onFocus?: () => void;
  onBlur?: () => void;
  /** Called by the cross, which then also shows in an empty field. */
  onCancel?: () => void;
  ref?: Ref<TextInput>;
}

/** The search field of a header. Its host owns the text, and decides what a search leads to. */
export const SearchBar = memo(function SearchBar({
  value,
  onChangeText,
  onSearch,
  placeholder,
  variant,
  noOuterPadding,
  isLoading,
  onCancel,
  ref,
  ...fieldProps
}: SearchBarProps) {
  const t = useTranslations('components.home.llmSearchInterface');
  const field = useRef<TextInput>(null);
  useImperativeHandle(ref, () => field.current!, []);
  const focus = () => field.current?.focus();

  function submit() {
    Keyboard.dismiss();
    if (value.trim()) onSearch(value.trim());
  }

  function clear() {
    if (!value) return onCancel?.();
    onChangeText('');
    onSearch('');
    requestAnimationFrame(focus);
  }

  return (
    <Pressable
      accessible={false}
      tabIndex={-1}
      onPress={focus}
      style={[styles.bar, variant ? styles.pill : styles.plain, !noOuterPadding && styles.margin]}
    >
      <Search size={20} color={greys.muted} />
      <AppTextInput
        {...fieldProps}
        ref={field}
        value={value}
        onChangeText={onChangeText}
        onSubmitEditing={submit}
        placeholder={placeholder || t('genericPlaceholder')}
        accessibilityLabel={t('placeholder')}
        returnKeyType="search"
        style={styles.field}
        testID="search-bar-input"
      />
      {(!!value || !!onCancel) && (
        <IconAction size={32} hitSlop={10} accessibilityLabel={t('clearSearch')} onPress={clear}>
          <X size={18} color={greys.muted} />
        </IconAction>
      )}
      {isLoading && <ActivityIndicator size="small" color={greys.muted} />}
    </Pressable>
  );
});

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingLeft: 12, paddingRight: 8 },
  plain: { minHeight: 48, borderRadius: 14, backgroundColor: greys.fill },
  pill: {
    minHeight: 46,
    borderRadius: 999,
    borderWidth: 1,
    borderColor: greys.line,
    backgroundColor: '#fff',
    boxShadow: '0 2px 8px rgba(0, 0, 0, 0.08)',
  },
  margin: { marginHorizontal: 14, marginVertical: 8 },
  field: { flex: 1, minWidth: 0, alignSelf: 'stretch', padding: 0, fontSize: 16, color: greys.ink },
});
