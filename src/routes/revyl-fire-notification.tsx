import { NotificationLinkScreen } from '@/components/test-run/NotificationLinkScreen';
import { TestRunOnly } from '@/components/test-run/TestRunOnly';

export default function RevylFireNotification() {
  return (
    <TestRunOnly>
      <NotificationLinkScreen />
    </TestRunOnly>
  );
}
