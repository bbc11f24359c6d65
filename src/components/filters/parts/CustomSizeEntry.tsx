import { useState } from 'react';
import { type HostInstance, Keyboard, StyleSheet, View } from 'react-native';
import { useTranslations } from 'use-intl';

import { AppPressable } from '@/components/design-system/AppPressable';
import { AppText } from '@/components/design-system/AppText';
import { FilterPill } from '@/components/design-system/filters/FilterPill';
import { greys } from '@/components/design-system/greys';
import { PlusIcon } from '@/components/design-system/icons';
import { SheetTextInput } from '@/components/design-system/SheetTextInput';
import { TextLink } from '@/components/design-system/TextLink';
import { MAX_SIZE_INPUT_LENGTH } from '@korvanta/utils/deals/preferredSizes';

export interface CustomSizeEntryProps {
  isFull: boolean;
  onAdd: (size: string) => void;
  /** The field when it gains the focus, to be kept above the keyboard; null when it loses it. */
  onInputFocus?: (input: HostInstance | null) => void;
}

/** For a size that no group offers. */
export function CustomSizeEntry({ isFull, onAdd, onInputFocus }: CustomSizeEntryProps) {
  const t = useTranslations('components.filters.sizeFilter');
  const [isOpen, setIsOpen] = useState(false);
  const [text, setText] = useState('');

  function close() {
    Keyboard.dismiss();
    onInputFocus?.(null);
    setText('');
    setIsOpen(false);
  }

  function add() {
    onAdd(text);
    close();
  }

  if (!isOpen) {
    return (
      <AppPressable
        accessibilityRole="button"
        disabled={isFull}
        onPress={() => setIsOpen(true)}
        style={[styles.row, isFull && styles.dimmed]}
      >
        <PlusIcon size={18} color={greys.label} />
        <AppText size="sm" style={styles.opener}>
          {t('addAnother')}
        </AppText>
      </AppPressable>
    );
  }
  return (
    <View style={styles.row}>
      <SheetTextInput
        autoFocus
        autoCorrect={false}
        returnKeyType="done"
        maxLength={MAX_SIZE_INPUT_LENGTH}
        placeholder={t('placeholder')}
        placeholderTextColor={greys.faint}
        accessibilityLabel={t('customSize')}
        value={text}
        onChangeText={setText}
        onSubmitEditing={add}
        onFocus={(event) => onInputFocus?.(event.currentTarget as HostInstance)}
        onBlur={() => onInputFocus?.(null)}
        style={styles.input}
      />
      <FilterPill label={t('add')} disabled={isFull || !text.trim()} onPress={add} />
      <TextLink size="sm" accessibilityRole="button" onPress={close}>
        {t('cancel')}
      </TextLink>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 44 },
  dimmed: { opacity: 0.4 },
  opener: { fontWeight: '600', color: greys.label },
  input: {
    flex: 1,
    minWidth: 0,
    height: 44,
    paddingHorizontal: 12,
    borderRadius: 12,
    borderWidth: 1,
    borderColor: greys.outline,
    color: greys.ink,
  },
});
