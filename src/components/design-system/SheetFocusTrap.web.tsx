import { useEffect, useRef } from 'react';
import { View } from 'react-native';

import { goesByKeyboard } from '@/lib/platform/keyboard-and-reader/goesByKeyboard';

const FOCUSABLE = 'a[href], button:not(:disabled), input:not(:disabled), textarea, select, [tabindex="0"]';

/** The sheets that are open; the keyboard belongs to the last one. */
const open: HTMLElement[] = [];

/** A box that hides its overflow still scrolls to a focused field, and a rising sheet would stay shifted by that. */
function keepFramesStill(sheet: HTMLElement) {
  for (let frame = sheet.parentElement; frame?.parentElement?.closest('#root'); frame = frame.parentElement) {
    if (getComputedStyle(frame).overflow === 'hidden') frame.style.overflow = 'clip';
  }
}

const isCovered = (element: HTMLElement) => !!element.closest('[inert], [aria-hidden="true"]');

/** A pinned row is a copy, which goes when its list returns to the top. The original then stands for it. */
function presentSelf(opener: HTMLElement): HTMLElement | undefined {
  const { testid } = opener.dataset;
  if ((opener.isConnected && !isCovered(opener)) || !testid) return opener;
  const twins = [...document.querySelectorAll<HTMLElement>(`[data-testid="${CSS.escape(testid)}"]`)].filter(
    (twin) => twin.offsetParent && !isCovered(twin),
  );
  return twins.length === 1 ? twins[0] : undefined;
}

export function SheetFocusTrap() {
  const marker = useRef<View>(null);

  useEffect(() => {
    const sheet = (marker.current as unknown as HTMLElement | null)?.parentElement;
    if (!sheet) return;
    const opener = document.activeElement;
    open.push(sheet);
    sheet.setAttribute('role', 'dialog');
    sheet.setAttribute('aria-modal', 'true');
    sheet.tabIndex = -1;
    sheet.style.outline = 'none';
    keepFramesStill(sheet);
    sheet.focus({ preventScroll: true });

    function keepInside(event: KeyboardEvent) {
      if (event.key !== 'Tab' || open.at(-1) !== sheet) return;
      const focused = document.activeElement;
      // A dialog over the sheet looks after itself.
      const modal = focused?.closest('[aria-modal="true"]');
      if ((modal && modal !== sheet) || document.querySelector('dialog[open]')) return;
      const stops = sheet!.querySelectorAll<HTMLElement>(FOCUSABLE);
      const [first, last] = [stops[0], stops[stops.length - 1]];
      const leaves = !first || !sheet!.contains(focused) || focused === (event.shiftKey ? first : last);
      if (!leaves && !(event.shiftKey && focused === sheet)) return;
      event.preventDefault();
      (event.shiftKey ? last : first)?.focus();
    }

    // A step that takes the pressed button away, or a field left by Enter, would leave the focus on the page behind.
    let field: HTMLElement | null = null;
    let last: HTMLElement | null = null;
    function takeDroppedFocus() {
      if (open.at(-1) !== sheet) return;
      // A button that unfolds its surroundings may be replaced when they are drawn anew.
      const unfolder = last?.hasAttribute('aria-expanded') && !last.isConnected ? presentSelf(last) : null;
      for (const place of [field, unfolder, sheet]) {
        if (document.activeElement === document.body) place?.focus({ preventScroll: true });
      }
    }
    // A button loses the focus while it is busy, and gets it back afterwards.
    let busy: HTMLElement | null = null;
    function returnToBusy() {
      if (document.activeElement === sheet && busy?.matches(':enabled')) busy.focus();
    }
    function noteArrival({ target }: FocusEvent) {
      if (target === sheet) returnToBusy();
      else last = busy = target as HTMLElement;
    }
    function afterLeaving({ target, relatedTarget }: FocusEvent) {
      if (target === busy && !busy?.matches(':disabled')) busy = null;
      // On a phone, a field would bring up the keyboard that Enter has just put away.
      const isDropped = !relatedTarget && target instanceof HTMLInputElement;
      field = isDropped && goesByKeyboard() ? target : null;
      if (!relatedTarget) setTimeout(takeDroppedFocus);
    }
    sheet.addEventListener('focusin', noteArrival);
    sheet.addEventListener('focusout', afterLeaving);
    const steps = new MutationObserver(() => {
      takeDroppedFocus();
      returnToBusy();
    });
    steps.observe(sheet, { childList: true, subtree: true, attributeFilter: ['disabled'] });

    document.addEventListener('keydown', keepInside);
    return () => {
      steps.disconnect();
      sheet.removeEventListener('focusin', noteArrival);
      sheet.removeEventListener('focusout', afterLeaving);
      document.removeEventListener('keydown', keepInside);
      open.splice(open.indexOf(sheet), 1);
      if (!(opener instanceof HTMLElement)) return;
      const giveBack = () => presentSelf(opener)?.focus({ preventScroll: true });
      const message = document.querySelector('dialog[open]');
      // Nothing beneath a message can have the focus. It may have come while the sheet went down.
      message?.addEventListener('close', () => document.activeElement === document.body && giveBack());
      giveBack();
    };
  }, []);

  return <View ref={marker} />;
}
