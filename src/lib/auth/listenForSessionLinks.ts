import { listenForLinks } from '@/lib/platform/app-links';

/** Leads every link that carries a session to the one door for them, whose code loads only then. */
export function listenForSessionLinks(): void {
  listenForLinks((link) => {
    if (!link.includes('access_token=')) return;
    // Nobody waits for this link: one that fails leaves the shopper as they were.
    import('./sessionLinks').then((door) => door.createSessionFromUrl(link)).catch(() => undefined);
  });
}
