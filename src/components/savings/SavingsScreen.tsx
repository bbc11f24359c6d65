import { useState } from 'react';
import { ActivityIndicator } from 'react-native';
import { useTranslations } from 'use-intl';

import { PrimaryAction } from '@/components/design-system/primary-action';
import { useAuth } from '@/hooks/useAuth';
import { useSavings } from '@/hooks/useSavings';

import { SAVINGS_ORANGE } from './receiptParts';
import { SavingsStatement } from './SavingsStatement';
import { SavingsWrapped } from './SavingsWrapped';
import { SavingsNotice } from './statement/SavingsNotice';

export function SavingsScreen() {
  const t = useTranslations('components.savings');
  const { user } = useAuth();
  const { data, failed, reload } = useSavings();
  const [isWrappedOpen, setIsWrappedOpen] = useState(false);

  if (!user) return <SavingsNotice text={t('signIn')} />;
  if (data) {
    return (
      <>
        <SavingsStatement data={data} onWrapped={() => setIsWrappedOpen(true)} />
        {isWrappedOpen && <SavingsWrapped data={data} onClose={() => setIsWrappedOpen(false)} />}
      </>
    );
  }
  if (failed) {
    const retry = <PrimaryAction label={t('retry')} onPress={() => void reload().catch(() => {})} />;
    return <SavingsNotice text={t('loadFailed')} below={retry} />;
  }
  return (
    <SavingsNotice text={t('loading')} above={<ActivityIndicator aria-hidden color={SAVINGS_ORANGE} />} />
  );
}
