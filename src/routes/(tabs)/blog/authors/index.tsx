import { BlogAuthorsScreen } from '@/components/blog/BlogAuthorsScreen';

export default BlogAuthorsScreen;
