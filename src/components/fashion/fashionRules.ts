import { NAME_BRAND_CATEGORY_COLORS } from '@/components/brands/tintedCards';
import {
  FASHION_AUDIENCES,
  type FashionAudience,
  type FashionSection,
  getFashionSections,
} from '@/constants/fashion';
import { isRecord } from '@korvanta/utils/isRecord';

export const FASHION_AUDIENCE_COLORS: Readonly<Record<FashionAudience, string>> = {
  women: NAME_BRAND_CATEGORY_COLORS.clothing,
  men: NAME_BRAND_CATEGORY_COLORS.tech,
  kids: NAME_BRAND_CATEGORY_COLORS.toys,
};

export const findAudience = (key: string | undefined) => FASHION_AUDIENCES.find((known) => known.key === key);

/** One picture of each path in turn, so that a card for several paths shows all of them. */
export function getFashionPreviewImages(previews: unknown, paths: readonly string[]): string[] {
  const lists = paths.map((path): unknown[] => {
    const list = isRecord(previews) && previews[path];
    return Array.isArray(list) ? list : [];
  });
  const turns = Math.max(0, ...lists.map(({ length }) => length));
  const pictures = Array.from({ length: turns }, (_, turn) => lists.map((list) => list[turn])).flat();
  return [
    ...new Set(pictures.filter((picture): picture is string => !!picture && typeof picture === 'string')),
  ];
}

export interface FashionBrowseScope {
  audience: FashionAudience;
  section: FashionSection;
  /** The catalog path of the section, and the one that is shown. */
  root: string;
  path: string;
  label: string;
  title: string;
}

const MOST_SEGMENTS = 8;

/** Null for an address that leads out of its section. */
export function resolveFashionBrowse(
  audienceKey: string | undefined,
  aisleSlug: string | undefined,
  linkedPath: string | undefined,
  t: Parameters<typeof getFashionSections>[1],
): FashionBrowseScope | null {
  const audience = findAudience(audienceKey)?.key;
  const section = audience && getFashionSections(audience, t).find(({ aisle }) => aisle.slug === aisleSlug);
  const root = section?.aisle.paths[0];
  if (!audience || !section || !root) return null;

  const path = linkedPath || root;
  const segments = path.split('/');
  if (!`${path}/`.startsWith(`${root}/`) || segments.length > MOST_SEGMENTS) return null;
  // A "|" would turn one path into two.
  if (segments.some((segment) => !segment.trim() || segment.includes('|'))) return null;

  const label = path === root ? section.title : path.slice(path.lastIndexOf('/') + 1);
  const title = audience === 'kids' ? label : `${t(`audiences.${audience}.label`)} ${label}`;
  return { audience, section, root, path, label, title };
}

/** From the section down to the path that is shown. */
export function getFashionLevels({
  section,
  root,
  path,
}: FashionBrowseScope): { label: string; path: string }[] {
  const below = path.slice(root.length).split('/').filter(Boolean);
  return [
    { label: section.title, path: root },
    ...below.map((label, index) => ({ label, path: [root, ...below.slice(0, index + 1)].join('/') })),
  ];
}
