import { useState, type ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { AppText } from '@/components/design-system/AppText';
import { CachedImage } from '@/components/design-system/CachedImage';
import { tints } from '@/components/design-system/tints';
import { getAvatarCandidates, type AvatarSources } from '@korvanta/avatars/candidates';
import { getInitials } from '@korvanta/avatars/letters';
import { getDefaultAvatarByUrl } from '@korvanta/avatars/presets';

interface UserAvatarProps extends AvatarSources {
  name?: string | null;
  size: number;
  style?: StyleProp<ViewStyle>;
  /** Drawn in place of the letters. */
  renderFallback?: () => ReactNode;
}

/** Somebody's round picture. Their letters stand in until one has loaded, and stay where none does. */
export function UserAvatar(props: UserAvatarProps) {
  const { avatarUrl, oauthAvatarUrl, email, size } = props;
  const candidates = getAvatarCandidates({ avatarUrl, oauthAvatarUrl, email, size: Math.max(2 * size, 200) });
  return <FirstLoadingPicture key={candidates.join('|')} {...props} candidates={candidates} />;
}

function FirstLoadingPicture(props: UserAvatarProps & { candidates: string[] }) {
  const { candidates, name, email, size, style, renderFallback } = props;
  const [index, setIndex] = useState(0);
  const [loadedIndex, setLoadedIndex] = useState<number>();
  const address = candidates[index];
  const preset = getDefaultAvatarByUrl(address);
  const isLoaded = loadedIndex === index;
  const disc = { width: size, height: size, borderRadius: size / 2 };

  return (
    <View style={[{ width: size, height: size }, style]}>
      {!isLoaded &&
        (renderFallback ? (
          renderFallback()
        ) : (
          <View style={[styles.letterDisc, disc]}>
            <AppText size={0.35 * size} style={styles.letters}>
              {getInitials(name, email)}
            </AppText>
          </View>
        ))}
      {address && (
        <CachedImage
          key={address}
          source={preset?.imageUrl ?? address}
          style={[
            styles.picture,
            disc,
            { backgroundColor: preset?.backgroundColor, opacity: isLoaded ? 1 : 0 },
          ]}
          contentFit="cover"
          showLoadingPlaceholder={false}
          accessibilityLabel={name || email || undefined}
          onLoad={() => setLoadedIndex(index)}
          onError={() => setIndex(index + 1)}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  letterDisc: { alignItems: 'center', justifyContent: 'center', backgroundColor: tints.paleOrange },
  letters: { color: tints.strongOrange, fontWeight: '600' },
  picture: { position: 'absolute', overflow: 'hidden' },
});
