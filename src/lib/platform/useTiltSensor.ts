import { useEffect, useState } from 'react';
import { SensorType, useAnimatedSensor } from 'react-native-reanimated';

export interface TiltSensor {
  isAvailable: boolean;
  /** In radians; to be read on the UI thread. */
  attitude: { get(): { pitch: number; roll: number } };
}

/** How the phone is held, for as long as the caller is mounted. */
export function useTiltSensor(): TiltSensor {
  const rotation = useAnimatedSensor(SensorType.ROTATION, { interval: 16 });
  const [isAvailable, setIsAvailable] = useState(false);
  useEffect(() => {
    // The library writes its answer into the record without drawing anybody again.
    const frame = requestAnimationFrame(() => setIsAvailable(rotation.isAvailable));
    return () => cancelAnimationFrame(frame);
  }, [rotation]);
  return { isAvailable, attitude: rotation.sensor };
}
