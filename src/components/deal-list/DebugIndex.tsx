import { later } from '@/components/app-shell/later';
import { useIsAdmin } from '@/stores/user-profile-store';

const Badge = later(async () => (await import('@/components/admin/DebugIndexBadge')).DebugIndexBadge);

/** Follows a deal's row and lies over it. Only an admin loads its code and the switches that it follows. */
export const DebugIndex = ({ index }: { index: number }) => (useIsAdmin() ? <Badge index={index} /> : null);
