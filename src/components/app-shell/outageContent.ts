import { safeFlagPayload } from '@/stores/feature-flag-overrides';

export interface OutageContent {
  title?: string;
  body?: string;
  cta?: { label: string; url: string };
}

/** Whether the outage flag's value turns the gate on. */
export const isOutageOn = (flag: unknown): boolean => flag === true || flag === 'true';

const text = (value: unknown): string | undefined => (typeof value === 'string' && value ? value : undefined);

/** What the flag's payload has to say. Anything of the wrong form is absent: this screen must not fail itself. */
export function readOutageContent(payload: unknown): OutageContent {
  const { title, body, cta } = safeFlagPayload(payload) ?? {};
  const label = text(safeFlagPayload(cta)?.label);
  const url = text(safeFlagPayload(cta)?.url);
  return { title: text(title), body: text(body), ...(label && url && { cta: { label, url } }) };
}
