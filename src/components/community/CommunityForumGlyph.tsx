import Search01Glyph from '@hugeicons/core-free-icons/Search01Icon';
import ShoppingBag01Glyph from '@hugeicons/core-free-icons/ShoppingBag01Icon';

import { AppText } from '@/components/design-system/AppText';
import { Glyph, type GlyphShapes } from '@/components/design-system/Glyph';
import type { CommunitySubforum } from '@/lib/community/forums';

const ICONS = [
  { prefix: 'deal-requests', icon: Search01Glyph },
  { prefix: 'black-friday', icon: ShoppingBag01Glyph },
];

export const communityForumIcon = (slug: string): GlyphShapes | undefined =>
  ICONS.find(({ prefix }) => slug.startsWith(prefix))?.icon;

/** A forum's icon, or else its emoji. */
export function CommunityForumGlyph({
  forum,
  size,
  color,
}: {
  forum: CommunitySubforum;
  size: number;
  color: string;
}) {
  const icon = communityForumIcon(forum.slug);
  if (icon) return <Glyph shapes={icon} size={size} color={color} strokeWidth={2.2} />;
  return (
    <AppText aria-hidden style={{ fontSize: size * 0.9, lineHeight: size * 1.15, color }}>
      {forum.emoji}
    </AppText>
  );
}
