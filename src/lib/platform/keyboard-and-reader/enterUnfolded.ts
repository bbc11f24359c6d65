import { isSeen } from './inSight';
import { STOPS } from './tabThroughRows';

const nameOf = (stop: Element) => stop.getAttribute('aria-label') ?? stop.textContent;

/**
 * "View all" can unfold so much before itself that it goes out of sight. Call the returned function while the press
 * takes effect: it focuses the first new control.
 */
export function enterUnfolded(pressed: Element | null): () => void {
  if (pressed?.getAttribute('aria-expanded') !== 'false') return () => {};
  const scope = pressed.closest('[aria-modal="true"]') ?? document.body;
  const stops = () => [...scope.querySelectorAll<HTMLElement>(STOPS)].filter(({ tabIndex }) => tabIndex >= 0);
  const known = new Set(stops().map(nameOf));

  return () => {
    const focused = document.activeElement;
    if (focused?.getAttribute('aria-expanded') !== 'true' || isSeen(focused)) return;
    stops()
      .find((stop) => !known.has(nameOf(stop)))
      ?.focus();
  };
}
