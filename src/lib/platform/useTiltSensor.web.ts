import type { TiltSensor } from './useTiltSensor';

const NO_SENSOR: TiltSensor = { isAvailable: false, attitude: { get: () => ({ pitch: 0, roll: 0 }) } };

export const useTiltSensor = (): TiltSensor => NO_SENSOR;
