import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Gesture, GestureDetector, GestureHandlerRootView } from 'react-native-gesture-handler';
import { SafeAreaView } from 'react-native-safe-area-context';
import { useTranslations } from 'use-intl';

import { AlertText } from '@/components/design-system/AlertText';
import { AppModal } from '@/components/design-system/AppModal';
import { AppPressable } from '@/components/design-system/AppPressable';
import { AppText } from '@/components/design-system/AppText';
import { greys } from '@/components/design-system/greys';
import { IconAction } from '@/components/design-system/icon-action';
import { X } from '@/components/design-system/icons';
import { PrimaryAction } from '@/components/design-system/primary-action';
import { tints } from '@/components/design-system/tints';
import { useReducedMotion } from '@/hooks/useReducedMotion';

import { PriorityOptions } from '../priorities/PriorityOptions';
import { movePriorityToIndex } from '../priorities/priorityOrdering';
import { toggled } from '../toggled';
import { CategoryOptions, StoreOptions } from './preferenceOptions';
import type { PreferencesDraft, Section } from './usePreferencesEditor';

const HINTS = {
  stores: 'storesHint',
  categories: 'categoriesHint',
  blockedStores: 'blockedEditorHint',
  priorities: 'prioritiesHint',
} as const;

interface PreferencesSheetProps {
  visible: boolean;
  section: Section;
  draft: PreferencesDraft;
  hasFailed: boolean;
  onChange: (changes: Partial<PreferencesDraft>) => void;
  onSave: () => void;
  /** Leaves without saving. */
  onClose: () => void;
}

/** The page on which one section is changed. */
export function PreferencesSheet({
  visible,
  section,
  draft,
  hasFailed,
  onChange,
  onSave,
  onClose,
}: PreferencesSheetProps) {
  const t = useTranslations('components.dealPreferences');
  const isReduced = useReducedMotion();
  const [isDragging, setIsDragging] = useState(false);
  const [scrollGesture] = useState(() => Gesture.Native());
  const { priorities, categories } = draft;
  const count = draft[section].length;

  const reorder = (id: (typeof priorities)[number], index: number) =>
    onChange({ priorities: movePriorityToIndex(priorities, id, index) });

  return (
    <AppModal
      visible={visible}
      transparent={false}
      presentationStyle="pageSheet"
      animationType={isReduced ? 'none' : 'slide'}
      allowSwipeDismissal={!isDragging}
      onRequestClose={onClose}
    >
      <GestureHandlerRootView style={styles.page}>
        <SafeAreaView style={styles.column}>
          <View style={styles.header}>
            <View style={styles.handle} />
            <View style={styles.row}>
              <AppText size={22} accessibilityRole="header" style={styles.title}>
                {t(section)}
              </AppText>
              <IconAction accessibilityLabel={t('cancel')} onPress={onClose} testID="cancel-preferences-edit">
                <X size={18} color={greys.ink} />
              </IconAction>
            </View>
            <AppText size="sm" style={styles.hint}>
              {t(HINTS[section])}
            </AppText>
          </View>
          {/* Left to itself, the detector takes a browser's touches away from the scroller. */}
          <GestureDetector gesture={scrollGesture} touchAction="pan-y">
            <ScrollView scrollEnabled={!isDragging} contentContainerStyle={styles.options}>
              {section === 'priorities' ? (
                <PriorityOptions
                  selected={priorities}
                  scrollGesture={scrollGesture}
                  onDragChange={setIsDragging}
                  onToggle={(id) => onChange({ priorities: toggled(priorities, id) })}
                  onMove={(id, step) => reorder(id, priorities.indexOf(id) + step)}
                  onReorder={reorder}
                />
              ) : section === 'categories' ? (
                <CategoryOptions
                  selected={categories}
                  onToggle={(id) => onChange({ categories: toggled(categories, id) })}
                />
              ) : (
                <StoreOptions
                  section={section}
                  selected={draft[section]}
                  onToggle={(id) => onChange({ [section]: toggled(draft[section], id) })}
                />
              )}
              {section === 'blockedStores' && (
                <AppText size="xs" style={styles.hint}>
                  {t('blockedHint')}
                </AppText>
              )}
            </ScrollView>
          </GestureDetector>
          <View style={styles.footer}>
            <View style={styles.row}>
              <AppText size="sm" style={styles.hint}>
                {t('count', { count })}
              </AppText>
              <AppPressable
                accessibilityRole="button"
                disabled={count === 0}
                onPress={() => onChange({ [section]: [] })}
                style={[styles.clear, count === 0 && styles.dimmed]}
                testID="clear-preferences-selection"
              >
                <AppText size="sm" style={styles.clearLabel}>
                  {t('clear')}
                </AppText>
              </AppPressable>
            </View>
            {hasFailed && (
              <AlertText size="sm" style={styles.failure}>
                {t('saveError')}
              </AlertText>
            )}
            <PrimaryAction
              variant="orange"
              size="compact"
              label={t('save')}
              onPress={onSave}
              testID="save-shopping-preferences"
            />
          </View>
        </SafeAreaView>
      </GestureHandlerRootView>
    </AppModal>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#FFFFFF' },
  column: { flex: 1, width: '100%', maxWidth: 560, alignSelf: 'center' },
  header: { gap: 6, paddingHorizontal: 20, paddingBottom: 10 },
  handle: {
    alignSelf: 'center',
    width: 36,
    height: 4,
    marginVertical: 8,
    borderRadius: 2,
    backgroundColor: greys.line,
  },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12 },
  title: { flex: 1, color: greys.title },
  hint: { lineHeight: 20, color: greys.muted },
  options: { gap: 16, paddingHorizontal: 20, paddingTop: 8, paddingBottom: 20 },
  footer: { gap: 4, paddingHorizontal: 20, paddingBottom: 16, borderTopWidth: 1, borderTopColor: greys.fill },
  clear: { minHeight: 44, justifyContent: 'center' },
  clearLabel: { color: tints.deepOrange, fontWeight: '600' },
  dimmed: { opacity: 0.35 },
  failure: { marginBottom: 6, color: tints.deepRed },
});
