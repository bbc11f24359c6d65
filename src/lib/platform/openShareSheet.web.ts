import { copyToClipboard } from './clipboard.web';
import { inSystemLanguage } from './inSystemLanguage.web';
import type { ShareContent, ShareResult } from './openShareSheet';
import { shareMessage } from './shareMessage';
import { showSystemAlert } from './showSystemAlert.web';

export type { ShareContent, ShareResult };

const LABELS = {
  en: { share: 'Share', copy: 'Copy', cancel: 'Cancel' },
  de: { share: 'Teilen', copy: 'Kopieren', cancel: 'Abbrechen' },
  es: { share: 'Compartir', copy: 'Copiar', cancel: 'Cancelar' },
};

/** The browser's own share sheet, or a dialog that offers to copy where the browser has none. */
export async function openShareSheet(content: ShareContent): Promise<ShareResult> {
  const text = shareMessage(content);
  if (!navigator.share) return offerCopy(text);
  try {
    await navigator.share({ title: content.title, text });
    return { action: 'shared', activityType: null };
  } catch (error) {
    if (error instanceof DOMException && error.name === 'AbortError')
      return { action: 'dismissed', activityType: null };
    throw error;
  }
}

function offerCopy(text: string): Promise<ShareResult> {
  const labels = inSystemLanguage(LABELS);
  return new Promise((resolve, reject) => {
    const dismiss = () => resolve({ action: 'dismissed', activityType: null });
    const copy = () =>
      copyToClipboard(text).then(() => resolve({ action: 'shared', activityType: 'copy' }), reject);
    showSystemAlert(
      labels.share,
      text,
      [
        { text: labels.cancel, style: 'cancel', onPress: dismiss },
        { text: labels.copy, onPress: copy },
      ],
      { cancelable: true, onDismiss: dismiss },
    );
  });
}
