import { Suspense } from 'react';

import { retryableLazy } from '@/lib/retryableLazy';

// Every layout is part of the start, and shoppers never come here.
const Gate = retryableLazy(async () => ({
  default: (await import('@/components/admin/AdminLayout')).AdminLayout,
}));

export default function AdminRoutes() {
  return (
    <Suspense>
      <Gate />
    </Suspense>
  );
}
