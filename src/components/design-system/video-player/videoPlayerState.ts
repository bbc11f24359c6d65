export interface VideoPlayerState {
  phase: 'idle' | 'loading' | 'playing' | 'error';
  /** Grows with every retry; each attempt has a player of its own. */
  attempt: number;
  /** Since the last retry by hand. */
  automaticRetries: number;
  /** An automatic retry waits for its delay. */
  pendingAutomaticRetry: boolean;
}

export type VideoPlayerEvent =
  | { type: 'play' }
  | { type: 'playing' }
  | { type: 'failed'; retryable: boolean }
  | { type: 'automaticRetry' }
  | { type: 'manualRetry' };

const MAX_AUTOMATIC_RETRIES = 1;

export const INITIAL_VIDEO_PLAYER_STATE: VideoPlayerState = {
  phase: 'idle',
  attempt: 0,
  automaticRetries: 0,
  pendingAutomaticRetry: false,
};

export function reduceVideoPlayerState(state: VideoPlayerState, event: VideoPlayerEvent): VideoPlayerState {
  const settled = { ...state, pendingAutomaticRetry: false };
  switch (event.type) {
    case 'play':
      return { ...settled, phase: 'loading' };
    case 'playing':
      return { ...settled, phase: 'playing' };
    case 'failed':
      if (!event.retryable || state.automaticRetries >= MAX_AUTOMATIC_RETRIES)
        return { ...settled, phase: 'error' };
      return {
        ...state,
        phase: 'loading',
        automaticRetries: state.automaticRetries + 1,
        pendingAutomaticRetry: true,
      };
    case 'automaticRetry':
      if (!state.pendingAutomaticRetry) return state;
      return { ...settled, phase: 'loading', attempt: state.attempt + 1 };
    case 'manualRetry':
      return { ...settled, phase: 'loading', attempt: state.attempt + 1, automaticRetries: 0 };
  }
}
