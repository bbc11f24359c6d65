import { redactLink, redactLinkParams } from '@/lib/redactLink';

interface Breadcrumb {
  message?: string;
  data?: Record<string, unknown>;
}

/** Removes secrets from the addresses that the reporting library notes down by itself: requests and page changes. */
export const redactBreadcrumb = <Crumb extends Breadcrumb>(crumb: Crumb): Crumb => ({
  ...crumb,
  ...(crumb.message && { message: redactLink(crumb.message) }),
  ...(crumb.data && { data: redactLinkParams(crumb.data) }),
});

/** In a browser each report names the page's address, and the one before it. */
export const redactReport = <Report extends { request?: object }>(report: Report): Report =>
  report.request ? { ...report, request: redactLinkParams({ ...report.request }) } : report;
