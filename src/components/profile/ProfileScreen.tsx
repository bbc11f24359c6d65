import type { User } from '@supabase/supabase-js';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useTranslations } from 'use-intl';

import { AppText } from '@/components/design-system/AppText';
import { Mascot } from '@/components/design-system/artwork/Mascot';
import { AppEmptyState } from '@/components/design-system/empty-states/AppEmptyState';
import { greys } from '@/components/design-system/greys';
import { AlertCircle } from '@/components/design-system/icons';
import { PrimaryAction } from '@/components/design-system/primary-action';
import { ProfileSkeleton } from '@/components/design-system/ProfileSkeleton';
import { useAuth } from '@/hooks/useAuth';
import { useUserProfile } from '@/hooks/useUserProfile';
import { useAuthSheetStore } from '@/stores/auth-sheet-store';
import { getOAuthAvatarUrl } from '@korvanta/avatars/oauthAvatar';

import { SignOutButton } from './SignOutButton';
import { UserAvatar } from './UserAvatar';

const TAB_BAR_ROOM = 90;

/** The last tab: who is signed in and the way out, or the two ways in. */
export function ProfileScreen() {
  const { user } = useAuth();
  const insets = useSafeAreaInsets();
  const padding = { paddingTop: insets.top + 24, paddingBottom: insets.bottom + TAB_BAR_ROOM };
  return (
    <ScrollView style={styles.screen} contentContainerStyle={[styles.column, padding]}>
      {user ? (
        <>
          <Shopper user={user} />
          <SignOutButton />
        </>
      ) : (
        <Invitation />
      )}
    </ScrollView>
  );
}

function Shopper({ user }: { user: User }) {
  const t = useTranslations('components.profile.error');
  const { profile, error, refetch } = useUserProfile();

  if (!profile && !error) return <ProfileSkeleton />;
  if (!profile) {
    return (
      <AppEmptyState
        title={t('title')}
        description={t('description')}
        visual={<AlertCircle size={42} color="#DC2626" />}
        visualTone="error"
        actionLabel={t('retry')}
        onAction={() => void refetch(true)}
      />
    );
  }
  return (
    <View style={styles.middle}>
      <UserAvatar
        size={112}
        avatarUrl={profile.avatar_url}
        oauthAvatarUrl={getOAuthAvatarUrl(user)}
        email={profile.email}
        name={profile.full_name}
        style={styles.picture}
      />
      <AppText size="2xl" accessibilityRole="header" style={styles.title}>
        {profile.full_name || profile.email}
      </AppText>
      {profile.full_name !== '' && <AppText style={styles.subtitle}>{profile.email}</AppText>}
    </View>
  );
}

function Invitation() {
  const t = useTranslations('components.auth.landing');
  const presentAuthSheet = useAuthSheetStore((state) => state.presentAuthSheet);
  return (
    <>
      <View style={styles.middle}>
        <View style={styles.picture}>
          <Mascot pose="gift" height={180} />
        </View>
        <AppText size="3xl" accessibilityRole="header" style={styles.title}>
          {t('title')}
        </AppText>
        <AppText style={styles.subtitle}>{t('subtitle')}</AppText>
      </View>
      <PrimaryAction size="medium" label={t('createAccount')} onPress={() => presentAuthSheet('register')} />
      <PrimaryAction
        size="medium"
        variant="white"
        label={t('haveAccount')}
        onPress={() => presentAuthSheet('login')}
      />
    </>
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: '#FFFFFF' },
  column: { flexGrow: 1, width: '100%', maxWidth: 480, alignSelf: 'center', gap: 12, paddingHorizontal: 24 },
  middle: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 8, paddingBottom: 24 },
  picture: { marginBottom: 12 },
  title: { maxWidth: '100%', color: greys.title, textAlign: 'center' },
  subtitle: { maxWidth: '100%', color: greys.body, textAlign: 'center', lineHeight: 23 },
});
