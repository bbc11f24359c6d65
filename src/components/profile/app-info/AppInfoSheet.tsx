import Box from 'lucide-react-native/icons/box';
import Code from 'lucide-react-native/icons/code-xml';
import RadioTower from 'lucide-react-native/icons/radio-tower';
import Server from 'lucide-react-native/icons/server';
import ShieldAlert from 'lucide-react-native/icons/shield-alert';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useTranslations } from 'use-intl';

import { AppModal } from '@/components/design-system/AppModal';
import { AppText } from '@/components/design-system/AppText';
import { CachedImage } from '@/components/design-system/CachedImage';
import { greys } from '@/components/design-system/greys';
import { IconAction } from '@/components/design-system/icon-action';
import { Clock, Sparkles, Tag, X, ZapIcon } from '@/components/design-system/icons';
import { LinearGradient } from '@/components/design-system/LinearGradient';
import { useReducedMotion } from '@/hooks/useReducedMotion';
import { deviceInfo } from '@/lib/platform/deviceInfo';
import { runningUpdate } from '@/lib/platform/updates';
import { useIsStaging } from '@/stores/backend-environment-store';

import { Callout, DetailRow, MetricTile, SectionLabel, StatusChip } from './factViews';

const SURFACE = '#F7F8FA';
const UNKNOWN = 'Unknown';

export function AppInfoSheet({ visible, onClose }: { visible: boolean; onClose: () => void }) {
  const t = useTranslations('components.profile.admin');
  const insets = useSafeAreaInsets();
  const isStaging = useIsStaging();
  const isStill = useReducedMotion();
  const { updateId, runtimeVersion, createdAt, isEmbeddedLaunch, isEmergencyLaunch } = runningUpdate;
  const channel = runningUpdate.channel || 'No Channel';
  const scriptVersion = deviceInfo.jsVersion || UNKNOWN;
  const yesOrNo = (flag: boolean) => t(flag ? 'backendDetails.values.yes' : 'backendDetails.values.no');

  return (
    <AppModal visible={visible} onRequestClose={onClose} animationType={isStill ? 'none' : 'slide'}>
      <View style={[styles.sheet, { paddingTop: insets.top + 8 }]}>
        <LinearGradient colors={['#FFE4D4', SURFACE]} style={styles.wash} />
        <View style={[styles.column, styles.header]}>
          <View style={styles.fill}>
            <AppText size={22} accessibilityRole="header" style={styles.title}>
              {t('appInfoTitle')}
            </AppText>
            <AppText size="sm" style={styles.quiet}>
              {t('appInfoSubtitle')}
            </AppText>
          </View>
          <IconAction accessibilityLabel={t('done')} onPress={onClose}>
            <X size={18} color={greys.ink} />
          </IconAction>
        </View>

        <ScrollView
          focusable
          showsVerticalScrollIndicator={false}
          contentContainerStyle={[styles.column, { paddingBottom: Math.max(insets.bottom, 16) + 24 }]}
        >
          <View style={[styles.card, styles.hero]}>
            <CachedImage
              source={require('../../../../assets/images/icon.png')}
              accessibilityLabel="Korvanta"
              style={styles.icon}
            />
            <View style={styles.fill}>
              <AppText size={11} style={styles.eyebrow}>
                {t('appInfoHeroLabel')}
              </AppText>
              <AppText size={22} style={styles.title}>
                {scriptVersion}
              </AppText>
              <View style={styles.chips}>
                <StatusChip label={t('backendDetails.values.production')} />
                <StatusChip label={isEmbeddedLaunch ? 'Embedded' : channel} />
              </View>
            </View>
          </View>

          <SectionLabel>{t('appInfoSnapshot')}</SectionLabel>
          <View style={styles.tiles}>
            <MetricTile
              icon={Box}
              label={t('appInfoModal.appVersion')}
              value={deviceInfo.appVersion || UNKNOWN}
            />
            <MetricTile icon={Code} label={t('appInfoModal.jsVersion')} value={scriptVersion} />
            <MetricTile
              icon={Tag}
              label={t('appInfoModal.buildNumber')}
              value={deviceInfo.buildNumber || UNKNOWN}
            />
            <MetricTile
              icon={ZapIcon}
              label={t('appInfoModal.runtimeVersion')}
              value={runtimeVersion || UNKNOWN}
            />
          </View>

          <SectionLabel>{t('appInfoUpdates')}</SectionLabel>
          <View style={styles.card}>
            <DetailRow icon={RadioTower} label={t('appInfoModal.channel')} value={channel} />
            <DetailRow
              icon={Sparkles}
              label={t('appInfoModal.updateId')}
              value={updateId || 'None'}
              monospace
            />
            <DetailRow
              icon={Clock}
              label={t('appInfoModal.updatedAt')}
              value={createdAt?.toLocaleString() ?? UNKNOWN}
            />
            <DetailRow
              icon={ShieldAlert}
              label={t('appInfoModal.emergencyLaunch')}
              value={yesOrNo(isEmergencyLaunch)}
            />
            <DetailRow
              icon={Server}
              label={t('appInfoModal.embeddedLaunch')}
              value={yesOrNo(isEmbeddedLaunch)}
              isLast
            />
          </View>

          {isStaging && <Callout title={t('appInfoStagingTipTitle')} body={t('appInfoStagingWarning')} />}
        </ScrollView>
      </View>
    </AppModal>
  );
}

const styles = StyleSheet.create({
  sheet: { flex: 1, backgroundColor: SURFACE },
  wash: { position: 'absolute', top: 0, left: 0, right: 0, height: 260, pointerEvents: 'none' },
  column: {
    width: '100%',
    maxWidth: 800,
    alignSelf: 'center',
    gap: 12,
    paddingTop: 6,
    paddingHorizontal: 16,
  },
  header: { flexDirection: 'row', alignItems: 'center', paddingBottom: 10, paddingLeft: 20 },
  fill: { flex: 1 },
  title: { color: greys.title },
  quiet: { color: greys.body },
  card: { paddingHorizontal: 14, borderRadius: 20, backgroundColor: '#FFFFFF' },
  hero: { flexDirection: 'row', alignItems: 'center', gap: 14, paddingVertical: 16 },
  icon: { width: 58, height: 58, borderRadius: 14, overflow: 'hidden' },
  eyebrow: { color: greys.muted, fontWeight: '700', letterSpacing: 0.6, textTransform: 'uppercase' },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 6, marginTop: 6 },
  tiles: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', rowGap: 12 },
});
