import { OtaProofScreen } from '@/components/test-run/OtaProofScreen';
import { TestRunOnly } from '@/components/test-run/TestRunOnly';

export default function RevylOtaProof() {
  return (
    <TestRunOnly>
      <OtaProofScreen />
    </TestRunOnly>
  );
}
