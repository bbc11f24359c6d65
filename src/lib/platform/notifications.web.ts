import { readJson } from '@/lib/storage/readJson';
import { randomUuid } from '@korvanta/utils/randomUuid';

import { getDeviceId } from './getDeviceId';
import { inSystemLanguage } from './inSystemLanguage.web';
import { showNotificationBanner } from './notificationBanner.web';
import { browserNotifications as store } from './notificationLaunch.web';
import type * as Service from './notifications';
import {
  DEFAULT_NOTIFICATION_ACTION,
  type DeliveredNotification,
  type NotificationResponse,
  type ScheduledNotification,
} from './notificationTypes';
import { showSystemAlert } from './showSystemAlert';

/*
 * A small notification centre in the place of the phone's. Reminders, and pushes from the development backend's
 * control page, wait in the browser's store until they are due, and then come as banners over the open app.
 */

interface Waiting extends ScheduledNotification {
  dueAt: number;
}

/** Timers cannot wait for weeks. */
const LONGEST_WAIT_MS = 3_600_000;

function readWaiting(): Waiting[] {
  const waiting = readJson(store, 'waiting');
  return Array.isArray(waiting) ? waiting : [];
}

const writeWaiting = (waiting: Waiting[]) => store.set('waiting', JSON.stringify(waiting));

const receivers = new Set<(notification: DeliveredNotification) => void>();
const responders = new Set<(response: NotificationResponse) => void>();
let timer: ReturnType<typeof setTimeout> | undefined;

function deliver({ identifier, content }: Waiting): void {
  if (store.getString('permission') !== 'granted') return;
  const notification = { request: { identifier, content } };
  receivers.forEach((receive) => receive(notification));
  showNotificationBanner(content, () =>
    responders.forEach((respond) => respond({ notification, actionIdentifier: DEFAULT_NOTIFICATION_ACTION })),
  );
}

function deliverWhatIsDue(): void {
  const [waiting, now] = [readWaiting(), Date.now()];
  const due = waiting.filter(({ dueAt }) => dueAt <= now);
  if (due.length > 0) writeWaiting(waiting.filter((each) => !due.includes(each)));
  due.forEach(deliver);
  planNextDelivery();
}

function planNextDelivery(): void {
  clearTimeout(timer);
  const waits = readWaiting().map(({ dueAt }) => Math.max(0, dueAt - Date.now()));
  if (waits.length > 0 && responders.size > 0)
    timer = setTimeout(deliverWhatIsDue, Math.min(...waits, LONGEST_WAIT_MS));
}

store.addOnValueChangedListener((key) => key === 'waiting' && planNextDelivery());

export const getNotificationPermission: typeof Service.getNotificationPermission = async () => {
  const status = store.getString('permission') ?? 'undetermined';
  return { status, granted: status === 'granted', canAskAgain: status === 'undetermined' };
};

const TEXTS = {
  en: {
    question: 'Allow Korvanta to send you notifications?',
    settings: 'Settings: notifications from Korvanta',
    deny: "Don't allow",
    allow: 'Allow',
  },
  de: {
    question: 'Darf Korvanta dir Benachrichtigungen senden?',
    settings: 'Einstellungen: Benachrichtigungen von Korvanta',
    deny: 'Nicht erlauben',
    allow: 'Erlauben',
  },
  es: {
    question: '¿Permitir que Korvanta te envíe notificaciones?',
    settings: 'Ajustes: notificaciones de Korvanta',
    deny: 'No permitir',
    allow: 'Permitir',
  },
};

function askForPermission(title: 'question' | 'settings'): Promise<void> {
  return new Promise((resolve) => {
    const texts = inSystemLanguage(TEXTS);
    const answer = (status: string) => () => resolve(store.set('permission', status));
    showSystemAlert(texts[title], undefined, [
      { text: texts.deny, style: 'cancel', onPress: answer('denied') },
      { text: texts.allow, onPress: answer('granted') },
    ]);
  });
}

export const requestNotificationPermission: typeof Service.requestNotificationPermission = async () => {
  if (!store.contains('permission')) await askForPermission('question');
  return getNotificationPermission();
};

/** Completes when the shopper is back, since no return to the foreground tells of that here. */
export const openNotificationSettings = (): Promise<void> => askForPermission('settings');

export const getPushToken = async (): Promise<string> => `BrowserPushToken[${await getDeviceId()}]`;

export const getNativeDevicePushToken: typeof Service.getNativeDevicePushToken = async () => ({});

export const getDeviceName = (): string | null => 'Browser';

export async function ensureNotificationChannel(): Promise<void> {}

export const scheduleNotification: typeof Service.scheduleNotification = async (content, when) => {
  const identifier = randomUuid();
  const dueAt = 'date' in when ? when.date.getTime() : Date.now() + when.seconds * 1000;
  writeWaiting([...readWaiting(), { identifier, content, dueAt }]);
  return identifier;
};

export const cancelScheduledNotification = async (id: string): Promise<void> =>
  writeWaiting(readWaiting().filter(({ identifier }) => identifier !== id));

export const getScheduledNotifications = async (): Promise<ScheduledNotification[]> => readWaiting();

export const addNotificationListener: typeof Service.addNotificationListener = (listener) => {
  receivers.add(listener);
  return { remove: () => void receivers.delete(listener) };
};

export const addNotificationResponseListener: typeof Service.addNotificationResponseListener = (listener) => {
  responders.add(listener);
  planNextDelivery();
  return { remove: () => void responders.delete(listener) };
};
