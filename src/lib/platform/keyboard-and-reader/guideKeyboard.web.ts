import { enterUnfolded } from './enterUnfolded';
import { focusOfScreen, placeFocus } from './focusTrail';
import { goesByKeyboard } from './goesByKeyboard';
import { isSeen, middleOf } from './inSight';
import { stayInPlace } from './stayInPlace';
import { tabThroughRows } from './tabThroughRows';

/** What a press brings about, such as a screen whose code has yet to load, can take this long. */
const PRESS_TAKES_MS = 4000;
const LOOK_EVERY_MS = 150;
/** A button that is disabled for longer than this is taken for finished, not for busy. */
const BUSY_MS = 1500;

const PRESSES = ['Enter', ' ', 'Escape'];
const ARROW_WAYS: Record<string, number> = { ArrowLeft: -1, ArrowUp: -1, ArrowRight: 1, ArrowDown: 1 };

function scrollerOf(element: Element, axis: 'x' | 'y'): Element | null {
  const overflow = axis === 'x' ? 'overflowX' : 'overflowY';
  let frame = element.parentElement;
  while (frame && !/auto|scroll/.test(getComputedStyle(frame)[overflow])) frame = frame.parentElement;
  return frame;
}

/** A browser is content with a sliver of the focused control, and knows nothing of the bars that lie over it. */
function revealFocus(axes: ('x' | 'y')[]) {
  const focused = document.activeElement;
  if (!focused || focused === document.body) return;
  for (const axis of axes) {
    const scroller = scrollerOf(focused, axis);
    if (!scroller || isSeen(focused)) continue;
    const distance = middleOf(focused)[axis] - middleOf(scroller)[axis];
    scroller.scrollBy({ [axis === 'x' ? 'left' : 'top']: distance, behavior: 'instant' });
  }
}

/** The arrows only move: a choice often closes its sheet. */
function stepThroughRadios(event: KeyboardEvent, way: number) {
  const radio = event.target as HTMLElement;
  const group = radio.matches('[role="radio"]') && radio.closest('[role="radiogroup"]');
  if (!group) return;
  event.preventDefault();
  const radios = [...group.querySelectorAll<HTMLElement>('[role="radio"]:not([aria-disabled="true"])')];
  radios.at((radios.indexOf(radio) + way) % radios.length)?.focus();
}

/** A pressable with the role of a link leaves Enter to the browser, which follows only real anchors. */
function followLink(event: KeyboardEvent) {
  const link = event.target as HTMLElement;
  if (event.repeat || !link.matches('[role="link"]:not(a)')) return;
  setTimeout(() => event.defaultPrevented || link.click());
}

const offered = new WeakSet<Element>();

/** A message with a button is soon gone, and stands at the end of the document: the next Tab leads to it. */
function offerMessage(event: KeyboardEvent): boolean {
  const button = document.querySelector<HTMLElement>(
    '[data-sonner-toast][data-removed="false"] [data-action]',
  );
  const isModal = !!document.activeElement?.closest('[aria-modal="true"], dialog');
  if (!button || offered.has(button) || event.shiftKey || isModal) return false;
  offered.add(button);
  event.preventDefault();
  event.stopPropagation();
  button.focus();
  return true;
}

/** Keeps the focus in sight, and never lost, for shoppers who move by Tab. Call the returned function to stop. */
export function guideKeyboard(): () => void {
  let watch: ReturnType<typeof setInterval> | undefined;

  function watchPress() {
    const start = Date.now();
    const pressed = document.activeElement;
    const stay = stayInPlace(focusOfScreen());
    const enter = enterUnfolded(pressed);
    clearInterval(watch);
    watch = setInterval(() => {
      const passed = Date.now() - start;
      if (passed >= PRESS_TAKES_MS) return clearInterval(watch);
      stay();
      enter();
      const focused = document.activeElement;
      placeFocus(pressed, passed < BUSY_MS);
      // A shelf that has lost the pressed card hands the focus to the one before, which may be out of sight.
      if (document.activeElement !== focused) revealFocus(['x']);
    }, LOOK_EVERY_MS);
  }

  function onKey(event: KeyboardEvent) {
    if (event.key === 'Enter') followLink(event);
    const way = ARROW_WAYS[event.key];
    if (way) stepThroughRadios(event, way);
    else if (event.key === 'Tab') {
      clearInterval(watch);
      if (!offerMessage(event)) tabThroughRows(event);
      requestAnimationFrame(() => revealFocus(['x', 'y']));
    } else if (goesByKeyboard() && PRESSES.includes(event.key)) watchPress();
  }

  const onPointer = () => clearInterval(watch);

  // This arrives after the first screen, where the shopper may have pressed something already.
  if (goesByKeyboard()) watchPress();
  document.addEventListener('keydown', onKey, true);
  document.addEventListener('pointerdown', onPointer, true);
  return () => {
    clearInterval(watch);
    document.removeEventListener('keydown', onKey, true);
    document.removeEventListener('pointerdown', onPointer, true);
  };
}
