/*
 * Draws the form in which a community post is written, and sends it. One draft holds the texts,
 * the link and the category, and each input writes its part back through change. The link is
 * looked up by useLinkedProduct, and a deal it finds can fill in title and category. On sending,
 * create first lets that lookup settle, then builds the post and passes it to createPost or
 * publishPost. The footer floats over the scrolling content, so its measured height sets both the
 * content's bottom padding and the limit down to which a field counts as visible.
 */
import { BottomSheetScrollView } from '@gorhom/bottom-sheet';
import { BlurView } from 'expo-blur';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useTranslations } from 'use-intl';

import { AlertText } from '@/components/design-system/AlertText';
import { AppText } from '@/components/design-system/AppText';
import { GROWING_FIELD } from '@/components/design-system/growingField';
import { LinearGradient } from '@/components/design-system/LinearGradient';
import { PrimaryAction } from '@/components/design-system/primary-action';
import { SheetTextInput } from '@/components/design-system/SheetTextInput';
import { tints } from '@/components/design-system/tints';
import { triggerSelection, triggerSuccessNotification } from '@/lib/platform/haptics';
import type { api, CommunityPost, NewCommunityPost } from '@korvanta/api';
import { bodyWithArticleLink } from '@korvanta/community-composer/articleLinks';
import {
  asOneLine,
  COMMUNITY_BODY_MAX_LEN,
  COMMUNITY_TITLE_MAX_LEN,
  isTitleLongEnough,
  truncateCommunityTitle,
} from '@korvanta/community-composer/postText';
import { communityProductFields } from '@korvanta/community-composer/products';
import type { CommunityCategory } from '@korvanta/constants';
import { resolveDealCategoryId } from '@korvanta/utils/deals/dealCategories';

import { CommunityArticleAttachment } from '../card/CommunityArticleAttachment';
import {
  COMMUNITY_BODY,
  COMMUNITY_CARD,
  COMMUNITY_CARD_SHADOW,
  COMMUNITY_INK,
  COMMUNITY_SURFACE,
} from '../palette';
import { CategoryPicker } from './CategoryPicker';
import { DraftAuthor, DraftProduct } from './draftParts';
import { LinkSection } from './LinkSection';
import { publishPost } from './publishPost';
import { useFieldInView } from './useFieldInView';
import { useLinkedProduct } from './useLinkedProduct';
import { Entrance } from '../marks/Entrance';
import { SheetHeading, sheetStyles } from '../sheets/sheetParts';
import { useSendPost } from '../sheets/useSendPost';
import { useUnsent } from '../sheets/useUnsent';

export interface ComposerOptions {
  subforum?: string;
  /**
   * Becomes the link of the starting draft given to useUnsent. From there it is looked up like a
   * link that was typed.
   */
  initialProductLink?: string;
  categories: readonly CommunityCategory[];
  /** Also for a post that is answered after the sheet has closed. */
  onCreated: (post: CommunityPost) => void;
  /**
   * Takes the place of publishPost when given, and with it of the sendOnce step and the badge
   * announcement made there.
   */
  createPost?: typeof api.community.createPost;
}

interface OpeningOptions {
  authorId: string | undefined;
  /** Where the text waits for its author. */
  purpose: string;
  /**
   * A function and not a flag, so that it can be asked again later, when a value from the last
   * render would be out of date.
   */
  isOpen: () => boolean;
  close: () => void;
}

interface PostDraft {
  title: string;
  body: string;
  link: string;
  category: CommunityCategory;
  /**
   * Tells a category picked by hand from the default. Without it, 'other' chosen on purpose would
   * look the same as an untouched draft, and the next deal found would replace it.
   */
  hasPickedCategory: boolean;
}

const NOTHING: PostDraft = { title: '', body: '', link: '', category: 'other', hasPickedCategory: false };

/**
 * The same colour with no opacity, then in full. Appending 00 works only while COMMUNITY_SURFACE
 * is a six-digit hex colour. The fade ends at a fifth of the footer's height, and the rest has the
 * plain surface colour.
 */
