import { StyleSheet, View } from 'react-native';

import { AppText } from '@/components/design-system/AppText';
import { doNothing } from '@/components/design-system/examples/exampleParts';
import { greys } from '@/components/design-system/greys';
import {
  Award,
  BellIcon,
  BookOpenIcon,
  Calendar,
  Gift,
  MessageCircle,
  PlayCircle,
  RotateCcw,
  SlidersHorizontalIcon,
  Sparkles,
  Star,
  Ticket,
  Trophy,
  UserPlus,
  type IconComponent,
} from '@/components/design-system/icons';
import { CelebrationHero } from '@/components/design-system/popup/celebration-hero';
import { popupTokens } from '@/components/design-system/popup/popup-tokens';
import { PromptDialogContent } from '@/components/design-system/popup/prompt-dialog';
import { PrimaryAction } from '@/components/design-system/primary-action';
import { useInert } from '@/components/design-system/useInert';
import { TrustPilotCardContent } from '@/components/trustpilot/TrustPilotCardContent';

import type { PopupTier } from './registry';

/** The first that fits the id. */
const ICONS: [RegExp, IconComponent][] = [
  [/badge/, Award],
  [/promo/, Ticket],
  [/filter/, SlidersHorizontalIcon],
  [/comment|community/, MessageCircle],
  [/notification/, BellIcon],
  [/auth/, UserPlus],
  [/giveaway/, Gift],
  [/guide|tutorial/, BookOpenIcon],
  [/spin/, Trophy],
  [/video/, PlayCircle],
  [/calendar/, Calendar],
  [/clear/, RotateCcw],
  [/review|trustpilot/, Star],
  [/login|register/, UserPlus],
];

function renderPopupIcon(id: string, size: number, color = '#EA580C') {
  const Icon = ICONS.find(([pattern]) => pattern.test(id))?.[1] ?? Sparkles;
  return <Icon size={size} color={color} strokeWidth={1.9} />;
}

const well = (side: number, borderRadius = side / 2) => [
  styles.well,
  { width: side, height: side, borderRadius },
];

interface Props {
  id: string;
  label: string;
  tier: PopupTier;
}

function Drawing({ id, label, tier }: Props) {
  const ground = [styles.stage, styles.centred, tier === 'prompt' ? styles.scrim : styles.feed];
  const action = <PrimaryAction size="medium" label={label} onPress={doNothing} />;

  if (id.startsWith('trustpilot')) {
    const isLarge = id === 'trustpilot-card-large';
    return (
      <View style={[ground, styles.tall]}>
        <View style={isLarge ? styles.largeCard : styles.card}>
          <TrustPilotCardContent
            variant={isLarge ? 'large' : 'single'}
            onPress={doNothing}
            onDismiss={doNothing}
          />
        </View>
      </View>
    );
  }
  if (tier === 'celebration') {
    return (
      <View style={[styles.stage, styles.centred, styles.night]}>
        <CelebrationHero
          testID={`popup-preview-${id}-hero`}
          title={label}
          hero={<View style={[well(184), styles.medal]}>{renderPopupIcon(id, 64, '#FDBA74')}</View>}
          actions={<View style={styles.celebrationActions}>{action}</View>}
        />
      </View>
    );
  }
  if (tier === 'sheet') {
    return (
      <View style={[styles.stage, styles.dimmed]}>
        <View style={styles.sheet}>
          <View style={styles.handle} />
          <View style={styles.heading}>
            <View style={well(44, 14)}>{renderPopupIcon(id, 28)}</View>
            <AppText size="xl" numberOfLines={1} style={[styles.label, styles.rest]}>
              {label}
            </AppText>
          </View>
          <View style={styles.textLine} />
          <View style={[styles.textLine, styles.shortLine]} />
          <View style={styles.bar} />
        </View>
      </View>
    );
  }
  if (tier === 'route') {
    return (
      <View style={[styles.stage, styles.page]}>
        <View style={styles.header} />
        <View style={well(86)}>{renderPopupIcon(id, 54)}</View>
        <AppText size="xl" numberOfLines={2} style={[styles.label, styles.pageLabel]}>
          {label}
        </AppText>
        <View style={[styles.bar, styles.pageBar]} />
      </View>
    );
  }
  return (
    <View style={ground}>
      <View style={styles.card}>
        <PromptDialogContent
          title={label}
          dismissAccessibilityLabel={label}
          headerArt={<View style={well(66)}>{renderPopupIcon(id, 42)}</View>}
          primaryAction={action}
          density={tier === 'in-feed' ? 'large' : 'compact'}
          onDismiss={doNothing}
        />
      </View>
    </View>
  );
}

/** A still miniature of a popup, for a card of the catalog. */
export function PopupEntryPreview(props: Props) {
  const viewport = useInert(true);
  return (
    <View ref={viewport} aria-hidden testID={`popup-preview-${props.id}`} style={styles.viewport}>
      <Drawing {...props} />
    </View>
  );
}

const ORANGE = '#FB7118';

const styles = StyleSheet.create({
  viewport: { flex: 1, overflow: 'hidden', pointerEvents: 'none' },
  stage: {
    position: 'absolute',
    left: -82,
    top: -58,
    width: 360,
    height: 260,
    overflow: 'hidden',
    transform: [{ scale: 0.5 }],
  },
  tall: { top: -98, height: 340 },
  centred: { alignItems: 'center', justifyContent: 'center' },
  scrim: { padding: 22, backgroundColor: popupTokens.prompt.scrim },
  feed: { padding: 18, backgroundColor: greys.fill },
  card: { width: 300 },
  largeCard: { width: 320, height: 304 },
  well: { alignItems: 'center', justifyContent: 'center', backgroundColor: '#FFF1E6' },
  label: { fontWeight: '700', color: greys.ink },
  night: { backgroundColor: greys.ink },
  medal: { borderWidth: 3, borderColor: '#FB923C', backgroundColor: '#3F2B22' },
  celebrationActions: { paddingHorizontal: 28 },
  dimmed: { justifyContent: 'flex-end', backgroundColor: greys.outline },
  sheet: {
    height: 222,
    paddingHorizontal: 24,
    paddingTop: 12,
    borderTopLeftRadius: 28,
    borderTopRightRadius: 28,
    backgroundColor: '#FFFFFF',
  },
  handle: { alignSelf: 'center', width: 48, height: 5, borderRadius: 3, backgroundColor: greys.outline },
  heading: { flexDirection: 'row', alignItems: 'center', gap: 12, marginTop: 18 },
  rest: { flex: 1 },
  textLine: { height: 14, marginTop: 18, borderRadius: 7, backgroundColor: greys.line },
  shortLine: { width: '70%', marginTop: 10 },
  bar: { height: 32, marginTop: 20, borderRadius: 13, backgroundColor: ORANGE },
  page: { alignItems: 'center', backgroundColor: '#FFFFFF' },
  header: { alignSelf: 'stretch', height: 18, marginBottom: 30, backgroundColor: ORANGE },
  pageLabel: { maxWidth: 280, marginTop: 16, textAlign: 'center' },
  pageBar: { width: 160, height: 30, marginTop: 18 },
});
