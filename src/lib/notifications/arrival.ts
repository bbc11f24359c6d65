import { LOG_CONTEXTS, logger } from '@/lib/logger';

import { type NotificationAction, NotificationActionsService } from './NotificationActionsService';

export const NOTIFICATION_ARRIVAL_TTL_MS = 60_000;

interface Route {
  pathname: string;
  params?: Readonly<Record<string, unknown>>;
}

/** A route without groups and query. A dynamic segment is filled in, or "*" for any. */
export interface NotificationRouteTarget {
  pathname: string;
  params: Record<string, string>;
}

export interface PendingNotificationArrival {
  /** What is logged on arrival. */
  push: Omit<NotificationAction, 'action'>;
  routingId?: number;
  /** Absent for a deal, whose page confirms by the routing's id. */
  target?: NotificationRouteTarget;
}

const DYNAMIC_SEGMENT = /^\[(?:\.\.\.)?(.+)\]$/;

function textParams(params: Route['params'] = {}): Record<string, string> {
  const firsts = Object.entries(params).map(([name, value]) => [
    name,
    Array.isArray(value) ? value[0] : value,
  ]);
  return Object.fromEntries(firsts.filter(([, value]) => typeof value === 'string' && value));
}

const segmentsOf = (pathname: string) =>
  pathname
    .replace(/\?.*/, '')
    .split('/')
    .filter((segment) => segment && !/^\(.*\)$/.test(segment));

export function notificationHrefTarget(route: Route): NotificationRouteTarget {
  const params = textParams(route.params);
  const segments = segmentsOf(route.pathname).map((segment) => {
    const name = DYNAMIC_SEGMENT.exec(segment)?.[1];
    if (name === undefined) return segment;
    const value = params[name] ?? '*';
    delete params[name];
    return value;
  });
  return { pathname: `/${segments.join('/')}`, params };
}

export function routeMatches(target: NotificationRouteTarget, route: Route): boolean {
  const [wanted, shown, params] = [
    segmentsOf(target.pathname),
    segmentsOf(route.pathname),
    textParams(route.params),
  ];
  return (
    wanted.length === shown.length &&
    wanted.every((segment, place) => segment === '*' || segment === shown[place]) &&
    Object.entries(target.params).every(([name, value]) => params[name] === value)
  );
}

let pending: (PendingNotificationArrival & { expiresAt: number }) | undefined;
let lastRoute: Route | undefined;

function confirm(): void {
  const arrival = pending;
  pending = undefined;
  if (arrival && Date.now() < arrival.expiresAt)
    void NotificationActionsService.trackAction({ ...arrival.push, action: 'arrived' });
  else
    logger.debug(
      { context: LOG_CONTEXTS.DEBUG },
      '[NotifArrival] Pending arrival expired before confirmation',
    );
}

export function reportNotificationRoute(route: Route): void {
  if (!route.pathname) return;
  lastRoute = route;
  if (pending?.target && routeMatches(pending.target, route)) confirm();
}

/** Waits a minute for the shopper to reach what a push leads to. They may be there already. */
export function setPendingNotificationArrival(arrival: PendingNotificationArrival): void {
  pending = { ...arrival, expiresAt: Date.now() + NOTIFICATION_ARRIVAL_TTL_MS };
  if (lastRoute) reportNotificationRoute(lastRoute);
}

export function clearPendingNotificationArrival(): void {
  pending = undefined;
}

export function confirmNotificationArrivalForRouting(routingId?: number): void {
  if (pending && !pending.target && routingId !== undefined && routingId === pending.routingId) confirm();
}
