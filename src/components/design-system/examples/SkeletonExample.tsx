import { StyleSheet, View } from 'react-native';

import { ProfileSkeleton } from '../ProfileSkeleton';
import { SkeletonLoader } from '../SkeletonLoader';
import { ExampleStack } from './exampleParts';

export default function SkeletonExample() {
  return (
    <ExampleStack>
      <SkeletonLoader />
      <SkeletonLoader width="60%" height={14} />
      <SkeletonLoader width={96} height={96} borderRadius={48} />
      <View style={styles.screen}>
        <ProfileSkeleton />
      </View>
    </ExampleStack>
  );
}

const styles = StyleSheet.create({ screen: { height: 580 } });
