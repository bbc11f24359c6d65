import type { BlogPost } from '@korvanta/api';

const fresh: BlogPost = {
  id: 'fresh',
  slug: 'kitchen-helpers',
  title: 'Five Kitchen Helpers Under $50',
  author: 'Priya Shah',
  publish_date: '2025-01-05',
};

export const EXAMPLE_ARTICLES: BlogPost[] = [fresh, { ...fresh, id: 'expired', deal_end_date: '2025-01-09' }];
