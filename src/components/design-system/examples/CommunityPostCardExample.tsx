import { CommunityPostCard } from '@/components/community/CommunityPostCard';

import { doNothing, ExampleColumn } from './exampleParts';
import { communityPostFixture } from './fixtures';

const STATES = [{ vote: 0 }, { vote: 1 }, { vote: -1 }, { vote: 0, isVoting: true }] as const;

export default function CommunityPostCardExample() {
  return (
    <ExampleColumn>
      {STATES.map(({ vote, ...state }, place) => (
        <CommunityPostCard
          key={place}
          {...state}
          post={{ ...communityPostFixture, my_vote: vote }}
          onVote={doNothing}
          onOpenMenu={doNothing}
          onShare={doNothing}
        />
      ))}
    </ExampleColumn>
  );
}
