import { useEffect, useId, useRef } from 'react';
import { StyleSheet, View } from 'react-native';

export function DialogName({ label }: { label?: string }) {
  const marker = useRef<View>(null);
  const headingId = useId();

  useEffect(() => {
    const dialog = (marker.current as unknown as HTMLElement | null)?.closest('[aria-modal="true"]');
    if (!dialog) return;
    const name = () => {
      const heading = dialog.querySelector('[role="heading"]');
      dialog.removeAttribute(heading ? 'aria-label' : 'aria-labelledby');
      if (heading) dialog.setAttribute('aria-labelledby', (heading.id ||= headingId));
      else if (label) dialog.setAttribute('aria-label', label);
      else dialog.removeAttribute('aria-label');
    };
    name();
    // A dialog of several steps changes its heading.
    const changes = new MutationObserver(name);
    changes.observe(dialog, { childList: true, subtree: true });
    return () => changes.disconnect();
  }, [label, headingId]);

  return <View ref={marker} style={styles.marker} />;
}

const styles = StyleSheet.create({ marker: { display: 'none' } });
