/*
 * Turns the state of the backend setting into the texts and the selected entry of a settings page,
 * and reads the list of preview backends it can offer. An override by hand comes before the
 * build's own address, and that before the flag. describeBackend reads only the situation it is
 * given, so the caller must gather the facts afresh after a change.
 */
import {
  BACKEND_URL_MAP,
  DEFAULT_BACKEND_URL_VARIANT,
  isBackendUrlVariant,
  type BackendUrlVariant,
  type PreviewBackend,
} from '@korvanta/api';
import { formatHostname } from '@korvanta/utils/formats';
import { isRecord } from '@korvanta/utils/isRecord';
import { asText } from '@korvanta/utils/texts';

/**
 * The selectedKey while no override is set; it shares that field with the names of the backends.
 */
export const AUTOMATIC = 'automatic';

export interface BackendSituation {
  environment: BackendUrlVariant;
  previewUrl: string | null;
  hasOverride: boolean;
  /**
   * Taken as it comes, and used only if it names a known backend.
   */
  flagValue: unknown;
  /** The build's own address, where it is that of no named backend, and its pull request. */
  buildUrl: string | null;
  buildPr: number | null;
  previews: readonly PreviewBackend[];
}

/**
 * Words the automatic entry, which is shown even while an override is in force. It therefore looks
 * only at the build and the flag, not at what is selected.
 */
function describeAutomatic({ buildUrl, buildPr }: BackendSituation, flagLabel: string | undefined) {
  if (!buildUrl) {
    const blurb = flagLabel ? `Currently delivers ${flagLabel}` : 'Falls back to env-derived default';
    return { title: 'Use PostHog flag', blurb };
  }
  return buildPr
    ? { title: `Bundle default — PR #${buildPr}`, blurb: 'Full-stack preview OTA · staging fallback' }
    : { title: 'Bundle default — custom env', blurb: `Pinned via env · ${formatHostname(buildUrl)}` };
}

/** Which backend is in use and why, in the words of the settings page. */
export function describeBackend(situation: BackendSituation) {
  const { previewUrl, hasOverride, flagValue, buildUrl, buildPr } = situation;
  const flagged = isBackendUrlVariant(flagValue) ? flagValue : undefined;
  const flagLabel = flagged && BACKEND_URL_MAP[flagged].label;
  // A valid flag replaces the given environment only while there is no override.
  const environment = (!hasOverride && flagged) || situation.environment;
  const target = BACKEND_URL_MAP[environment];

  function headline() {
    // A chosen preview that is not in the list finds nothing here, and the headline falls through
    // to the label of the environment.
    const preview = situation.previews.find(({ url }) => url === previewUrl);
    if (preview) return `PR #${preview.pr_number}`;
    if (buildUrl && !hasOverride) return buildPr ? `PR #${buildPr} preview` : 'Bundle env URL';
    return target.label;
  }

  function source() {
    if (previewUrl) return 'Manual override · PR preview';
    if (hasOverride) return 'Manual override';
    if (buildUrl) return 'Bundle default';
    return flagLabel ? `PostHog · ${flagLabel}` : 'PostHog flag';
  }

  // A chosen preview is none of the named backends, so selectedKey becomes null and neither they
  // nor the automatic entry is marked.
  const overridden = previewUrl ? null : environment;
  return {
    environment,
    headline: headline(),
    source: source(),
    automatic: describeAutomatic(situation, flagLabel),
    selectedKey: hasOverride ? overridden : AUTOMATIC,
    warning: environment === DEFAULT_BACKEND_URL_VARIANT ? null : target.description,
  };
}

/** The entries that can be chosen; an owner or a commit that is no text is left out. */
export function readPreviews(list: unknown): PreviewBackend[] {
  // A reply that is no list fails as a whole, whereas a single bad entry is merely dropped.
  if (!Array.isArray(list)) throw new Error('The preview backends are no list');
  return list
    .filter(isRecord)
    .flatMap(({ url, pr_number, owner, sha, healthy }) =>
      typeof url === 'string' && typeof pr_number === 'number'
        ? [{ url, pr_number, owner: asText(owner), sha: asText(sha), healthy: healthy === true }]
        : [],
    );
}

const OWNER_COLORS = [
  { ground: 'rgba(34, 173, 197, 0.12)', letter: '#22ADC5' },
  { ground: 'rgba(197, 34, 124, 0.12)', letter: '#C5227C' },
  { ground: 'rgba(43, 123, 255, 0.12)', letter: '#2B7BFF' },
  { ground: 'rgba(34, 197, 94, 0.12)', letter: '#16A34A' },
  { ground: 'rgba(245, 158, 11, 0.14)', letter: '#D97706' },
] as const;

/** The same name always has the same colours. */
export function ownerColors(owner: string) {
  // The position weighs each letter, so that names with the same letters can differ: "ab" gives 97
  // + 2 × 98 = 293 and colour 3, "ba" gives 98 + 2 × 97 = 292 and colour 2.
  const sum = owner.split('').reduce((total, letter, index) => total + letter.charCodeAt(0) * (index + 1), 0);
  return OWNER_COLORS[sum % OWNER_COLORS.length] ?? OWNER_COLORS[0];
}
