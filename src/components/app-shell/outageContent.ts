import { safeFlagPayload } from '@/stores/feature-flag-overrides';
import { filledText } from '@korvanta/utils/texts';

export interface OutageContent {
  title?: string;
  body?: string;
  cta?: { label: string; url: string };
}

/** Whether the outage flag's value turns the gate on. */
export const isOutageOn = (flag: unknown): boolean => flag === true || flag === 'true';

/** What the flag's payload has to say. Anything of the wrong form is absent: this screen must not fail itself. */
export function readOutageContent(payload: unknown): OutageContent {
  const { title, body, cta } = safeFlagPayload(payload) ?? {};
  const label = filledText(safeFlagPayload(cta)?.label);
  const url = filledText(safeFlagPayload(cta)?.url);
  return { title: filledText(title), body: filledText(body), ...(label && url && { cta: { label, url } }) };
}
