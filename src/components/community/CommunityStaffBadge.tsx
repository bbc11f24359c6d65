import { useRef, useState } from 'react';
import { type LayoutRectangle, StyleSheet, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { useTranslations } from 'use-intl';

import { AppPressable } from '@/components/design-system/AppPressable';
import { AppText } from '@/components/design-system/AppText';
import { tints } from '@/components/design-system/tints';

import { StaffTooltip } from './marks/StaffTooltip';
import { COMMUNITY_UPVOTE, COMMUNITY_UPVOTE_DEEP } from './palette';

const ROSETTE =
  'M8.56 3.69a3.5 3.5 0 0 1 6.88 0 3.5 3.5 0 0 1 4.87 4.87 3.5 3.5 0 0 1 0 6.88 3.5 3.5 0 0 1-4.87 4.87 3.5 3.5 0 0 1-6.88 0 3.5 3.5 0 0 1-4.87-4.87 3.5 3.5 0 0 1 0-6.88 3.5 3.5 0 0 1 4.87-4.87Z';

interface Props {
  role: string | null | undefined;
  variant?: 'seal' | 'label';
}

const titleKey = (role: string) => (role === 'admin' ? 'admin' : 'member');

/** What a screen reader says for somebody of our own team. */
export function useStaffLabel(role: string | null | undefined): string | undefined {
  const t = useTranslations('components.pages.community.staff');
  return role ? t('a11y', { role: t(titleKey(role)) }) : undefined;
}

/** The mark of our own team: a seal that explains itself at a press, or a chip that names the role. */
export function CommunityStaffBadge({ role, variant = 'seal' }: Props) {
  return role ? <StaffMark key={role} role={role} variant={variant} /> : null;
}

function StaffMark({ role, variant }: Props & { role: string }) {
  const t = useTranslations('components.pages.community.staff');
  const seal = useRef<View>(null);
  const [anchor, setAnchor] = useState<LayoutRectangle | null>(null);
  const label = t(titleKey(role));
  const identity = {
    accessibilityLabel: useStaffLabel(role),
    testID: `community-staff-badge-${role}`,
  };

  if (variant === 'label') {
    return (
      <View accessible accessibilityRole="image" {...identity} style={styles.chip}>
        <Seal size={14} />
        <AppText size="xs" numberOfLines={1} style={styles.role}>
          {label}
        </AppText>
      </View>
    );
  }
  return (
    <>
      <AppPressable
        ref={seal}
        accessibilityRole="button"
        {...identity}
        hitSlop={8}
        onPress={() =>
          seal.current?.measureInWindow((x, y, width, height) => setAnchor({ x, y, width, height }))
        }
      >
        <Seal size={16} />
      </AppPressable>
      {anchor && (
        <StaffTooltip anchor={anchor} title={label} subtitle={t('team')} onClose={() => setAnchor(null)} />
      )}
    </>
  );
}

function Seal({ size }: { size: number }) {
  return (
    <Svg width={size} height={size} viewBox="0 0 24 24">
      <Path d={ROSETTE} fill={COMMUNITY_UPVOTE} />
      <Path
        d="m8 12.3 2.7 2.7 5.3-5.6"
        fill="none"
        stroke="#FFFFFF"
        strokeWidth={2.4}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
    </Svg>
  );
}

const styles = StyleSheet.create({
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    height: 24,
    paddingHorizontal: 8,
    borderRadius: 12,
    backgroundColor: tints.peach,
  },
  role: { fontWeight: '700', color: COMMUNITY_UPVOTE_DEEP },
});
