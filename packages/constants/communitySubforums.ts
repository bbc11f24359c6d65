/** A forum of the community, as the backend describes it. */
export interface CommunitySubforumRow {
  slug: string;
  name: string;
  short_name?: string | null;
  emoji: string;
  /** One of `COMMUNITY_SUBFORUM_THEME_KEYS`; backends may know more. */
  theme: string;
  description?: string | null;
  /** ISO time until which the forum is locked; without one it is open. */
  unlocks_at?: string | null;
}

export interface CommunitySubforumTheme {
  /** Diagonal gradient. */
  background: readonly [string, string];
  /** Light, middle and dark. */
  medal: readonly [string, string, string];
  glow: string;
  accent: string;
}

const GOLD_MEDAL = ['#FFE7A3', '#F5B53D', '#B5650B'] as const;

/** The first theme stands for every one that the app doesn't know. */
export const COMMUNITY_SUBFORUM_THEMES = {
  'midnight-gold': {
    background: ['#0B1020', '#2A1236'],
    medal: GOLD_MEDAL,
    glow: '#FF8A3D',
    accent: '#FFB648',
  },
  'festive-red': {
    background: ['#1F0A0E', '#4A0F1C'],
    medal: GOLD_MEDAL,
    glow: '#FF4D5E',
    accent: '#FFB648',
  },
  'electric-blue': {
    background: ['#050B24', '#0E2A5C'],
    medal: ['#E6F4FF', '#9CCBFF', '#3D6FD1'],
    glow: '#3DA5FF',
    accent: '#8FD3FF',
  },
} as const satisfies Record<string, CommunitySubforumTheme>;

export type CommunitySubforumThemeKey = keyof typeof COMMUNITY_SUBFORUM_THEMES;

export const COMMUNITY_SUBFORUM_THEME_KEYS = Object.keys(
  COMMUNITY_SUBFORUM_THEMES,
) as CommunitySubforumThemeKey[];

/** The most characters that a row's texts have. */
export const COMMUNITY_SUBFORUM_LIMITS = { slug: 48, name: 60, shortName: 24, description: 200 } as const;

export const COMMUNITY_SUBFORUM_SLUG_PATTERN = /^[a-z0-9]+(?:-[a-z0-9]+)*$/;

/** The forums for a backend that does not serve them yet. */
export const FALLBACK_COMMUNITY_SUBFORUMS: readonly Readonly<CommunitySubforumRow>[] = [
  {
    slug: 'black-friday-2026',
    name: 'Black Friday 2026',
    short_name: 'Black Friday',
    emoji: '\u{1F6CD}\uFE0F',
    theme: 'midnight-gold',
    unlocks_at: '2026-11-19T05:00:00.000Z',
  },
];
