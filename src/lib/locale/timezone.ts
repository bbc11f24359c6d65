import { deviceTimezone } from '@/lib/platform/deviceLocale';

export const getTimezone = (): string => deviceTimezone() || 'UTC';
