import { StyleSheet, View } from 'react-native';

import { AppText } from '@/components/design-system/AppText';
import { CachedImage } from '@/components/design-system/CachedImage';
import type { BlogAuthor } from '@korvanta/api';
import { getAuthorInitials } from '@korvanta/blog/authors';

import { BLOG_ACCENT_INK, BLOG_ACCENT_TINT } from '../palette';

export function BlogAuthorAvatar({
  author,
  size = 64,
}: {
  author: Pick<BlogAuthor, 'name' | 'avatar_url'>;
  size?: number;
}) {
  const circle = { width: size, height: size, borderRadius: size / 2, overflow: 'hidden' } as const;
  if (author.avatar_url)
    return (
      <CachedImage
        source={author.avatar_url}
        recycleKey={author.avatar_url}
        contentFit="cover"
        style={circle}
      />
    );
  return (
    <View aria-hidden style={[circle, styles.well]}>
      <AppText size={Math.max(16, 0.3 * size)} style={styles.initials}>
        {getAuthorInitials(author.name)}
      </AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  well: {
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: '#FDBA74',
    backgroundColor: BLOG_ACCENT_TINT,
  },
  initials: { fontWeight: '700', color: BLOG_ACCENT_INK },
});
