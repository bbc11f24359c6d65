import type Svg from 'react-native-svg';

async function fontFace([family, address]: [string, string]): Promise<string> {
  const reply = await fetch(address);
  if (!reply.ok) throw new Error(`The font ${family} did not load (${reply.status})`);
  const bytes = new Uint8Array(await reply.arrayBuffer());
  const base64 = btoa(Array.from(bytes, (byte) => String.fromCharCode(byte)).join(''));
  return `@font-face{font-family:${family};src:url(data:font/ttf;base64,${base64})}`;
}

/** Once it is a picture, a drawing cannot use the page's fonts: it has to contain its own. */
export async function drawingToPng(
  drawing: Svg,
  size: { width: number; height: number },
  fonts: Record<string, string>,
): Promise<string> {
  const style = document.createElementNS('http://www.w3.org/2000/svg', 'style');
  style.textContent = (await Promise.all(Object.entries(fonts).map(fontFace))).join('');
  const { elementRef } = drawing as unknown as { elementRef: { current: Element | null } };
  return new Promise((resolve) => {
    elementRef.current?.append(style);
    drawing.toDataURL(resolve, size);
    style.remove();
  });
}
