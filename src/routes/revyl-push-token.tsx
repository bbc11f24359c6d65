import { PlainPushTokenScreen } from '@/components/test-run/PlainPushTokenScreen';
import { TestRunOnly } from '@/components/test-run/TestRunOnly';

export default function RevylPushToken() {
  return (
    <TestRunOnly>
      <PlainPushTokenScreen />
    </TestRunOnly>
  );
}
