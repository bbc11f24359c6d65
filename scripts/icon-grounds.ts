/* The background of each alternate icon, as CSS. Flat colours keep the files small. */

const rays = (a: string, b: string) => `repeating-conic-gradient(${a} 0 15deg, ${b} 0 30deg)`;
const stripes = (a: string, b: string, angle = 45) =>
  `repeating-linear-gradient(${angle}deg, ${a} 0 7%, ${b} 0 14%)`;
const rings = (a: string, b: string) => `repeating-radial-gradient(circle, ${a} 0 11%, ${b} 0 22%)`;
const checks = (a: string, b: string) => `repeating-conic-gradient(${a} 0 25%, ${b} 0 50%) 0 0 / 25% 25%`;
const dots = (dot: string, ground: string) =>
  `radial-gradient(circle, ${dot} 22%, ${ground} 23%) 0 0 / 12.5% 12.5%`;
const disc = (inner: string, ground: string) => `radial-gradient(circle, ${inner} 62%, ${ground} 62.2%)`;
const bands = (...colors: string[]) =>
  `linear-gradient(${colors.map((color, index) => `${color} 0 ${((index + 1) * 100) / colors.length}%`).join()})`;

const white = (ground: string) => ({ ground, tone: 'white' });
const orange = (ground: string) => ({ ground, tone: 'orange' });

export const ICON_GROUNDS = {
  'eleven-eleven': white(stripes('#DC2626', '#B91C1C', 90)),
  'eleven-eleven-v2': orange(stripes('#FDE68A', '#FEF3C7', 90)),
  'black-friday': white(rays('#000000', '#27272A')),
  clearance: white(stripes('#DC2626', '#FACC15')),
  'cyber-monday': white(checks('#1E1B4B', '#4C1D95')),
  eid: white(dots('#FACC15', '#065F46')),
  'prime-day': white(rays('#0284C7', '#0EA5E9')),
  'singles-day': white(rings('#E11D48', '#BE123C')),
  'singles-day-v2': white(rays('#A21CAF', '#C026D3')),
  summer: orange(rays('#FDE047', '#FEF08A')),
  'summer-v2': orange(bands('#BAE6FD', '#7DD3FC', '#22D3EE', '#FDE68A')),
  'valentines-day': white(dots('#FBCFE8', '#EC4899')),
  'kv-profile-1': orange('#FFF7ED'),
  'kv-profile-2': orange('#111827'),
  'kv-profile-3': white(stripes('#111827', '#EAB308')),
  'kv-profile-4': white('#2563EB'),
  'kv-profile-5': white('#16A34A'),
  'kv-profile-6': white('#7C3AED'),
  'kv-profile-7': white('#EC4899'),
  'kv-profile-8': white(rays('#FF6523', '#FF8A4C')),
  'kv-profile-9': white(rings('#0D9488', '#14B8A6')),
  'kv-profile-10': orange(dots('#FDBA74', '#FFEDD5')),
  'kv-profile-11': white(checks('#111827', '#374151')),
  'kv-profile-12': white(bands('#EF4444', '#F97316', '#FACC15', '#22C55E', '#3B82F6', '#8B5CF6')),
  'kv-profile-13': orange(disc('#FFFFFF', '#1E3A8A')),
  'kv-profile-14': orange(stripes('#D1FAE5', '#A7F3D0')),
  'kv-profile-15': white(bands('#4C1D95', '#9D174D', '#E11D48', '#F97316', '#FBBF24')),
  'kv-profile-16': white(dots('#64748B', '#0F172A')),
  'kv-profile-17': orange(checks('#E0F2FE', '#BAE6FD')),
  'kv-profile-18': orange(disc('#1C1917', '#EAB308')),
};
