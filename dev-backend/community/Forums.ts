import type { CommunitySubforumRow } from '@korvanta/constants';

import { refuse } from '../caller';
import { type Clock, DAY } from '../clock';

/** The community's forums: two that are open, and two that open later. */
export class Forums {
  readonly all: CommunitySubforumRow[];

  constructor(private readonly clock: Clock) {
    this.all = [
      {
        slug: 'black-friday',
        name: 'Black Friday',
        short_name: 'Black Friday',
        emoji: '🛍️',
        theme: 'midnight-gold',
        description: 'Plans, finds and second thoughts.',
        unlocks_at: null,
      },
      {
        slug: 'holiday-gifts',
        name: 'Holiday Gifts',
        short_name: 'Gifts',
        emoji: '🎁',
        theme: 'festive-red',
        description: 'What to give, and what to keep.',
        unlocks_at: clock.iso(-DAY),
      },
      {
        slug: 'prime-week',
        name: 'Prime Week',
        short_name: 'Prime',
        emoji: '⚡',
        theme: 'electric-blue',
        description: 'Opens when the deals do.',
        unlocks_at: clock.iso(3 * DAY),
      },
      {
        slug: 'new-year',
        name: 'New Year Clearance',
        short_name: 'Clearance',
        emoji: '🎆',
        theme: 'midnight-gold',
        unlocks_at: clock.iso(9 * DAY),
      },
    ];
  }

  isLocked(slug: string | null | undefined): boolean {
    return Date.parse(this.all.find((forum) => forum.slug === slug)?.unlocks_at ?? '') > this.clock.now();
  }

  openIn(slug: string, seconds: number): CommunitySubforumRow {
    const forum = this.all.find((other) => other.slug === slug) ?? refuse(404, 'no such forum');
    return Object.assign(forum, { unlocks_at: this.clock.iso(seconds * 1000) });
  }
}
