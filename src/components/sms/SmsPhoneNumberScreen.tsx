import { ActivityIndicator, ScrollView, StyleSheet, View } from 'react-native';
import { useTranslations } from 'use-intl';

import { FormField } from '@/components/auth/FormField';
import { AlertText } from '@/components/design-system/AlertText';
import { AppPressable } from '@/components/design-system/AppPressable';
import { AppText } from '@/components/design-system/AppText';
import { greys } from '@/components/design-system/greys';
import { Check, RefreshCw } from '@/components/design-system/icons';
import { PrimaryAction } from '@/components/design-system/primary-action';
import { ORANGE_CTA_FACE } from '@/components/design-system/raisedButtonTokens';
import { TextLink } from '@/components/design-system/TextLink';
import { tints } from '@/components/design-system/tints';
import { useUserProfile } from '@/hooks/useUserProfile';
import { openWebPage } from '@/lib/navigation/openWebPage';

import { type SmsFormProps, useSmsForm } from './useSmsForm';

export function SmsPhoneNumberScreen() {
  const t = useTranslations('components.account.smsPhoneNumberForm');
  const { profile, loading, showSaved } = useUserProfile();
  if (profile) return <SmsPhoneNumberFormContent key={profile.id} profile={profile} showSaved={showSaved} />;
  return (
    <View style={[styles.page, styles.content, styles.centered]}>
      <View style={styles.card}>
        {loading && <ActivityIndicator aria-hidden color={ORANGE_CTA_FACE} />}
        <AppText style={styles.waitingText}>{t(loading ? 'description' : 'signInRequired')}</AppText>
      </View>
    </View>
  );
}

function SmsPhoneNumberFormContent(props: SmsFormProps) {
  const t = useTranslations('components.account.smsPhoneNumberForm');
  const form = useSmsForm(props);
  const isBusy = form.isSaving || form.isRefreshing;

  return (
    <ScrollView
      automaticallyAdjustKeyboardInsets
      keyboardShouldPersistTaps="handled"
      style={styles.page}
      contentContainerStyle={styles.content}
    >
      <View style={styles.card}>
        <View style={styles.block}>
          <AppText size="xl" accessibilityRole="header" style={styles.title}>
            {t('title')}
          </AppText>
          <AppText selectable size="sm" style={styles.status}>
            {form.statusLine}
          </AppText>
        </View>
        <FormField
          label={t('phoneLabel')}
          placeholder={t('phonePlaceholder')}
          value={form.phone}
          onChangeText={form.setPhone}
          editable={!form.isSaving}
          keyboardType="phone-pad"
          autoComplete="tel"
        />
        <AppPressable
          accessibilityRole="checkbox"
          accessibilityState={{ checked: form.hasConsent, disabled: form.isConfirmed }}
          disabled={form.isConfirmed}
          onPress={() => form.setHasConsent(!form.hasConsent)}
          style={styles.consent}
        >
          <View style={[styles.box, form.hasConsent && styles.ticked]}>
            {form.hasConsent && <Check size={16} color="#FFFFFF" strokeWidth={3} />}
          </View>
          <AppText size="sm" style={styles.consentLabel}>
            {t('consentLabel')}
          </AppText>
        </AppPressable>
        <View style={styles.block}>
          <AppText selectable size="xs" style={styles.help}>
            {t('consentHelp')}
          </AppText>
          <TextLink size="xs" onPress={() => openWebPage('/privacy')} style={styles.link}>
            {t('privacyPolicy')}
          </TextLink>
        </View>
        {!!form.error && (
          <AlertText selectable size="sm" style={styles.error}>
            {form.error}
          </AlertText>
        )}
        {!!form.notice && (
          <AlertText selectable size="sm" style={styles.notice}>
            {form.notice}
          </AlertText>
        )}
        <PrimaryAction
          size="medium"
          label={t(form.isConfirmed ? 'confirmed' : 'save')}
          loading={form.isSaving}
          loadingLabel={t('saving')}
          disabled={form.isRefreshing || form.isConfirmed}
          onPress={form.save}
        />
        {form.isWaiting && (
          <AppPressable
            accessibilityRole="button"
            accessibilityLabel={t('refreshConfirmation')}
            disabled={isBusy}
            onPress={form.refresh}
            style={[styles.refresh, isBusy && styles.dimmed]}
          >
            {form.isRefreshing ? (
              <ActivityIndicator size="small" color={greys.ink} />
            ) : (
              <RefreshCw size={18} color={greys.ink} />
            )}
            <AppText size="sm" style={styles.refreshLabel}>
              {t('refreshConfirmation')}
            </AppText>
          </AppPressable>
        )}
      </View>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: greys.fill },
  content: { padding: 16, paddingBottom: 48 },
  centered: { justifyContent: 'center' },
  card: {
    width: '100%',
    maxWidth: 520,
    alignSelf: 'center',
    gap: 18,
    padding: 20,
    borderRadius: 24,
    backgroundColor: '#FFFFFF',
  },
  waitingText: { lineHeight: 24, color: greys.body, textAlign: 'center' },
  block: { gap: 6 },
  title: { color: greys.title },
  status: { lineHeight: 20, color: greys.body },
  consent: { flexDirection: 'row', gap: 12 },
  box: {
    width: 24,
    height: 24,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1.5,
    borderColor: greys.faint,
    borderRadius: 7,
  },
  ticked: { borderColor: ORANGE_CTA_FACE, backgroundColor: ORANGE_CTA_FACE },
  consentLabel: { flex: 1, lineHeight: 20, color: greys.ink },
  help: { lineHeight: 18, color: greys.muted },
  link: { alignSelf: 'flex-start', paddingVertical: 6 },
  error: { color: tints.red },
  notice: { color: tints.green },
  refresh: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    minHeight: 48,
    paddingHorizontal: 16,
    borderWidth: 1,
    borderColor: greys.outline,
    borderRadius: 999,
  },
  dimmed: { opacity: 0.5 },
  refreshLabel: { flexShrink: 1, color: greys.ink, fontWeight: '600' },
});
