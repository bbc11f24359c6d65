import { LOG_CONTEXTS, logger } from '@/lib/logger';

/** What was handed to a service that has no account in this build, so that it can be looked at. */
interface ServiceCall {
  service: string;
  name: string;
  properties: Record<string, unknown>;
}

const KEPT = 200;
let listener: ((call: ServiceCall) => void) | null = null;

/** The newest calls, oldest first. */
export const serviceCalls: ServiceCall[] = [];

/** Stands in for sending something to a service without an account. */
export function recordServiceCall(
  service: string,
  name: string,
  properties: Record<string, unknown> = {},
): void {
  const call = { service, name, properties };
  serviceCalls.push(call);
  if (serviceCalls.length > KEPT) serviceCalls.shift();
  logger.debug({ context: LOG_CONTEXTS.ANALYTICS }, `[${service}]`, name, properties);
  listener?.(call);
}

export function onServiceCall(next: (call: ServiceCall) => void): void {
  listener = next;
}
