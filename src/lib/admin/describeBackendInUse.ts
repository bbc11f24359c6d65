/*
 * Explains the address in use by comparing it with the named backends, the build's own address and
 * the admin's override. The first case that fits returns, so their order decides the text. Each
 * case starts from one plain description and replaces only what differs.
 */
import { BACKEND_URL_MAP } from '@korvanta/api';
import { formatHostname } from '@korvanta/utils/formats';

interface BackendFacts {
  primaryUrl: string;
  /** The backend that this build names, and the pull request whose preview that is. */
  bundleEnvUrl: string | null;
  bundlePreviewPr: number | null;
  hasManualOverride: boolean;
}

export interface BackendInUseDescription {
  label: string;
  hostname: string;
  detail: string | null;
  previewUnavailable: boolean;
}

/** Which backend the app talks to right now, and why. */
export function describeBackendInUse(facts: BackendFacts): BackendInUseDescription {
  const { primaryUrl, bundleEnvUrl, bundlePreviewPr: pr, hasManualOverride } = facts;
  const hostname = formatHostname(primaryUrl);
  // An address that belongs to no named backend goes by its host name.
  const label =
    Object.values(BACKEND_URL_MAP).find((target) => target.primaryUrl === primaryUrl)?.label ?? hostname;
  const plain = { label, hostname, detail: null, previewUnavailable: false };
  const isBundles = bundleEnvUrl === primaryUrl;

  // Tested first, because an override also makes the address differ from the bundle's, which would
  // otherwise be told as an unavailable preview.
  if (hasManualOverride) return { ...plain, detail: 'Manual admin override (set in API Settings).' };
  if (pr === null) {
    return isBundles
      ? { ...plain, label: hostname, detail: 'Custom backend URL baked into this bundle.' }
      : plain;
  }
  if (isBundles) {
    return {
      ...plain,
      label: `PR #${pr} preview backend`,
      detail: "This preview OTA targets its PR's preview backend.",
    };
  }
  // Left over is a build with a pull request whose address is not the one in use, with no override
  // to explain it.
  return {
    ...plain,
    detail: `PR #${pr}'s preview backend is unavailable — using ${label} instead.`,
    previewUnavailable: true,
  };
}
