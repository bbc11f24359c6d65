import { View } from 'react-native';
import { useTranslations } from 'use-intl';

import { AppText } from '@/components/design-system/AppText';

import { useCommunityArticlePreview } from '../usePreviews';
import { attachment, AttachmentRow, LoadingBars, PictureTile } from './attachmentParts';

export function CommunityArticleAttachment({
  slug,
  onPress,
}: {
  slug: string;
  onPress?: (slug: string) => void;
}) {
  const t = useTranslations('components.pages.community.post');
  const preview = useCommunityArticlePreview(slug);
  const article = preview?.item;
  const isMissing = preview?.status === 'missing';
  return (
    <AttachmentRow
      label={article ? `${t('readArticle')}: ${article.title}` : t('readArticle')}
      testID="community-post-article"
      onPress={onPress && !isMissing ? () => onPress(slug) : undefined}
    >
      <PictureTile source={article?.page_cover} fit="cover" />
      <View style={attachment.copy}>
        <AppText size={11} style={attachment.eyebrow}>
          {t('shoppingGuide')}
        </AppText>
        {article ? (
          <AppText size="sm" numberOfLines={2} style={attachment.title}>
            {article.title}
          </AppText>
        ) : isMissing ? (
          <AppText size="sm" style={attachment.note}>
            {t('articleUnavailable')}
          </AppText>
        ) : (
          <LoadingBars widths={['90%', '55%']} testID="community-post-article-loading" />
        )}
        {!!article?.author && (
          <AppText size="xs" numberOfLines={1} style={attachment.note}>
            {article.author}
          </AppText>
        )}
      </View>
    </AttachmentRow>
  );
}
