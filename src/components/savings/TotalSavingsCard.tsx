import { router } from 'expo-router';

import { useSavings, useSavingsEnabled } from '@/hooks/useSavings';
import { runWithNavigationLock } from '@/lib/navigation/navigation-lock';

import { SavingsReceiptCard } from './SavingsReceiptCard';

const openStatement = () => void runWithNavigationLock(() => router.push('/(profile)/savings'));

/** The profile tab's card; nothing until the savings are there. */
export function TotalSavingsCard() {
  const isEnabled = useSavingsEnabled();
  const { data } = useSavings(isEnabled);
  return isEnabled && data ? <SavingsReceiptCard data={data} onPress={openStatement} /> : null;
}
