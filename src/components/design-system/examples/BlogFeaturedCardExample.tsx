import { BlogFeaturedCard } from '@/components/blog/BlogFeaturedCard';

import { doNothing, ExampleColumn } from './exampleParts';
import { blogPostFixture } from './fixtures';

export default function BlogFeaturedCardExample() {
  return (
    <ExampleColumn>
      <BlogFeaturedCard post={blogPostFixture} onPress={doNothing} />
      <BlogFeaturedCard post={{ ...blogPostFixture, deal_end_date: '2020-01-01' }} onPress={doNothing} />
    </ExampleColumn>
  );
}
