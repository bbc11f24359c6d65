import { LONGEST_WAIT_MS, TransferGuard } from '@korvanta/api/TransferGuard';
import { POSTHOG_HOST } from '@korvanta/constants';
import { randomUuid } from '@korvanta/utils/randomUuid';

interface LocalEvent {
  service: string;
  event: string;
  distinct_id: string;
  properties: Record<string, unknown>;
  timestamp: string;
}

const SEND_AFTER_MS = 300;
const LONGEST_PAUSE_MS = 60_000;
const KEPT = 1_000;
/** A browser finishes only small requests after the page has gone, and refuses to begin larger ones so. */
const KEEPALIVE_BYTES = 60_000;

/** Events that cannot be written as JSON are told by their name alone. */
function asJson(told: LocalEvent): string {
  // A batch whose answer is lost is sent again; by this id the service recognises what it already has.
  const event = { ...told, uuid: randomUuid() };
  try {
    return JSON.stringify(event);
  } catch {
    return JSON.stringify({ ...event, properties: {} });
  }
}

/** Brings what the app reports to the development backend, in order and a few at a time. */
export class LocalEventQueue {
  private waiting: string[] = [];
  private timer: ReturnType<typeof setTimeout> | undefined;
  private sending: Promise<void> | null = null;
  private failures = 0;

  add(event: LocalEvent): void {
    this.waiting.push(asJson(event));
    if (this.waiting.length > KEPT) this.waiting.shift();
    this.schedule();
  }

  async flush(): Promise<void> {
    clearTimeout(this.timer);
    this.timer = undefined;
    // Another caller that waited too may have begun the next batch by now.
    while (this.sending) await this.sending;
    if (this.waiting.length === 0) return;
    this.sending = this.send();
    await this.sending;
  }

  private schedule(): void {
    this.timer ??= setTimeout(
      () => void this.flush(),
      Math.min(SEND_AFTER_MS * 2 ** this.failures, LONGEST_PAUSE_MS),
    );
  }

  private async send(): Promise<void> {
    const batch = this.waiting;
    this.waiting = [];
    const body = `{"batch":[${batch.join(',')}]}`;
    const guard = new TransferGuard(LONGEST_WAIT_MS);
    try {
      const reply = await fetch(`${POSTHOG_HOST}/batch`, {
        method: 'POST',
        headers: { 'Content-Type': 'application/json' },
        body,
        keepalive: body.length * 3 < KEEPALIVE_BYTES,
        signal: guard.signal,
      });
      if (!reply.ok) throw new Error(`Events refused: ${reply.status}`);
      this.failures = 0;
    } catch {
      this.failures++;
      this.waiting = [...batch, ...this.waiting].slice(-KEPT);
      this.schedule();
    }
    guard.release();
    this.sending = null;
  }
}
