import { BlogFeaturedCard } from '@/components/blog/BlogFeaturedCard';

import { showToast } from '../toast';
import { EXAMPLE_ARTICLES } from './exampleArticles';
import { ExampleStack } from './exampleParts';

export default function BlogFeaturedCardExample() {
  return (
    <ExampleStack>
      {EXAMPLE_ARTICLES.map((post) => (
        <BlogFeaturedCard key={post.id} post={post} onPress={({ title }) => showToast(title)} />
      ))}
    </ExampleStack>
  );
}
