export const SAVE_ERROR = 'Something went wrong saving your entries. Tap to spin again.';

export const winLine = (entries: number): string =>
  entries > 0 ? `You won ${entries} ${entries === 1 ? 'entry' : 'entries'}!` : 'Better luck next time!';

export function formatTimeUntilNextSpin(target: Date, now = Date.now()): string {
  const left = target.getTime() - now;
  if (left <= 0) return 'available now';
  const hours = Math.floor(left / 3_600_000);
  const minutes = Math.floor(left / 60_000) % 60;
  if (hours === 0) return `${minutes} ${minutes === 1 ? 'minute' : 'minutes'}`;
  return minutes > 0 ? `${hours}h ${minutes}m` : `${hours} ${hours === 1 ? 'hour' : 'hours'}`;
}
