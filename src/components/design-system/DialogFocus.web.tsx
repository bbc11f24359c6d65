import { useEffect, useLayoutEffect, useRef } from 'react';
import { View } from 'react-native';

export function DialogFocus() {
  const marker = useRef<View>(null);

  useEffect(() => {
    const dialog = (marker.current as unknown as HTMLElement | null)?.closest<HTMLElement>(
      '[aria-modal="true"]',
    );
    if (!dialog) return;
    const steps = new MutationObserver(() => {
      if (document.activeElement !== document.body) return;
      dialog.tabIndex = -1;
      dialog.style.outline = 'none';
      dialog.focus({ preventScroll: true });
    });
    steps.observe(dialog, { childList: true, subtree: true });
    return () => steps.disconnect();
  }, []);

  useLayoutEffect(() => {
    const opener = document.activeElement;
    return () => {
      if (opener instanceof HTMLElement) returnWithoutScrolling(opener);
    };
  }, []);

  return <View ref={marker} style={{ display: 'none' }} />;
}

/**
 * The library is about to give the focus back, and the browser would scroll there. A list that has lost a row through
 * the dialog may already use the opener for another row, far away.
 */
function returnWithoutScrolling(opener: HTMLElement) {
  opener.focus = () => {
    Reflect.deleteProperty(opener, 'focus');
    opener.focus({ preventScroll: true });
  };
}
