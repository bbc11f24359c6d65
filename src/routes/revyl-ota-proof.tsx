import { NotBuiltScreen } from '@/components/app-shell/NotBuiltScreen';
import { TestRunOnly } from '@/components/test-run/TestRunOnly';

export default function RevylOtaProof() {
  return (
    <TestRunOnly>
      <NotBuiltScreen />
    </TestRunOnly>
  );
}
