/**
 * Copies by the browser's old command. The library does the same, but reports a refused copy as a success.
 */
function copyBySelection(text: string): boolean {
  const fill = (event: ClipboardEvent) => {
    event.clipboardData?.setData('text/plain', text);
    event.preventDefault();
  };
  document.addEventListener('copy', fill);
  try {
    return document.execCommand('copy');
  } finally {
    document.removeEventListener('copy', fill);
  }
}

/**
 * Completes once the text is on the clipboard. Rejects when it is not. Pages without a secure origin have no clipboard to
 * write to, and the browsers within other apps refuse it: both still know the old command.
 */
export async function copyToClipboard(text: string): Promise<void> {
  try {
    await navigator.clipboard.writeText(text);
  } catch (error) {
    if (!copyBySelection(text)) throw error;
  }
}

/** Rejects where the browser, or the shopper, does not allow it. */
export async function readClipboard(): Promise<string> {
  return navigator.clipboard.readText();
}
