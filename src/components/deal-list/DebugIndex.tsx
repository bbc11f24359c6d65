import { later } from '@/components/app-shell/later';
import { useIsAdmin } from '@/stores/user-profile-store';

// With a placeholder, rows that mount after the code has come do not wait for it again.
const Badge = later(
  async () => (await import('@/components/admin/DebugIndexBadge')).DebugIndexBadge,
  () => null,
);

/** Follows a deal's row and lies over it. Only an admin loads its code and the switches that it follows. */
export const DebugIndex = ({ index }: { index: number }) => (useIsAdmin() ? <Badge index={index} /> : null);
