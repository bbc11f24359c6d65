/** Android and browsers share one text: a link that stood beside the message would be lost. */
export function shareMessage({ message, url }: { message: string; url?: string }): string {
  return !url || message.includes(url) ? message : `${message}\n${url}`;
}
