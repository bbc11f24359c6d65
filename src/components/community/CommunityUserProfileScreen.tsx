import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { useTranslations } from 'use-intl';

import { AppText } from '@/components/design-system/AppText';
import { greys } from '@/components/design-system/greys';
import { SafeAreaView } from '@/components/design-system/layout/SafeAreaView';
import { useAuth } from '@/hooks/useAuth';
import { triggerSelection } from '@/lib/platform/haptics';
import { COMMUNITY_SOURCES } from '@korvanta/community-analytics';
import { communityUserPath } from '@korvanta/community-post-links';

import { type ActivityTab, MemberActivity } from './member/MemberActivity';
import { MemberBadges } from './member/MemberBadges';
import { MemberIdentity } from './member/MemberIdentity';
import { MemberStats } from './member/MemberStats';
import { RelationMenu } from './member/RelationMenu';
import { useMember } from './member/useMember';
import { CommunityPageHeader } from './page/CommunityPageHeader';
import { PageNotice, pageStyles } from './page/pageParts';
import { askToSignIn, leavePage, useSingleParam } from './page/pageRoute';
import { useCommunityPostActions } from './useCommunityPostActions';
import { useCommunityPostLinks } from './useCommunityPostLinks';

const source = COMMUNITY_SOURCES.profile;

export function CommunityUserProfileScreen() {
  const t = useTranslations('components.pages.community');
  const tCommon = useTranslations('common');
  const { user } = useAuth();
  const id = useSingleParam('id');
  const { state, retry, showRelation } = useMember(id);
  const member = state.item;
  const relation = member?.viewer_relation;
  const [tab, setTab] = useState<ActivityTab>('posts');
  const [showsAllBadges, setShowsAllBadges] = useState(false);
  const [isMenuOpen, setIsMenuOpen] = useState(false);
  const links = useCommunityPostLinks(source);
  const { vote, isVoting, share, openMenu, sheets } = useCommunityPostActions({
    source,
    authNext: communityUserPath(id),
  });

  function openRelationMenu() {
    if (!user) return askToSignIn();
    void triggerSelection();
    setIsMenuOpen(true);
  }
  const menu = { accessibilityLabel: t('userPage.moreActions'), onPress: openRelationMenu };

  return (
    <SafeAreaView testID="community-profile-screen" style={pageStyles.screen}>
      <CommunityPageHeader
        title={t('userPage.title')}
        backLabel={tCommon('goBack')}
        onBack={leavePage}
        menu={member && user?.id !== id ? menu : undefined}
      />
      {member ? (
        <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
          <MemberIdentity member={member} />
          {(relation === 'mute' || relation === 'block') && (
            <AppText size="sm" testID="community-profile-relation" style={styles.relation}>
              {t(`userPage.relationBanner.${relation}`)}
            </AppText>
          )}
          <MemberStats member={member} onSelectTab={setTab} />
          <MemberBadges
            member={member}
            expanded={showsAllBadges}
            onToggle={() => setShowsAllBadges(!showsAllBadges)}
          />
          <MemberActivity
            member={member}
            tab={tab}
            onSelectTab={setTab}
            isVoting={isVoting}
            card={{ ...links, onOpenAuthor: undefined, onVote: vote, onShare: share, onOpenMenu: openMenu }}
          />
        </ScrollView>
      ) : (
        <PageNotice state={state} subject="profile" onRetry={retry} />
      )}
      {sheets}
      <RelationMenu
        visible={isMenuOpen}
        memberId={id}
        name={member?.name || t('post.anonymousAuthor')}
        relation={relation}
        onChanged={showRelation}
        onClose={() => setIsMenuOpen(false)}
      />
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  content: { gap: 16, paddingHorizontal: 16, paddingTop: 8, paddingBottom: 32 },
  relation: {
    padding: 12,
    borderRadius: 16,
    overflow: 'hidden',
    lineHeight: 20,
    textAlign: 'center',
    color: greys.label,
    backgroundColor: greys.line,
  },
});
