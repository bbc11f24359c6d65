import type { NotificationContent } from './notificationTypes';

const SHOWN_MS = 20_000;
const BANNER = `position: fixed; z-index: 2147483647; top: 8px; left: 8px; right: 8px; max-width: 420px; width: calc(100% - 16px);
  margin: auto; padding: 12px 16px; border: 0; border-radius: 20px; background: #fff; color: #4b5563; text-align: start;
  font: 14px/20px system-ui, sans-serif; overflow-wrap: anywhere; cursor: pointer; box-shadow: 0 8px 32px rgba(15, 23, 42, .3);`;

/** Draws a notification over the page, as a phone does over an open app. */
export function showNotificationBanner({ title, body }: NotificationContent, onTap: () => void): void {
  const heading = document.createElement('strong');
  heading.textContent = title ?? '';
  heading.style.cssText = 'display: block; color: #111827;';
  const banner = document.createElement('button');
  banner.dataset.testid = 'notification-banner';
  banner.style.cssText = BANNER;
  banner.append(heading, body ?? '');
  banner.addEventListener('click', () => {
    banner.remove();
    onTap();
  });
  document.body.append(banner);
  setTimeout(() => banner.remove(), SHOWN_MS);
}
