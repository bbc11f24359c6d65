import type { PropsWithChildren } from 'react';
import Svg, { Circle, Path } from 'react-native-svg';

interface TabIconProps {
  color: string;
  size: number;
}

const LINE = 1.5;
const ROUND = { strokeWidth: LINE, strokeLinecap: 'round', strokeLinejoin: 'round' } as const;

export function IconFrame({
  size,
  viewBox = '0 0 20 20',
  children,
}: PropsWithChildren<{ size: number; viewBox?: string }>) {
  return (
    <Svg width={size} height={size} viewBox={viewBox} fill="none">
      {children}
    </Svg>
  );
}

/** A compass. */
export function DiscoverTabIcon({ color, size }: TabIconProps) {
  return (
    <IconFrame size={size} viewBox="0 0 24 24">
      <Circle cx={12} cy={12} r={10} fill={color} />
      <Path
        d="M16.1 7.1c.5-.2 1 .3.8.8l-2.6 6c-.1.2-.2.3-.4.4l-6 2.6c-.5.2-1-.3-.8-.8l2.6-6c.1-.2.2-.3.4-.4z"
        fill="#FFFFFF"
      />
      <Circle cx={12} cy={12} r={1} fill={color} />
    </IconFrame>
  );
}

/** Three people. */
export function CommunityTabIcon({ color, size }: TabIconProps) {
  return (
    <IconFrame size={size} viewBox="0 0 24 24">
      <Circle cx={5.5} cy={9.5} r={2.75} fill={color} />
      <Circle cx={18.5} cy={9.5} r={2.75} fill={color} />
      <Path
        d="M1 18.2c0-2.9 2-4.9 4.5-4.9.7 0 1.3.1 1.9.4-1.3 1.2-2 3-2 5V20H2.4c-.8 0-1.4-.7-1.4-1.8z"
        fill={color}
      />
      <Path
        d="M23 18.2c0-2.9-2-4.9-4.5-4.9-.7 0-1.3.1-1.9.4 1.3 1.2 2 3 2 5V20h3c.8 0 1.4-.7 1.4-1.8z"
        fill={color}
      />
      <Circle cx={12} cy={8.25} r={3.5} fill={color} />
      <Path
        d="M6.6 19.1c0-2.9 2.3-4.85 5.4-4.85s5.4 1.95 5.4 4.85c0 1.2-.7 1.9-1.8 1.9H8.4c-1.1 0-1.8-.7-1.8-1.9z"
        fill={color}
      />
    </IconFrame>
  );
}

const NEWS_LINES = 'M5.4 6.9h4.4M5.4 10h4.4M5.4 13.1h2.6';

/** A newspaper. */
export function NewsTabIcon({ color, size }: TabIconProps) {
  return (
    <IconFrame size={size}>
      <Path d="M2.5 5.2c0-1 .7-1.7 1.7-1.7H11c1 0 1.7.7 1.7 1.7v11.3H4.2c-1 0-1.7-.7-1.7-1.7z" fill={color} />
      <Path
        d="M2.5 5.2c0-1 .7-1.7 1.7-1.7H11c1 0 1.7.7 1.7 1.7v9.4c0 1 .9 1.9 2.4 1.9H4.2c-1 0-1.7-.7-1.7-1.7zM12.7 8.3h3.1c1 0 1.7.7 1.7 1.7v4.8c0 1-.9 1.7-2.4 1.7"
        stroke={color}
        {...ROUND}
      />
      <Path d={NEWS_LINES} stroke={color} {...ROUND} />
      <Path d={NEWS_LINES} stroke="#E1E1E1" {...ROUND} />
    </IconFrame>
  );
}

/** A trophy. */
export function TopDealsTabIcon({ color, size }: TabIconProps) {
  return (
    <IconFrame size={size}>
      <Path d="M5.6 2.5h8.8v5.9c0 2.9-1.9 4.9-4.4 4.9s-4.4-2-4.4-4.9z" fill={color} />
      <Path
        d="M5.6 4.2H2.5v1.5c0 2.1 1.4 3.7 3.6 3.9M14.4 4.2h3.1v1.5c0 2.1-1.4 3.7-3.6 3.9"
        stroke={color}
        {...ROUND}
      />
      <Path d="M10 13.3v3.2M6.9 17.5c0-.8.8-1.3 1.8-1.3h2.6c1 0 1.8.5 1.8 1.3z" stroke={color} {...ROUND} />
    </IconFrame>
  );
}

/** A shop. */
export function NameBrandTabIcon({ color, size }: TabIconProps) {
  return (
    <IconFrame size={size}>
      <Path d="M3.3 9.6v5.5c0 1.4.9 2.4 2.3 2.4h8.8c1.4 0 2.3-1 2.3-2.4V9.6" stroke={color} {...ROUND} />
      <Path d="M7.6 13.6c1.3 1.2 3.5 1.2 4.8 0" stroke={color} {...ROUND} />
      <Path
        d="M4.4 2.5h11.2l1.9 4.6c0 1.4-1 2.3-2.4 2.3-1.2 0-2.1-.6-2.6-1.6-.4 1-1.4 1.6-2.5 1.6s-2.1-.6-2.5-1.6c-.5 1-1.4 1.6-2.6 1.6-1.4 0-2.4-.9-2.4-2.3z"
        fill={color}
        stroke={color}
        {...ROUND}
      />
    </IconFrame>
  );
}

/** A person. */
export function ProfileTabIcon({ color, size }: TabIconProps) {
  return (
    <IconFrame size={size}>
      <Path d="M3.6 17.5c0-3.3 2.8-5.4 6.4-5.4s6.4 2.1 6.4 5.4" stroke={color} {...ROUND} />
      <Circle cx={10} cy={5.83} r={3.33} fill={color} />
    </IconFrame>
  );
}
