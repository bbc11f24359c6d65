import { deviceTimezone } from '@/lib/platform/device-locale';

export const getTimezone = (): string => deviceTimezone() || 'UTC';
