export interface NotificationContent {
  title?: string | null;
  body?: string | null;
  /** From a server or an older version of the app: of any kind. */
  data?: unknown;
}

export interface DeliveredNotification {
  /** When it was sent; a browser's notifications never share an identifier, and have none. */
  date?: number;
  request: { identifier: string; content: NotificationContent };
}

/** The shopper has tapped a notification, or one of its buttons. */
export interface NotificationResponse {
  notification: DeliveredNotification;
  actionIdentifier: string;
}

/** The action of a plain tap. */
export const DEFAULT_NOTIFICATION_ACTION = 'expo.modules.notifications.actions.DEFAULT';

export interface NotificationPermission {
  /** "granted", "denied" or "undetermined". */
  status?: string;
  granted?: boolean;
  canAskAgain?: boolean;
  ios?: { status?: number };
  android?: { importance?: number };
}

export type NotificationTrigger = { date: Date } | { seconds: number };

export interface ScheduledNotification {
  identifier: string;
  content: NotificationContent;
}

export interface Subscription {
  remove(): void;
}
