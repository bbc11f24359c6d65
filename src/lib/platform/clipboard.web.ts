/**
 * Copies by the browser's old command, for pages without a secure origin. The library does the same, but reports a
 * refused copy as a success.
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

/** Completes once the text is on the clipboard. Rejects when it is not. */
export async function copyToClipboard(text: string): Promise<void> {
  if (navigator.clipboard) await navigator.clipboard.writeText(text);
  else if (!copyBySelection(text)) throw new Error('The clipboard refused the text');
}

/** Rejects where the browser, or the shopper, does not allow it. */
export async function readClipboard(): Promise<string> {
  return navigator.clipboard.readText();
}
