import { CF_IMAGES_BASE, IMAGE_URLS } from '@korvanta/constants';

export interface AvatarPreset {
  id: string;
  /** What a shopper's row holds once the preset is chosen; these texts must never change. */
  url: string;
  imageUrl: string;
  backgroundColor: string;
}

// prettier-ignore
const STYLE_COLORS = [
  '#FE6436', '#44FD36', '#73AA67', '#BCFDC6', '#243005', '#D74040',
  '#A6DEF5', '#B42F5A', '#187396', '#0088FF', '#BF00FF', '#FF0000',
  '#FF7D67', '#080808', '#BE662B', '#428F58', '#0B1F5A', '#A94DC8',
  '#FF7D66', '#A15BEB', '#0455EA', '#010909', '#070115', '#310148',
  '#040608', '#010207', '#000000', '#000000', '#202267', '#210A1D',
  '#0556E9', '#FF4E4E', '#FF653C', '#FFAA56', '#2BAEFF', '#912BFF',
];

const LEGACY_COLORS = {
  orange: '#FED7AA',
  sky: '#BAE6FD',
  mint: '#A7F3D0',
  lilac: '#DDD6FE',
  amber: '#FDE68A',
  rose: '#FECDD3',
  teal: '#99F6E4',
  slate: '#E2E8F0',
};

const ACCOUNT_BASE = IMAGE_URLS.korvantaorangeman.split('/').slice(0, -2).join('/');

const preset = (id: string, picture: string, backgroundColor: string): AvatarPreset => ({
  id,
  url: `${picture}?preset=${id}`,
  imageUrl: `${CF_IMAGES_BASE}/avatar-mascot-${id}-v2/public`,
  backgroundColor,
});

export const DEFAULT_AVATARS: readonly AvatarPreset[] = STYLE_COLORS.map((color, index) =>
  preset(`style-${index + 1}`, `${ACCOUNT_BASE}/avatar-style-${index + 1}/public`, color),
);

/** Still drawn for those who chose one, but no longer offered. */
export const LEGACY_DEFAULT_AVATARS: readonly AvatarPreset[] = Object.entries(LEGACY_COLORS).map(
  ([id, color]) => preset(id, IMAGE_URLS.korvantaorangeman, color),
);

const BY_URL = new Map([...DEFAULT_AVATARS, ...LEGACY_DEFAULT_AVATARS].map((entry) => [entry.url, entry]));

export const getDefaultAvatarByUrl = (value?: string | null): AvatarPreset | undefined =>
  value ? BY_URL.get(value) : undefined;

/** The picture to draw for a stored value: a preset's own, or the value as it is. */
export const resolveAvatarImageUrl = <Value extends string | null | undefined>(
  value: Value,
): Value | string => getDefaultAvatarByUrl(value)?.imageUrl ?? value;
