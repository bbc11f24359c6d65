import { useIsAdmin } from '@/stores/user-profile-store';

import { later } from './later';

const ScrollButton = later(
  async () => (await import('@/components/admin/DevScrollToBottomFAB')).DevScrollToBottomFAB,
);

/** What floats over an admin's screens. Nobody else loads its code. */
export const AdminTools = () => (useIsAdmin() ? <ScrollButton /> : null);
