import { useSavings, useSavingsEnabled } from '@/hooks/useSavings';
import { pushOnce } from '@/lib/navigation/moves';

import { SavingsReceiptCard } from './SavingsReceiptCard';

const openStatement = () => void pushOnce('/(profile)/savings');

/** The profile tab's card; nothing until the savings are there. */
export function TotalSavingsCard() {
  const isEnabled = useSavingsEnabled();
  const { data } = useSavings(isEnabled);
  return isEnabled && data ? <SavingsReceiptCard data={data} onPress={openStatement} /> : null;
}
