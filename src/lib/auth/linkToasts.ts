import { completesWithin } from '@/lib/completesWithin';
import { createNamespaceTranslator } from '@/lib/locale';
import { afterFirstDraw } from '@/lib/navigation/afterFirstScreen';
import { keepLinkWhile } from '@/lib/platform/appLinks';
import { toastPresenters } from '@/lib/platform/toasts';

/* What is said of a mail's link. One that has started the app waits for the first screen, and for its texts. */

const CHECKING = 'link-is-checked';
const USUAL_CHECK_MS = 1_500;

export async function sayLinkIsSpent(): Promise<void> {
  await afterFirstDraw();
  const t = createNamespaceTranslator('components.login.resetPasswordModal');
  toastPresenters.error(t('refusedLink.title'), {});
}

/** Says so until the answer is there, where that takes longer than usual. */
export async function sayLinkIsChecked(link: string, answer: Promise<unknown>): Promise<void> {
  const settled = answer.catch(() => {});
  await afterFirstDraw();
  if (await completesWithin(settled, USUAL_CHECK_MS)) return;
  const t = createNamespaceTranslator('common');
  toastPresenters.neutral(t('checking'), { id: CHECKING, duration: Infinity });
  await keepLinkWhile(settled, link);
  toastPresenters.dismiss(CHECKING);
}
