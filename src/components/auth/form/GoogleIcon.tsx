import Svg, { Path } from 'react-native-svg';

const GOOGLE_PARTS = {
  '#FF3D00': 'M6.3 14.7A20 20 0 0 1 37.6 9.4L32 15A12 12 0 0 0 12.9 19.5Z',
  '#FFC107': 'M6.2 33.1A20 20 0 0 1 6.3 14.7L12.9 19.5A12 12 0 0 0 12.7 28.1Z',
  '#4CAF50': 'M37.4 38.8A20 20 0 0 1 6.2 33.1L12.7 28.1A12 12 0 0 0 31.2 33.6Z',
  '#1976D2': 'M24 20H43.6A20 20 0 0 1 37.4 38.8L31.2 33.6A12 12 0 0 0 35.3 28H24Z',
};

export function GoogleIcon({ size = 20 }: { size?: number }) {
  return (
    <Svg width={size} height={size} viewBox="0 0 48 48">
      {Object.entries(GOOGLE_PARTS).map(([fill, outline]) => (
        <Path key={fill} fill={fill} d={outline} />
      ))}
    </Svg>
  );
}
