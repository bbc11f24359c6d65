import { redactLink } from '@/lib/redactLink';

interface Breadcrumb {
  data?: Record<string, unknown>;
}

/** Blots secrets out of the addresses that the reporting library notes down by itself: requests and page changes. */
export function redactBreadcrumb<Crumb extends Breadcrumb>(breadcrumb: Crumb): Crumb {
  if (!breadcrumb.data) return breadcrumb;
  const data = Object.fromEntries(
    Object.entries(breadcrumb.data).map(([name, value]) => [
      name,
      typeof value === 'string' ? redactLink(value) : value,
    ]),
  );
  return { ...breadcrumb, data };
}
