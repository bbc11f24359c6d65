import { StyleSheet, View } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import Animated from 'react-native-reanimated';
import { useTranslations } from 'use-intl';

import { AppPressable } from '@/components/design-system/AppPressable';
import { AppText } from '@/components/design-system/AppText';
import { greys } from '@/components/design-system/greys';
import { IconAction } from '@/components/design-system/icon-action';
import {
  Award,
  ChevronDownIcon,
  ChevronUpIcon,
  DollarSignIcon,
  PlusIcon,
  Tag,
} from '@/components/design-system/icons';
import { triggerSelection } from '@/lib/platform/haptics';
import type { DealPriority } from '@/lib/preferences/dealPreferences';

import { type PriorityList, usePriorityDrag } from './usePriorityDrag';

const ICONS = { price: DollarSignIcon, discount: Tag, brands: Award };

const MOVES = [
  { step: -1, way: 'up', action: 'decrement', key: 'ArrowUp', text: 'moveUp', Chevron: ChevronUpIcon },
  { step: 1, way: 'down', action: 'increment', key: 'ArrowDown', text: 'moveDown', Chevron: ChevronDownIcon },
] as const;

interface PriorityRowProps {
  id: DealPriority;
  list: PriorityList;
  onMeasure: (height: number) => void;
}

export function PriorityRow({ id, list, onMeasure }: PriorityRowProps) {
  const t = useTranslations('components.dealPreferences');
  const tCommon = useTranslations('common');
  const { selected, active, ready, onMove, onToggle } = list;
  const { gesture, motion } = usePriorityDrag(id, list);
  const rank = selected.indexOf(id) + 1;
  const isSelected = rank > 0;
  const label = t(`priorityLabels.${id}`);
  const name = isSelected ? t('rank', { rank, label }) : label;
  const Icon = ICONS[id];

  const canMove = (step: number) => rank + step >= 1 && rank + step <= selected.length;
  const isDragUnderWay = () => active.get() !== '';

  function move(step: -1 | 1 | undefined) {
    if (step && canMove(step) && !isDragUnderWay()) onMove(id, step);
  }

  function pressArrow(step: -1 | 1) {
    if (!isDragUnderWay()) triggerSelection();
    move(step);
  }

  // A keyboard moves the row by its grip, as a screen reader does.
  const keys = {
    onKeyDown: (event: { key: string }) => move(MOVES.find(({ key }) => key === event.key)?.step),
  };

  return (
    <Animated.View
      onLayout={({ nativeEvent }) => onMeasure(nativeEvent.layout.height)}
      style={[styles.row, rank === 1 && styles.first, ready && styles.placed, motion]}
      testID={`priority-row-${id}`}
    >
      {isSelected && (
        <GestureDetector gesture={gesture}>
          <View
            {...keys}
            accessible
            collapsable={false}
            tabIndex={0}
            accessibilityRole="adjustable"
            accessibilityLabel={name}
            accessibilityHint={t('priorityDragHint')}
            aria-disabled={selected.length < 2}
            aria-valuemin={1}
            aria-valuemax={selected.length}
            aria-valuenow={rank}
            aria-valuetext={tCommon('position', { current: rank, total: selected.length })}
            accessibilityActions={MOVES.map(({ action, text }) => ({
              name: action,
              label: t(text, { label }),
            }))}
            onAccessibilityAction={({ nativeEvent }) =>
              move(MOVES.find(({ action }) => action === nativeEvent.actionName)?.step)
            }
            style={[styles.grip, selected.length < 2 && styles.dimmed]}
            testID={`priority-handle-${id}`}
          >
            <View style={styles.dots}>
              {Array.from({ length: 6 }, (_, dot) => (
                <View key={dot} style={styles.dot} />
              ))}
            </View>
          </View>
        </GestureDetector>
      )}
      <AppPressable
        accessibilityRole="checkbox"
        accessibilityLabel={name}
        accessibilityState={{ checked: isSelected }}
        onPress={() => !isDragUnderWay() && onToggle(id)}
        style={[styles.choice, !isSelected && styles.wholeRow]}
        testID={`preference-priorities-${id}`}
      >
        <View style={[styles.badge, isSelected && styles.rankBadge]}>
          {isSelected ? (
            <AppText size="lg" style={styles.rank}>
              {rank}
            </AppText>
          ) : (
            <Icon size={23} color={greys.muted} />
          )}
        </View>
        <View style={styles.texts}>
          <AppText style={styles.label}>{label}</AppText>
          <AppText size="xs" style={styles.description}>
            {t(`priorityDescriptions.${id}`)}
          </AppText>
        </View>
        {!isSelected && <PlusIcon size={20} color={greys.muted} />}
      </AppPressable>
      {isSelected && (
        <View style={styles.arrows}>
          {MOVES.map(({ step, way, text, Chevron }) => (
            <IconAction
              key={way}
              size={36}
              accessibilityLabel={t(text, { label })}
              disabled={!canMove(step)}
              onPress={() => pressArrow(step)}
              testID={`priority-${way}-${id}`}
            >
              <Chevron size={17} color={greys.ink} />
            </IconAction>
          ))}
        </View>
      )}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    gap: 4,
    padding: 8,
    borderWidth: 1,
    borderBottomWidth: 4,
    borderColor: '#E4E2DE',
    borderRadius: 22,
    backgroundColor: '#FFFFFF',
  },
  first: { borderColor: '#F1C4A1', backgroundColor: '#FFF8F2' },
  placed: { position: 'absolute', top: 0, left: 0, right: 0 },
  grip: { width: 28, minHeight: 56, alignItems: 'center', justifyContent: 'center' },
  dimmed: { opacity: 0.35 },
  dots: { width: 12, flexDirection: 'row', flexWrap: 'wrap', gap: 4 },
  dot: { width: 4, height: 4, borderRadius: 2, backgroundColor: greys.faint },
  choice: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 56 },
  wholeRow: { paddingHorizontal: 8 },
  badge: {
    width: 36,
    height: 36,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 12,
    backgroundColor: greys.fill,
  },
  rankBadge: { backgroundColor: '#FFE1CB' },
  rank: { color: '#9A3412', fontWeight: '700' },
  texts: { flex: 1 },
  label: { color: greys.ink, fontWeight: '700' },
  description: { lineHeight: 18, color: greys.muted },
  arrows: { justifyContent: 'center', gap: 8 },
});
