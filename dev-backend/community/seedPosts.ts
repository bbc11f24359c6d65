import type { Backend } from '../backend';
import { HOUR, MINUTE } from '../clock';
import type { Comments } from './Comments';
import type { Members } from './Members';
import type { Posts } from './Posts';
import { posts as talkedAbout } from '../seed/community';
import { morePosts } from '../seed/communityPosts';
import { shopperNamed } from '../seed/shoppers';

export function seedPosts(
  { catalog, clock }: Backend,
  members: Members,
  posts: Posts,
  comments: Comments,
): void {
  const deals = catalog.running('US');
  [...talkedAbout, ...morePosts].forEach((seed, index) => {
    const { retailer = 'amazon', product } = seed;
    const deal =
      product !== undefined
        ? deals.find((it) => it.retailer === retailer && it.title.includes(product))
        : undefined;
    const link =
      retailer === 'amazon'
        ? { asin: deal?.productId }
        : { product_platform: retailer, product_id: deal?.productId };
    const id = `post-${index + 1}`;
    const at = (minutesLater: number) => clock.iso(-seed.hoursAgo * HOUR + minutesLater * MINUTE);

    posts.add(
      shopperNamed(seed.by)?.id ?? members.seeded(index).id,
      { ...seed, subforum: seed.forum, image_url: seed.picture, ...(deal && link) },
      { id, created_at: at(0), baseVotes: seed.votes, votes: new Map(), reporters: new Set(seed.reportedBy) },
    );
    seed.comments.forEach((text, place) =>
      comments.seed(id, text, place, at((place + 1) * 20), shopperNamed(seed.answeredBy)?.id),
    );
  });
}
