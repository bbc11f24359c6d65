/*
 * Shows the input for a link, with a line below on what the link leads to. The text belongs to the
 * caller: typing and pasting both go out through onChange, and the button beside the input changes
 * from paste to clear as soon as there is text. The status is not stored but worked out on each
 * render, from the article preview and the lookup state that the caller passes in.
 */
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useTranslations } from 'use-intl';

import { AppPressable } from '@/components/design-system/AppPressable';
import { AppText } from '@/components/design-system/AppText';
import { CheckCircle, Info, XCircle } from '@/components/design-system/icons';
import { SheetTextInput } from '@/components/design-system/SheetTextInput';
import { tints } from '@/components/design-system/tints';
import { useLiveNews } from '@/components/design-system/useLiveNews';
import { useNewPlace } from '@/hooks/useNewPlace';
import { readClipboard } from '@/lib/platform/clipboard';
import { triggerSelection } from '@/lib/platform/haptics';

import { Entrance } from '../marks/Entrance';
import { COMMUNITY_BODY, COMMUNITY_INK, COMMUNITY_MUTED, COMMUNITY_UPVOTE_DEEP } from '../palette';
import { sheetStyles } from '../sheets/sheetParts';
import { useCommunityArticlePreview } from '../usePreviews';
import type { useLinkedProduct } from './useLinkedProduct';

const SPINNER = <ActivityIndicator aria-hidden size="small" color={COMMUNITY_MUTED} />;
const CHECK = <CheckCircle size={16} color={tints.green} />;
/**
 * The keys double as translation keys, since the status goes to t unchanged. A new status needs a
 * mark here and a text of the same name.
 */
const STATUS_MARKS = {
  resolvingArticle: SPINNER,
  articleFound: CHECK,
  resolvingProduct: SPINNER,
  productFound: CHECK,
  productNotFound: <Info size={16} color={COMMUNITY_MUTED} />,
};

interface Props {
  link: string;
  linked: ReturnType<typeof useLinkedProduct>;
  onChange: (link: string) => void;
  onClear: () => void;
}

export function LinkSection({ link, linked, onChange, onClear }: Props) {
  const t = useTranslations('components.pages.community.composer');
  const article = useCommunityArticlePreview(linked.article?.slug);
  useNewPlace(link ? 'clear' : 'paste');

  // The order decides. An article comes before a product, and a running lookup before the preview,
  // because useLinkedProduct keeps the last preview while the next link is looked up. The other
  // way round, 'productFound' would stand beside a link that is still being resolved. An article
  // whose preview is neither loading nor ready ends up with no status, as no product is looked up
  // for it.
  function statusOf(): keyof typeof STATUS_MARKS | null {
    if (article?.status === 'loading') return 'resolvingArticle';
    if (article?.status === 'ready') return 'articleFound';
    if (linked.isResolving) return 'resolvingProduct';
    if (linked.preview) return 'productFound';
    return linked.isNotFound ? 'productNotFound' : null;
  }
  const status = statusOf();
  useLiveNews(!!status && t(status));

  // A clipboard that cannot be read counts as an empty one. If only spaces are left, neither the
  // haptic nor the change happens. Otherwise the trimmed text becomes the whole link.
  async function paste() {
    const text = (await readClipboard().catch(() => '')).trim();
    if (!text) return;
    void triggerSelection();
    onChange(text);
  }

  // The live region stays mounted while its content comes and goes, since screen readers announce
  // changes inside a region they already know. The key makes each status a new Entrance, so it
  // starts afresh instead of only swapping its text.
  return (
    <View style={styles.section}>
      <AppText size="xs" style={sheetStyles.sectionTitle}>
        {t('retailerSectionTitle')}
      </AppText>
      <View style={[sheetStyles.field, styles.field]}>
        <SheetTextInput
          testID="community-composer-link"
          accessibilityLabel={t('retailerSectionTitle')}
          placeholder={t('linkPlaceholder')}
          value={link}
          onChangeText={onChange}
          autoCapitalize="none"
          autoCorrect={false}
          style={styles.input}
        />
        {link ? (
          <AppPressable
            accessibilityRole="button"
            accessibilityLabel={t('clearLink')}
            testID="community-composer-clear-link"
            hitSlop={12}
            onPress={onClear}
          >
            <XCircle size={20} color={COMMUNITY_MUTED} />
          </AppPressable>
        ) : (
          <AppPressable
            accessibilityRole="button"
            testID="community-composer-paste"
            hitSlop={12}
            onPress={() => void paste()}
          >
            <AppText size="sm" style={styles.paste}>
              {t('paste')}
            </AppText>
          </AppPressable>
        )}
      </View>
      <View accessibilityLiveRegion="polite">
        {status && (
          <Entrance key={status} duration={160} style={styles.status}>
            {STATUS_MARKS[status]}
            <AppText size={13} style={styles.statusText}>
              {t(status)}
            </AppText>
          </Entrance>
        )}
      </View>
    </View>
  );
}

/**
 * The input stretches over the full 48 of the field, so a tap near the edge still lands in it.
 * minWidth 0 lets it shrink beside the button however long the link is.
 */
const styles = StyleSheet.create({
  section: { gap: 6 },
  field: { flexDirection: 'row', alignItems: 'center', gap: 12, height: 48, paddingVertical: 0 },
  input: { flex: 1, minWidth: 0, alignSelf: 'stretch', padding: 0, fontSize: 14, color: COMMUNITY_INK },
  paste: { fontWeight: '700', color: COMMUNITY_UPVOTE_DEEP },
  status: { flexDirection: 'row', alignItems: 'center', gap: 6, minHeight: 20 },
  statusText: { flex: 1, color: COMMUNITY_BODY },
});
