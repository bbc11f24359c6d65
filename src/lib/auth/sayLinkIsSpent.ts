import { createNamespaceTranslator } from '@/lib/locale';
import { afterFirstDraw } from '@/lib/navigation/afterFirstScreen';
import { toastPresenters } from '@/lib/platform/toasts';

/** Also of a link that has started the app, whose texts may still be on their way. */
export async function sayLinkIsSpent(): Promise<void> {
  await afterFirstDraw();
  const t = createNamespaceTranslator('components.login.resetPasswordModal');
  toastPresenters.error(t('refusedLink.title'), {});
}
