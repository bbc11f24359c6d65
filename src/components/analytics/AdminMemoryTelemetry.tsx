import { later } from '@/components/app-shell/later';
import { useIsAdmin } from '@/stores/user-profile-store';

const MemorySampler = later(async () => (await import('@/components/admin/MemorySampler')).MemorySampler);

/** Nobody but an admin is sampled, or loads the code for it. */
export const AdminMemoryTelemetry = () => (useIsAdmin() ? <MemorySampler /> : null);
