import { useLocalSearchParams } from 'expo-router';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { AppText } from '@/components/design-system/AppText';
import { runningUpdate } from '@/lib/platform/updates';
import { expectedUpdateId, runRevylOtaProof, type ProofStatus } from '@/lib/revyl/otaProof';

function Proof({ expected, runtime }: { expected: string; runtime: string }) {
  const [shownId] = useState(() => expectedUpdateId(expected));
  const [status, setStatus] = useState<ProofStatus>('LOADING');
  useEffect(() => void runRevylOtaProof(expected, runtime).then(setStatus), [expected, runtime]);

  return (
    <View style={styles.screen}>
      <AppText testID="revyl-ota-proof-expected">{shownId}</AppText>
      <AppText testID="revyl-ota-proof-observed">{runningUpdate.updateId ?? ''}</AppText>
      <AppText testID="revyl-ota-proof-expected-runtime">{runtime}</AppText>
      <AppText testID="revyl-ota-proof-observed-runtime">{runningUpdate.runtimeVersion ?? ''}</AppText>
      <AppText testID="revyl-ota-proof-status">{status}</AppText>
      {status === 'PASS' && <View testID="revyl-ota-proof-pass" />}
      {status === 'ERROR' && <View testID="revyl-ota-proof-error" />}
    </View>
  );
}

const single = (value: unknown) => (typeof value === 'string' ? value : '');

/** Shows a test run whether the update that it expects arrives and runs. Each query is a proof of its own. */
export function OtaProofScreen() {
  const query = useLocalSearchParams();
  const [expected, runtime] = [single(query.expected), single(query.runtime)];
  return <Proof key={`${expected} ${runtime}`} expected={expected} runtime={runtime} />;
}

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: '#FFFFFF' },
});
