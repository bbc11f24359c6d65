const NOTICED_AFTER_MS = 100;
const SPOKEN_AFTER_MS = 3000;

let region: HTMLElement | undefined;
let timer: ReturnType<typeof setTimeout>;

function addRegion(): HTMLElement {
  const element = document.createElement('div');
  element.setAttribute('aria-live', 'polite');
  element.style.cssText = 'position:fixed;width:1px;height:1px;overflow:hidden;clip-path:inset(50%)';
  return document.body.appendChild(element);
}

/**
 * Readers speak only what changes in a region that they know. The words are removed afterwards, so that nobody comes
 * across them later.
 */
export function announce(text: string): void {
  const place = (region ??= addRegion());
  clearTimeout(timer);
  place.textContent = '';
  timer = setTimeout(() => {
    place.textContent = text;
    timer = setTimeout(() => (place.textContent = ''), SPOKEN_AFTER_MS);
  }, NOTICED_AFTER_MS);
}
