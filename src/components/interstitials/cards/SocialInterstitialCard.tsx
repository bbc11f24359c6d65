import InstagramGlyph from '@hugeicons/core-free-icons/InstagramIcon';
import TiktokGlyph from '@hugeicons/core-free-icons/TiktokIcon';
import { useEffect, useEffectEvent } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { useTranslations } from 'use-intl';

import { AppText } from '@/components/design-system/AppText';
import { CachedImage } from '@/components/design-system/CachedImage';
import { Eye, Heart, MessageCircle } from '@/components/design-system/icons';
import { outline } from '@/components/design-system/iconShapes';
import { LinearGradient } from '@/components/design-system/LinearGradient';
import { useAnalytics } from '@/hooks/useAnalytics';
import { triggerSelection } from '@/lib/platform/haptics';
import { openUrl } from '@/lib/platform/openUrl';
import type { InterstitialVariant, SocialTypeConfig } from '@korvanta/interstitials/rules';
import {
  getActiveSocialPosts,
  placeholderStats,
  selectRandomPost,
} from '@korvanta/interstitials/socialPosts';

const LOOKS = {
  instagram: { Logo: outline(InstagramGlyph), tag: 'reelTag', watch: 'watchReel', spoken: 'instagramReel' },
  tiktok: { Logo: outline(TiktokGlyph), tag: 'tikTokTag', watch: 'watchVideo', spoken: 'tikTokVideo' },
} as const;

const SIZES = {
  single: { button: 48, play: 18, inset: 8, glyph: 8, figureGlyph: 10, small: 9, title: 'sm', watch: 'xs' },
  large: {
    button: 72,
    play: 28,
    inset: 12,
    glyph: 10,
    figureGlyph: 12,
    small: 11,
    title: 'base',
    watch: 'sm',
  },
} as const;

const SHADE = ['rgba(0,0,0,0)', 'rgba(0,0,0,0.15)', 'rgba(0,0,0,0.85)'];

interface Props {
  config: SocialTypeConfig;
  section: string;
  /** Decides which post is shown. */
  seed?: string;
  variant?: InterstitialVariant;
  isFirstShown: (post?: string) => boolean;
}

/** One of our reels or videos, filling its box. */
export function SocialInterstitialCard({ config, section, seed, variant, isFirstShown }: Props) {
  const t = useTranslations('components.interstitialCards');
  const common = useTranslations('common');
  const analytics = useAnalytics();
  const { platform } = config;
  const posts = getActiveSocialPosts(config);
  const post = seed ? selectRandomPost(posts, seed) : posts[0];
  const link = post?.linkUrl;

  const report = (event: string) => analytics.track(event, { platform, handle: post?.handle, section });
  const reportShown = useEffectEvent(() => post && isFirstShown(link) && report('social_interstitial_shown'));
  useEffect(() => void reportShown(), [platform, link]);
  if (!post) return null;

  const { Logo, tag, watch, spoken } = LOOKS[platform === 'tiktok' ? 'tiktok' : 'instagram'];
  const size = SIZES[variant === 'large' ? 'large' : 'single'];
  const standIn = placeholderStats(link || post.id || 'default');
  const figures = [
    { name: 'views', Icon: Eye, count: post.viewCount || standIn.views },
    { name: 'likes', Icon: Heart, count: post.likeCount || standIn.likes },
    { name: 'comments', Icon: MessageCircle, count: post.commentCount || standIn.comments },
  ];

  function open() {
    triggerSelection();
    report('social_interstitial_clicked');
    if (link) openUrl(link).catch(() => {});
  }

  return (
    <Pressable
      role="button"
      aria-label={t('watchAria', { video: common(spoken) })}
      onPress={open}
      style={styles.tile}
    >
      <CachedImage
        source={post.imageUrl}
        contentFit="cover"
        showLoadingPlaceholder={false}
        style={StyleSheet.absoluteFill}
      />
      <LinearGradient colors={SHADE} style={StyleSheet.absoluteFill} />
      <View style={[styles.button, { width: size.button, height: size.button }]}>
        <PlayGlyph size={size.play} />
      </View>
      <View style={[styles.line, styles.tag, { top: size.inset, right: size.inset }]}>
        <Logo size={size.glyph} color="#fff" />
        <AppText size={size.small} style={styles.text}>
          {t(tag)}
        </AppText>
      </View>
      <View style={styles.bottom}>
        {!!post.title && (
          <AppText size={size.title} numberOfLines={2} style={styles.title}>
            {post.title}
          </AppText>
        )}
        <View style={styles.figures}>
          {figures.map(({ name, Icon, count }) => (
            <View key={name} style={styles.line}>
              <Icon size={size.figureGlyph} color="#fff" />
              <AppText size={size.small} style={styles.text}>
                {count}
              </AppText>
            </View>
          ))}
        </View>
        <View style={[styles.line, styles.watch]}>
          <PlayGlyph size={size.glyph} />
          <AppText size={size.watch} style={styles.text}>
            {t(watch)}
          </AppText>
        </View>
      </View>
    </Pressable>
  );
}

const PlayGlyph = ({ size }: { size: number }) => (
  <Svg width={size} height={size} viewBox="0 0 24 24">
    <Path d="M6 3l15 9-15 9Z" fill="#fff" stroke="#fff" strokeWidth={3} strokeLinejoin="round" />
  </Svg>
);

const styles = StyleSheet.create({
  tile: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 12,
    overflow: 'hidden',
    backgroundColor: '#000',
  },
  button: {
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 36,
    backgroundColor: 'rgba(0,0,0,0.5)',
  },
  line: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  tag: {
    position: 'absolute',
    paddingHorizontal: 7,
    paddingVertical: 3,
    borderRadius: 10,
    backgroundColor: 'rgba(0,0,0,0.6)',
  },
  bottom: { position: 'absolute', left: 12, right: 12, bottom: 12, gap: 7 },
  figures: { flexDirection: 'row', gap: 12 },
  watch: {
    justifyContent: 'center',
    gap: 6,
    paddingVertical: 8,
    borderRadius: 8,
    backgroundColor: 'rgba(255,255,255,0.2)',
  },
  title: { color: '#fff', fontWeight: '700' },
  text: { color: '#fff', fontWeight: '600' },
});
