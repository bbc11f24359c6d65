import { Redirect } from 'expo-router';
import { type ReactNode, useEffect, useState } from 'react';
import { SafeAreaView } from 'react-native-safe-area-context';
import { useTranslations } from 'use-intl';

import { ContentState } from '@/components/design-system/ContentState';
import { useFeatureFlag } from '@/hooks/useFeatureFlag';
import { usePostHog } from '@/lib/analytics/PostHogContext';
import { FEATURE_FLAG_KEYS, type FeatureFlagKey } from '@korvanta/constants';

import { CommunityPageHeader } from './page/CommunityPageHeader';
import { PageSpinner, pageStyles } from './page/pageParts';
import { leavePage } from './page/pageRoute';

/** For how long flags that have not come are met with nothing, and then with a spinner. */
const PATIENCE_MS = { unseen: 700, loading: 5000 };

interface Props {
  children: ReactNode;
  alsoRequire?: FeatureFlagKey;
}

/** Shows a page only while the community is on, and leads home when it is off. */
export function CommunityGate({ children, alsoRequire = FEATURE_FLAG_KEYS.COMMUNITY }: Props) {
  const community = useFeatureFlag(FEATURE_FLAG_KEYS.COMMUNITY);
  const second = useFeatureFlag(alsoRequire);

  if (community === undefined || second === undefined) return <WaitingForFlags />;
  return community === true && second === true ? children : <Redirect href="/(tabs)/home" />;
}

/** The link is kept: its page comes as soon as the flags do. */
function WaitingForFlags() {
  const t = useTranslations('common');
  const tCommunity = useTranslations('components.pages.community');
  const posthog = usePostHog();
  const [phase, setPhase] = useState<'unseen' | 'loading' | 'failed'>('unseen');

  useEffect(() => {
    if (phase === 'failed') return;
    const timer = setTimeout(() => setPhase(phase === 'unseen' ? 'loading' : 'failed'), PATIENCE_MS[phase]);
    return () => clearTimeout(timer);
  }, [phase]);

  function retry() {
    setPhase('loading');
    posthog?.reloadFeatureFlagsAsync().catch(() => {});
  }

  if (phase === 'unseen') return null;
  return (
    <SafeAreaView edges={['top', 'left', 'right']} style={pageStyles.screen}>
      <CommunityPageHeader title={tCommunity('page.title')} backLabel={t('goBack')} onBack={leavePage} />
      {phase === 'loading' ? (
        <PageSpinner label={t('loading')} testID="community-gate-loading" />
      ) : (
        <ContentState
          kind="error"
          title={t('pageLoadFailed')}
          description={t('retryDescription')}
          action={{ label: t('tryAgain'), onPress: retry }}
        />
      )}
    </SafeAreaView>
  );
}
