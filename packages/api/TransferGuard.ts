/** Ends a transfer when its time is up or its caller gives up, and remembers which of the two it was. */
export class TransferGuard {
  reason?: 'timeout' | 'caller';

  private readonly controller = new AbortController();
  private readonly timer?: ReturnType<typeof setTimeout>;
  private readonly onCallerAbort = () => this.abort('caller');

  constructor(
    timeout: number | undefined,
    private readonly caller: AbortSignal | undefined,
  ) {
    if (timeout && timeout > 0) this.timer = setTimeout(() => this.abort('timeout'), timeout);
    if (caller?.aborted) this.abort('caller');
    else caller?.addEventListener('abort', this.onCallerAbort);
  }

  get signal(): AbortSignal {
    return this.controller.signal;
  }

  /** The work's result, or a failure as soon as the transfer is ended, even when the work goes on. */
  race<T>(work: Promise<T>): Promise<T> {
    return new Promise((resolve, reject) => {
      const fail = () => reject(new Error('Aborted'));
      if (this.signal.aborted) fail();
      else this.signal.addEventListener('abort', fail);
      work.then(resolve, reject);
    });
  }

  /** From here on neither the clock nor the caller can end it. */
  release(): void {
    clearTimeout(this.timer);
    this.caller?.removeEventListener('abort', this.onCallerAbort);
  }

  private abort(reason: 'timeout' | 'caller'): void {
    if (this.reason) return;
    this.reason = reason;
    this.controller.abort();
  }
}
