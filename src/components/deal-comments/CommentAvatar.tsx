import { StyleSheet, View } from 'react-native';

import { AppText } from '@/components/design-system/AppText';
import { tints } from '@/components/design-system/tints';
import { UserAvatar } from '@/components/profile/UserAvatar';
import { getAvatarDetails } from '@korvanta/avatars/letters';

const PALETTE = [
  ['#FFE4E6', '#FECDD3', '#BE123C'],
  ['#EDE9FE', '#DDD6FE', '#6D28D9'],
  ['#E0E7FF', '#C7D2FE', '#4338CA'],
  ['#E0F2FE', '#BAE6FD', '#0369A1'],
  ['#CCFBF1', '#99F6E4', '#0F766E'],
  ['#D1FAE5', '#A7F3D0', '#047857'],
  [tints.paleAmber, '#FDE68A', '#B45309'],
] as const;

function colorsOf(name: string) {
  let hash = 0;
  for (const character of name.normalize('NFKC').trim().toLocaleLowerCase()) {
    hash = (hash * 31 + character.codePointAt(0)!) >>> 0;
  }
  return PALETTE[hash % PALETTE.length]!;
}

interface Props {
  name: string;
  avatarUrl?: string | null;
  size?: number;
}

export function CommentAvatar({ name, avatarUrl, size = 32 }: Props) {
  const [backgroundColor, borderColor, color] = colorsOf(name);
  const letters = () => (
    <View style={[styles.disc, { width: size, height: size, backgroundColor, borderColor }]}>
      <AppText size={Math.max(12, 0.38 * size)} style={[styles.letters, { color, lineHeight: 0.46 * size }]}>
        {getAvatarDetails(name).initials}
      </AppText>
    </View>
  );
  return <UserAvatar avatarUrl={avatarUrl} name={name} size={size} renderFallback={letters} />;
}

const styles = StyleSheet.create({
  disc: { alignItems: 'center', justifyContent: 'center', borderRadius: 999, borderWidth: 1 },
  letters: { fontWeight: '700' },
});