const VEIL_COLORS = [`${COMMUNITY_SURFACE}00`, COMMUNITY_SURFACE];
const VEIL_STOPS = [0, 0.2];

export function ComposerForm({
  subforum,
  initialProductLink,
  categories,
  onCreated,
  createPost,
  authorId,
  purpose,
  isOpen,
  close,
}: ComposerOptions & OpeningOptions) {
  const t = useTranslations('components.pages.community.composer');
  const insets = useSafeAreaInsets();
  const [draft, setDraft] = useUnsent(authorId, purpose, { ...NOTHING, link: initialProductLink ?? '' });
  // Merges into the draft as it is when the update runs, not as it was at this render, so two
  // changes made in quick succession do not undo each other.
  const change = (part: Partial<PostDraft>) => setDraft((before) => ({ ...before, ...part }));
  const { title, body, link, category } = draft;
  const [footerHeight, setFooterHeight] = useState(0);
  const { scroller, frame, fieldProps, onScroll, onSectionOpened } = useFieldInView(footerHeight);

  // Runs when a lookup brings a deal, by which time the author may have typed on, so the checks
  // read the draft passed to the updater and not the one from the render. The author's own input
  // wins: the category changes only if none was picked and the deal suggests one, and the title
  // only if it is blank. A title of two spaces is replaced, 'My find' stays.
  const linked = useLinkedProduct(link, (deal) => {
    const suggested = resolveDealCategoryId(deal.category);
    void triggerSuccessNotification();
    setDraft((typed) => ({
      ...typed,
      ...(suggested && !typed.hasPickedCategory && { category: suggested }),
      ...(!typed.title.trim() && {
        title: truncateCommunityTitle(deal.summarized_title || deal.title || ''),
      }),
    }));
  });

  const { send, isSending, error } = useSendPost({
    sheet: 'composer',
    authorId,
    purpose,
    draft,
    isOpen,
    onSent(post) {
      onCreated(post);
      close();
    },
  });

  // Waits for settle first, so that a short link still being looked up has its product in the
  // post. Title and body come from the render whose button was pressed, so typing during the wait
  // does not get into this post. The title is trimmed before publishPost sees it, which matters
  // because a stored copy is recognised by exactly equal text. An empty or missing image becomes
  // undefined, which JSON leaves out.
  async function create() {
    const { product, deal } = await linked.settle();
    const post: NewCommunityPost = {
      title: title.trim(),
      body: bodyWithArticleLink(body, linked.article),
      category,
      kind: 'deal',
      ...communityProductFields(product),
      image_url: deal?.image || undefined,
      subforum,
    };
    return createPost ? createPost(post) : publishPost(post, authorId);
  }

  // Serves both the clear button in the link field and the remove button on the product card. The
  // preview is derived from the link, so emptying the link is enough to take it away. A title or
  // category that the deal filled in stays.
  function clearLink() {
    void triggerSelection();
    change({ link: '' });
  }

  // Pressing the category that is already chosen counts as a pick too, and protects it from later
  // suggestions.
  function pickCategory(picked: CommunityCategory) {
    void triggerSelection();
    change({ category: picked, hasPickedCategory: true });
  }

  // footerHeight is 0 until the footer's first layout, and is measured again when an error makes
  // the footer taller, so the last card can still be scrolled clear of it: a footer of 150 gives
  // 166 of padding. The title input is multiline only to let a long title wrap, as asOneLine
  // treats each change before it is stored. keyboardShouldPersistTaps lets a press on a button or
  // category count at once while the keyboard is up, where the first tap would otherwise only
  // close it.
  return (
    <View ref={frame} collapsable={false} style={styles.form}>
      <BottomSheetScrollView
        ref={scroller}
        onScroll={onScroll}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={[sheetStyles.content, { paddingBottom: footerHeight + 16 }]}
      >
        <SheetHeading
          title={t('title')}
          subtitle={t('subtitle')}
          onClose={close}
          closeTestID="community-composer-close"
        />
        <LinkSection
          link={link}
          linked={linked}
          onChange={(text) => change({ link: text })}
          onClear={clearLink}
        />
        <View style={styles.draft}>
          <DraftAuthor />
          {linked.article && (
            <Entrance duration={220}>
              <CommunityArticleAttachment slug={linked.article.slug} />
            </Entrance>
          )}
          {linked.preview && (
            <Entrance duration={220}>
              <DraftProduct deal={linked.preview} onRemove={clearLink} />
            </Entrance>
          )}
          <SheetTextInput
            testID="community-composer-title"
            accessibilityLabel={t('titlePlaceholder')}
            placeholder={t('titlePlaceholder')}
            value={title}
            onChangeText={(text) => change({ title: asOneLine(text) })}
            maxLength={COMMUNITY_TITLE_MAX_LEN}
            multiline
            scrollEnabled={false}
            {...fieldProps}
            style={[styles.title, GROWING_FIELD]}
          />
          <SheetTextInput
            testID="community-composer-body"
            accessibilityLabel={t('bodyPlaceholder')}
            placeholder={t('bodyPlaceholder')}
            value={body}
            onChangeText={(text) => change({ body: text })}
            maxLength={COMMUNITY_BODY_MAX_LEN}
            multiline
            {...fieldProps}
            style={[styles.body, GROWING_FIELD]}
          />
        </View>
        <CategoryPicker
          categories={categories}
          chosen={category}
          onPick={pickCategory}
          onOpened={onSectionOpened}
        />
      </BottomSheetScrollView>
      <LinearGradient
        colors={VEIL_COLORS}
        locations={VEIL_STOPS}
        onLayout={({ nativeEvent }) => setFooterHeight(nativeEvent.layout.height)}
        style={[styles.footer, { paddingBottom: insets.bottom + 12 }]}
      >
        <BlurView intensity={8} tint="light" style={StyleSheet.absoluteFill} />
        {error && (
          <Entrance duration={160} style={styles.errorBox}>
            <AlertText testID="community-composer-error" size="sm" style={styles.error}>
              {error}
            </AlertText>
          </Entrance>
        )}
        <PrimaryAction
          testID="community-composer-submit"
          label={t('submit')}
          loading={isSending}
          disabled={!isTitleLongEnough(title)}
          onPress={() => void send(create)}
        />
        <AppText size={11} style={styles.disclaimer}>
          {t('disclaimer')}
        </AppText>
      </LinearGradient>
    </View>
  );
}

