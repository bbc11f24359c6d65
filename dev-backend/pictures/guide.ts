import { TYPEFACE } from './paint';

/** What stands on the control that each step of the claim guide points at. */
const CONTROLS: Record<string, string> = {
  Viewdealonamazon: 'View Deal on Amazon',
  Clipcoupon: '☐ Apply coupon',
  Sns: '◉ Subscribe and Save',
  Snscoupon: '☐ Apply extra coupon',
  Subscribeatc: 'Subscribe',
  Buynow: 'Buy Now',
  Addtocartld: 'Add to Cart',
  Proceedld: 'Proceed to Checkout',
  Paywith: 'Pay with …',
  Addgiftcard: '☐ Add a promo code',
  Pastepromocode: 'SAVE20   →',
  Viewdealonwalmart: 'View Deal on Walmart',
  Applyextrasavings: 'Extra savings: Apply',
  Addtocartwalmart: 'Add to cart',
};

/** The app's own button; the shop's are named in English by the guide itself. */
const COPY_CODE = { en: 'Copy Code', es: 'Copiar código', de: 'Code kopieren' };

const box = (x: number, y: number, width: number, height: number, radius: number, look: string) =>
  `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="${radius}" ${look}/>`;

const control = (label: string, y: number) =>
  box(26, y - 10, 308, 76, 38, 'fill="none" stroke="#ff6523" stroke-width="5"') +
  box(36, y, 288, 56, 28, 'fill="#1f2937"') +
  `<text x="180" y="${y + 35}" font-size="20" fill="#fff" ${TYPEFACE}>${label}</text>`;

const picture = (height: number, content: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 360 ${height}" width="720" height="${2 * height}">${content}</svg>`;

/** A shop's page on a phone, with one control ringed. */
export const drawShopPage = (label: string): string =>
  picture(
    640,
    box(3, 3, 354, 634, 36, 'fill="#fff" stroke="#d1d5db" stroke-width="6"') +
      box(36, 36, 288, 34, 17, 'fill="#f3f4f6"') +
      box(36, 90, 288, 220, 20, 'fill="#f3f4f6"') +
      '<path d="M130 170h100l10 100H120ZM156 186v-26a24 24 0 0 1 48 0v26" fill="none" stroke="#d1d5db" stroke-width="9" stroke-linejoin="round"/>' +
      [260, 200, 90].map((width, line) => box(36, 332 + line * 32, width, 18, 9, 'fill="#e5e7eb"')).join('') +
      control(label, 460) +
      box(36, 546, 288, 56, 28, 'fill="#f3f4f6"'),
  );

/** The pictures of the claim guide and of the reminder to tap the arrow; null for any other key. */
export function drawGuidePicture(key: string, language: keyof typeof COPY_CODE): string | null {
  if (key === 'promoCode')
    return picture(130, box(0, 0, 360, 130, 24, 'fill="#f3f4f6"') + control('SAVE20   →', 37));
  const step = /^dynamicguide(.+?)(Web|Mobile)?$/.exec(key)?.[1] ?? '';
  const label = step === 'Copyvisitamazon' ? COPY_CODE[language] : CONTROLS[step];
  return label ? drawShopPage(label) : null;
}
