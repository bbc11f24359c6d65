import type * as Service from './tabHistory';

export const TAB_BACK_BEHAVIOR: typeof Service.TAB_BACK_BEHAVIOR = 'fullHistory';
