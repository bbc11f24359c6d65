/**
 * The longest that anything is waited for. A phone's HTTP client has no limits of its own, so a connection that
 * falls silent would leave the shopper waiting for ever.
 */
export const LONGEST_WAIT_MS = 30_000;

/** Ends a transfer when its time is up or its caller gives up, and remembers which of the two it was. */
export class TransferGuard {
  reason?: 'timeout' | 'caller';

  private readonly controller = new AbortController();
  private timer?: ReturnType<typeof setTimeout>;
  private readonly onCallerAbort = () => this.abort('caller');

  constructor(
    timeout: number | undefined,
    private readonly caller?: AbortSignal,
  ) {
    if (timeout && timeout > 0) this.startTimer(timeout);
    if (caller?.aborted) this.abort('caller');
    else caller?.addEventListener('abort', this.onCallerAbort);
  }

  get signal(): AbortSignal {
    return this.controller.signal;
  }

  /** The work's result, or a failure as soon as the transfer is ended, even when the work goes on. */
  race<T>(work: Promise<T>): Promise<T> {
    return new Promise((resolve, reject) => {
      // Some screens show the message as it is.
      const fail = () => reject(new Error(this.reason === 'timeout' ? 'Request timeout' : 'Aborted'));
      if (this.signal.aborted) fail();
      else this.signal.addEventListener('abort', fail);
      work.then(resolve, reject);
    });
  }

  /** The reply has begun. Its body may take longer than the time-out, but not for ever. */
  expectBody(): void {
    this.release();
    this.startTimer(LONGEST_WAIT_MS);
  }

  /** From here on neither the clock nor the caller can end it. */
  release(): void {
    clearTimeout(this.timer);
    this.caller?.removeEventListener('abort', this.onCallerAbort);
  }

  private startTimer(milliseconds: number): void {
    this.timer = setTimeout(() => this.abort('timeout'), milliseconds);
  }

  private abort(reason: 'timeout' | 'caller'): void {
    if (this.reason) return;
    this.reason = reason;
    this.controller.abort();
  }
}
