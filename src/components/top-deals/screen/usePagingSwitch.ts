import { useState } from 'react';

/** Whether the collections can be paged, and the function that changes it. */
export const usePagingSwitch = (): [boolean, (isEnabled: boolean) => void] => useState(true);
