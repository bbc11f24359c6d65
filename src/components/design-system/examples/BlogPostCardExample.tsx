import { BlogPostCard } from '@/components/blog/BlogPostCard';

import { showToast } from '../toast';
import { EXAMPLE_ARTICLES } from './exampleArticles';
import { ExampleStack } from './exampleParts';

export default function BlogPostCardExample() {
  return (
    <ExampleStack>
      {EXAMPLE_ARTICLES.map((post) => (
        <BlogPostCard key={post.id} post={post} onPress={({ title }) => showToast(title)} />
      ))}
    </ExampleStack>
  );
}
