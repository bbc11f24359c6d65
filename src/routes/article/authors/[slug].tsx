import { BlogAuthorDetailScreen } from '@/components/blog/BlogAuthorDetailScreen';

export default BlogAuthorDetailScreen;
