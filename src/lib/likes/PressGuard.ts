interface Press {
  /** What the press is about. Requests of one key follow each other. */
  key: string;
  /** Whether the press sets the mark or takes it away. */
  marks: boolean;
  send: () => Promise<unknown>;
  /** Reverses on the screen what this press did there. */
  takeBack: () => void;
}

/**
 * "unneeded": the backend has this state already, since it refused the press before. "left": the shopper has signed
 * out.
 */
type PressOutcome = 'saved' | 'unneeded' | 'left';

interface Line {
  /** The mark's state at the backend, as far as its answers tell. */
  isMarked: boolean;
  last?: Press;
  settled: Promise<unknown>;
}

const FIRST_PAUSE_MS = 10_000;
const LONGEST_PAUSE_MS = 5 * 60_000;

/**
 * Keeps one shopper's list in step with the backend. Each press changes the list at once, and is taken back if the
 * backend refuses it.
 */
export class PressGuard {
  private readonly lines = new Map<string, Line>();
  private presses = 0;
  private loads = 0;
  private pauseMs = FIRST_PAUSE_MS;
  private isClosed = false;

  /** From now on nothing is sent, applied or taken back. */
  close(): void {
    this.isClosed = true;
  }

  /** Rejects with a refusal, which it has taken back unless a later press has changed the mark since. */
  press(press: Press): Promise<PressOutcome> {
    this.presses += 1;
    const waiting = this.lines.get(press.key);
    const line = waiting ?? { isMarked: !press.marks, settled: Promise.resolve() };
    line.last = press;
    this.lines.set(press.key, line);
    const outcome = line.settled.then(() => this.send(press, line));
    line.settled = outcome.catch(() => {});
    return outcome;
  }

  /**
   * Applies an answer that knows of every press: one that a press has overtaken is asked for again. Only the
   * latest load applies or fails. After a failure it tries again by itself, with longer and longer pauses.
   */
  async load<Answer>(
    ask: () => Promise<Answer>,
    apply: (answer: Answer) => void,
    fail: (failure: unknown) => void,
  ): Promise<void> {
    const load = ++this.loads;
    const isLatest = () => load === this.loads && !this.isClosed;
    try {
      while (isLatest()) {
        if (this.lines.size > 0) {
          await Promise.all([...this.lines.values()].map((line) => line.settled));
          continue;
        }
        const presses = this.presses;
        const answer = await ask();
        if (!isLatest() || presses !== this.presses) continue;
        this.pauseMs = FIRST_PAUSE_MS;
        return apply(answer);
      }
    } catch (failure) {
      if (!isLatest()) return;
      fail(failure);
      setTimeout(() => isLatest() && void this.load(ask, apply, fail), this.pauseMs);
      this.pauseMs = Math.min(2 * this.pauseMs, LONGEST_PAUSE_MS);
    }
  }

  private async send(press: Press, line: Line): Promise<PressOutcome> {
    try {
      if (this.isClosed) return 'left';
      if (line.isMarked === press.marks) return 'unneeded';
      await press.send();
      line.isMarked = press.marks;
      return this.isClosed ? 'left' : 'saved';
    } catch (failure) {
      if (this.isClosed) return 'left';
      if (line.last === press) press.takeBack();
      throw failure;
    } finally {
      if (line.last === press) this.lines.delete(press.key);
    }
  }
}
