import { useIsFocused } from 'expo-router/react-navigation';
import { useTranslations } from 'use-intl';

import { useSavings } from '@/hooks/useSavings';
import { goBackOr } from '@/lib/navigation/moves';

import { isWrappedUnlocked } from './savingsFigures';
import { SavingsStatement } from './SavingsStatement';
import { SavingsWrapped } from './SavingsWrapped';
import { SavingsNotice } from './statement/SavingsNotice';
import { useSavingsDate } from './useSavingsDate';

const leave = () => goBackOr('/(profile)/savings');

export function SavingsWrappedScreen() {
  const t = useTranslations('components.savings');
  const { data } = useSavings();
  const today = useSavingsDate();
  const isFocused = useIsFocused();

  if (!data || !isWrappedUnlocked(data.year, today)) return <SavingsNotice text={t('wrappedLocked')} />;
  return (
    <>
      <SavingsStatement data={data} />
      {isFocused && <SavingsWrapped data={data} onClose={leave} givesWay={false} />}
    </>
  );
}
