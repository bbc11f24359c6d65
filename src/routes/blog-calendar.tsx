import { BlogCalendarScreen } from '@/components/calendar/BlogCalendarScreen';

export default BlogCalendarScreen;
