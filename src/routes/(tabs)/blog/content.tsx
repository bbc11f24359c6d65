import { BlogDetailScreen } from '@/components/blog/BlogDetailScreen';

export default BlogDetailScreen;
