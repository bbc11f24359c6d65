import { devScrollToBottom } from '@/lib/admin/devScrollToBottom';
import { useDevSettingsStore } from '@/stores/dev-settings-store';

import { FloatingArrow } from './FloatingArrow';

/** Floats over every screen of an admin who has switched it on. */
export function DevScrollToBottomFAB() {
  if (!useDevSettingsStore((state) => state.scrollToBottomFAB)) return null;
  return <FloatingArrow label="Scroll to bottom" height={60} onPress={devScrollToBottom} />;
}
