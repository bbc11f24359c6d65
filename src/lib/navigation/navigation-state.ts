import { LOG_CONTEXTS, logger } from '@/lib/logger';
import { atNewStart } from '@/lib/newStart';

type Callback = () => void;

/** Holds back what wants to navigate from outside a screen until the root navigator is ready. */
export class NavigationStateService {
  private isReady = false;
  private callbacks: Callback[] = [];

  markReady(): void {
    if (this.isReady) return;
    this.isReady = true;
    const waiting = this.callbacks;
    this.callbacks = [];
    queueMicrotask(() => waiting.forEach(runSafely));
  }

  /** Never runs the callback inside the caller's own call. */
  runWhenReady(callback: Callback): void {
    if (this.isReady) queueMicrotask(() => runSafely(callback));
    else this.callbacks.push(callback);
  }

  getReady(): boolean {
    return this.isReady;
  }

  reset(): void {
    this.isReady = false;
    this.callbacks = [];
  }
}

function runSafely(callback: Callback): void {
  try {
    callback();
  } catch (error) {
    logger.error({ context: LOG_CONTEXTS.NAVIGATION }, 'NavigationState callback error:', error);
  }
}

export const NavigationState = new NavigationStateService();
atNewStart(() => NavigationState.reset());

export default NavigationState;
