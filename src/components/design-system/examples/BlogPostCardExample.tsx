import { BlogPostCard } from '@/components/blog/BlogPostCard';

import { doNothing, ExampleColumn } from './exampleParts';
import { blogPostFixture } from './fixtures';

export default function BlogPostCardExample() {
  return (
    <ExampleColumn>
      <BlogPostCard post={blogPostFixture} onPress={doNothing} />
      <BlogPostCard post={{ ...blogPostFixture, deal_end_date: '2020-01-01' }} onPress={doNothing} />
    </ExampleColumn>
  );
}
