import { useEffect, useRef } from 'react';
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

  return <View ref={marker} style={{ display: 'none' }} />;
}
