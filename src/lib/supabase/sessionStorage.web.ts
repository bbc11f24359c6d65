/** A browser has no safer place for a key than for the session itself, so it is kept as it is. */
export { storage as sessionStorage } from '@/lib/storage';
