interface Scroller {
  scrollToOffset(to: { offset: number; animated: boolean }): void;
  reportPage(): void;
}

export const RESTORE_SCROLL_MAX_ATTEMPTS = 8;
const ATTEMPT_PAUSE_MS = 50;

/** Takes a paged list to a row, again and again while its content is still growing, and never against a finger. */
export class RowSeeker {
  shownRow = 0;
  private list: Scroller | null = null;
  private timer: ReturnType<typeof setTimeout> | undefined;

  constructor(
    private target: number | undefined,
    private readonly rowHeight: number,
    private readonly onEnd: () => void,
  ) {}

  /** The list has been laid out. */
  start(list: Scroller | null): void {
    this.list = list;
    this.attempt(1);
  }

  seek(row: number): void {
    this.target = row;
    this.attempt(1);
  }

  /** The rows have changed, and the shopper's place is this one now. */
  follow(row: number): void {
    if (row !== (this.target ?? this.shownRow)) this.seek(row);
    else this.list?.reportPage();
  }

  /** Whether a row that has come into view counts; those on the way to another do not. */
  accepts(row: number | null | undefined): boolean {
    if (typeof row !== 'number' || row !== (this.target ?? row)) return false;
    this.shownRow = row;
    this.stop();
    return true;
  }

  stop(): void {
    clearTimeout(this.timer);
    if (this.target === undefined) return;
    this.target = undefined;
    this.onEnd();
  }

  private attempt(count: number) {
    clearTimeout(this.timer);
    const { list, target } = this;
    if (!list || target === undefined) return;
    list.scrollToOffset({ offset: target * this.rowHeight, animated: false });
    this.timer = setTimeout(() => {
      if (count === RESTORE_SCROLL_MAX_ATTEMPTS) this.stop();
      list.reportPage();
      this.attempt(count + 1);
    }, count * ATTEMPT_PAUSE_MS);
  }
}
