import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { ActivityIndicator, Image, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useTranslations } from 'use-intl';

import { AppPressable } from '@/components/design-system/AppPressable';
import { AppText } from '@/components/design-system/AppText';
import { greys } from '@/components/design-system/greys';
import { PrimaryAction } from '@/components/design-system/primary-action';
import { addBackListener } from '@/lib/platform/backButton';
import { openOutside } from '@/lib/platform/webBrowser';
import { OUTAGE_GATE_CHECK_INTERVAL_MS, OUTAGE_GATE_DEFAULTS } from '@korvanta/constants';

import type { OutageContent } from './outageContent';

const APP_ICON = require('../../../assets/images/icon.png');
const CHECK_PAUSE_MS = 2000;

interface OutageGateScreenProps extends OutageContent {
  /** Asks whether the outage is over; the screen goes away by itself when it is. */
  onCheckStatus: () => void;
}

/** Takes the place of the whole app while the product's services are down. */
export function OutageGateScreen({ title, body, cta, onCheckStatus }: OutageGateScreenProps) {
  const t = useTranslations('components.outageGate');
  const insets = useSafeAreaInsets();
  const [isChecking, setIsChecking] = useState(false);
  const pause = useRef<ReturnType<typeof setTimeout>>(undefined);

  const checkStatus = () => {
    if (isChecking) return;
    setIsChecking(true);
    onCheckStatus();
    pause.current = setTimeout(() => setIsChecking(false), CHECK_PAUSE_MS);
  };
  const checkByItself = useEffectEvent(checkStatus);

  useEffect(() => {
    const timer = setInterval(() => checkByItself(), OUTAGE_GATE_CHECK_INTERVAL_MS);
    return () => {
      clearInterval(timer);
      clearTimeout(pause.current);
    };
  }, []);

  useEffect(() => addBackListener(() => true), []);

  return (
    <View style={[styles.screen, { paddingTop: insets.top, paddingBottom: insets.bottom }]}>
      <Image source={APP_ICON} resizeMode="contain" style={styles.icon} accessibilityIgnoresInvertColors />
      <AppText size="2xl" accessibilityRole="header" style={styles.title}>
        {title || OUTAGE_GATE_DEFAULTS.title}
      </AppText>
      <AppText style={styles.body}>{body || OUTAGE_GATE_DEFAULTS.body}</AppText>
      {cta && (
        <View style={styles.action}>
          <PrimaryAction label={cta.label} onPress={() => void openOutside(cta.url).catch(() => {})} />
        </View>
      )}
      <AppPressable
        accessibilityRole="button"
        accessibilityState={{ busy: isChecking }}
        accessibilityLabel={t('checkStatus')}
        disabled={isChecking}
        hitSlop={4}
        onPress={checkStatus}
        style={[styles.check, { marginTop: cta ? 10.5 : 28 }]}
      >
        {/* Unseen it still keeps the button's size. */}
        <AppText size="sm" style={[styles.checkLabel, isChecking && styles.unseen]}>
          {t('checkStatus')}
        </AppText>
        {isChecking && <ActivityIndicator size="small" color={greys.muted} style={StyleSheet.absoluteFill} />}
      </AppPressable>
      <AppText size="xs" style={styles.footer}>
        {t('autoChecking')}
      </AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 28,
    backgroundColor: '#ffffff',
  },
  icon: { width: 80, height: 80, borderRadius: 16 },
  title: { marginTop: 21, textAlign: 'center', fontWeight: '700', color: greys.ink },
  body: { marginTop: 10.5, textAlign: 'center', lineHeight: 21, color: greys.muted },
  action: { marginTop: 28, width: '100%', maxWidth: 320 },
  check: {
    borderWidth: 1,
    borderColor: greys.line,
    borderRadius: 10.5,
    paddingHorizontal: 21,
    paddingVertical: 10.5,
  },
  checkLabel: { fontWeight: '500', color: greys.body },
  unseen: { opacity: 0 },
  footer: { marginTop: 10.5, color: greys.faint },
});
