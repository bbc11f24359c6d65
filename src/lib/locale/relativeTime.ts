import dayjs from 'dayjs';
import relativeTime from 'dayjs/plugin/relativeTime';

dayjs.extend(relativeTime);

/** "5 minutes ago" or "in 2 days", in English whatever the interface language. */
export const getRelativeTimeTo = (date: Date | string | number): string => dayjs().to(date);
