import type * as Service from './heldFinger';

export const ignoreRelease: typeof Service.ignoreRelease = () => {
  const end = new AbortController();
  const options = { capture: true, passive: false, signal: end.signal };
  const release = (event: Event) => {
    event.preventDefault();
    end.abort();
  };
  document.addEventListener('touchend', release, options);
  // A mouse lets go without it, and a finger that has begun to scroll as well.
  document.addEventListener('touchstart', () => end.abort(), options);
};
