/* Angles are in degrees, clockwise from 3 o'clock, where the pointer stands. */

/** A wider window gets no larger wheel: it would not fit the height. */
const WIDEST_WINDOW = 480;
const RIM_SIZE = 16;
const FULL_TURNS = 5;

export type SpinWheelGeometry = ReturnType<typeof getSpinWheelGeometry>;

function pointAt(center: number, distance: number, angle: number) {
  const radians = (angle * Math.PI) / 180;
  return { x: center + distance * Math.cos(radians), y: center + distance * Math.sin(radians) };
}

export function getSpinWheelGeometry(windowWidth: number) {
  const containerWidth = Math.min(windowWidth, WIDEST_WINDOW) - 90;
  const wheelSize = containerWidth - 42;
  const radius = wheelSize / 2;
  const rimCenter = containerWidth / 2;
  const rimLights = Array.from({ length: 24 }, (_, light) => ({
    ...pointAt(rimCenter, radius + 10, light * 15),
    color: light % 2 === 0 ? '#FFFFFF' : '#FDE68A',
  }));
  return { containerWidth, wheelSize, radius, rimSize: RIM_SIZE, rimCenter, rimLights };
}

/** The outline of one slice, and where its label stands: never upside down. */
export function sliceShape(index: number, count: number, radius: number) {
  const angle = 360 / count;
  const midAngle = (index + 0.5) * angle;
  const from = pointAt(radius, radius, index * angle);
  const to = pointAt(radius, radius, (index + 1) * angle);
  return {
    path: `M${radius},${radius} L${from.x},${from.y} A${radius},${radius} 0 0 1 ${to.x},${to.y} Z`,
    label: pointAt(radius, 0.65 * radius, midAngle),
    textRotation: midAngle > 90 && midAngle < 270 ? midAngle + 180 : midAngle,
  };
}

/** The rotation at which the middle of a slice stops under the pointer. */
export const landingRotation = (index: number, count: number): number =>
  360 * (FULL_TURNS + 1) - ((index + 0.5) * 360) / count;
