import type * as Service from './heldFinger';

export const ignoreRelease: typeof Service.ignoreRelease = () => {
  const end = new AbortController();
  const options = { capture: true, passive: false, signal: end.signal };
  const release = (event: Event) => {
    event.preventDefault();
    end.abort();
  };
  document.addEventListener('touchend', release, options);
  // The next touch ends this: a mouse, or a finger that has begun to scroll, is released without a `touchend`.
  document.addEventListener('touchstart', () => end.abort(), options);
};