/**
 * The minimum heights are whole lines: 48 is two title lines of 24, and 84 is four body lines of
 * 21. An empty field thus already has room to write in, and a change of lineHeight should take
 * minHeight along.
 */
const styles = StyleSheet.create({
  form: { flex: 1 },
  draft: {
    gap: 10,
    padding: 14,
    borderRadius: 22,
    backgroundColor: COMMUNITY_CARD,
    boxShadow: COMMUNITY_CARD_SHADOW,
  },
  title: {
    minHeight: 48,
    padding: 0,
    fontSize: 18,
    lineHeight: 24,
    textAlignVertical: 'top',
    color: COMMUNITY_INK,
  },
  body: {
    minHeight: 84,
    padding: 0,
    fontSize: 16,
    lineHeight: 21,
    textAlignVertical: 'top',
    color: COMMUNITY_BODY,
  },
  footer: {
    position: 'absolute',
    left: 0,
    right: 0,
    // A rounded edge would leave a line of the list uncovered.
    bottom: -1,
    gap: 8,
    paddingTop: 24,
    paddingHorizontal: 16,
  },
  errorBox: {
    padding: 12,
    borderRadius: 14,
    borderWidth: 1,
    borderColor: '#FECACA',
    backgroundColor: '#FEF2F2',
  },
  error: { color: tints.deepRed },
  disclaimer: { lineHeight: 15, textAlign: 'center', color: COMMUNITY_BODY },
});
