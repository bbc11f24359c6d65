import { hashOf } from '../catalog/random';
import { colors } from '../seed/colors';

const SKINS = ['#f3c9a5', '#c98d63', '#8d5a3b', '#e8b08a'];
const HAIRS = ['#3b2a22', '#a9672f', '#1f2430', '#c9a15a'];

/** Places in the lists of skins, hairs and colours. */
type Look = [skin: number, hair: number, shirt: number, cut: 'long' | 'short'];

const PRIYA: Look = [1, 2, 0, 'long'];

/** People who stand side by side look different; Priya both writes articles and looks after the community. */
const LOOKS: Record<string, Look> = {
  'priya-shah': PRIYA,
  'member-priya': PRIYA,
  'marco-bell': [3, 0, 1, 'short'],
  'lena-voss': [0, 1, 2, 'long'],
  'member-jonas': [0, 3, 3, 'short'],
  'member-amelie': [3, 3, 4, 'long'],
  'member-dario': [1, 0, 5, 'short'],
  'member-lena': [0, 0, 6, 'long'],
  'member-samir': [2, 2, 7, 'short'],
  mia: [2, 0, 3, 'long'],
  nora: [3, 2, 7, 'long'],
  theo: [0, 1, 4, 'short'],
  'theo-marsh': [2, 0, 2, 'short'],
};

export function lookOf(key: string) {
  const at = hashOf(key);
  const [skin, hair, shirt, cut] = LOOKS[key] ?? [at, at >>> 3, at >>> 6, at & 32 ? 'long' : 'short'];
  return {
    skin: SKINS[skin % SKINS.length]!,
    hair: HAIRS[hair % HAIRS.length]!,
    shirt: colors[shirt % colors.length]!.hex,
    hasLongHair: cut === 'long',
  };
}
