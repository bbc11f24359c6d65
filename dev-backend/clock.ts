/** The backend's own time: real time plus an offset that the control page moves. */
export class Clock {
  private offset = 0;

  now(): number {
    return Date.now() + this.offset;
  }

  /** ISO text of a moment relative to now. */
  iso(fromNow = 0): string {
    return new Date(this.now() + fromNow).toISOString();
  }

  moveTo(time: number): void {
    this.offset = time - Date.now();
  }

  moveBy(milliseconds: number): void {
    this.offset += milliseconds;
  }

  get offsetMs(): number {
    return this.offset;
  }
}

export const MINUTE = 60_000;
export const HOUR = 60 * MINUTE;
export const DAY = 24 * HOUR;
