import { classifyDeal, type ClaimedDeal, type DealClass } from './dealClass';

/** Where the guide is shown. */
export type GuideSurface = 'native' | 'web-mobile' | 'web-desktop';

/** How the shopper acts there. */
export type GuideMode = 'touch' | 'desktop';

export interface DealGuideStep {
  /** File name of the step's picture; empty for a step without one. */
  image: string;
  title: string;
  tip?: string;
}

/** Texts of the Walmart Cash step. */
export interface WalmartCashCopy {
  summary: string;
  tap: string;
  click: string;
  tip: string;
}

export const DEFAULT_WALMART_CASH_COPY: WalmartCashCopy = {
  summary: 'Claim Walmart Cash',
  tap: 'Tap the Walmart Cash offer to claim it',
  click: 'Click the Walmart Cash offer to claim it',
  tip: 'Sign in to Walmart and claim the offer before buying. Pay the checkout price; earn Walmart Cash for a future purchase.',
};

interface GuideModeRules {
  verb: string;
  appRef: string;
  drop: readonly string[];
  insert: readonly { after: string; keys: readonly string[] }[];
}

/** Amazon's web site has no "Pay with" step, and shows further coupons on the page. */
export const GUIDE_MODE_RULES: Readonly<Record<GuideMode, GuideModeRules>> = {
  touch: { verb: 'Tap', appRef: 'the Amazon app', drop: [], insert: [] },
  desktop: {
    verb: 'Click',
    appRef: 'your Amazon account',
    drop: ['paywith'],
    insert: [{ after: 'copyvisitamazon', keys: ['applyotherdiscounts'] }],
  },
};

interface StepWords extends GuideModeRules {
  isDesktop: boolean;
  cash: WalmartCashCopy;
}

type StepText = string | ((words: StepWords) => string);

const skipAnOrder: StepText = ({ appRef }) =>
  `You can skip or cancel a Subscribe and Save order at any time within ${appRef}`;

/** Title and tip of every step; its key is also the name of its picture. */
export const GUIDE_STEP_CATALOG: Readonly<Record<string, { title: StepText; tip?: StepText }>> = {
  copyvisitamazon: { title: ({ verb }) => `${verb} the "Copy and Visit Amazon" button` },
  viewdealonamazon: { title: ({ verb }) => `${verb} the "View Deal on Amazon" button` },
  applyotherdiscounts: {
    title: 'Apply other discounts',
    tip: 'Make sure to click any on-page coupons to apply extra discounts automatically.',
  },
  clipcoupon: { title: ({ verb }) => `${verb} to claim the Coupon` },
  sns: { title: 'Apply Subscribe and Save discount', tip: skipAnOrder },
  snscoupon: {
    title: 'Claim the Subscribe and Save coupon',
    tip: 'You need to have Subscribe and Save selected to claim this coupon',
  },
  subscribeatc: { title: ({ verb }) => `${verb} the Subscribe button`, tip: skipAnOrder },
  buynow: { title: ({ verb }) => `${verb} "Buy Now" on Amazon` },
  addtocartld: {
    title: 'Add the Lightning Deal to your cart',
    tip: 'Once you add to cart, you will have 15 minutes to check out',
  },
  proceedld: {
    title: ({ verb }) => `Visit your cart and ${verb.toLowerCase()} "Proceed to Checkout"`,
    tip: 'If you have more than one item in your cart and only want the Lightning Deal, make sure only the Lightning Deal is selected',
  },
  paywith: { title: ({ verb }) => `${verb} "Pay with" to access the Promo Code field` },
  addgiftcard: {
    title: ({ isDesktop }) =>
      isDesktop
        ? 'Press "Add a gift card, promo code, or voucher"'
        : 'Select the tick box next to "Add a gift card, promo code, or voucher"',
  },
  pastepromocode: {
    title: ({ isDesktop }) =>
      isDesktop
        ? 'Enter the Promo Code in the box and click "Apply"'
        : 'Paste the Promo Code in the box and tap the arrow to claim',
    tip: 'Amazon Promo Codes sometimes require multiple tries to work. Entering them again, refreshing the page, or switching accounts/devices can help.',
  },
  walmartviewdeal: { title: ({ verb }) => `${verb} the "View Deal on Walmart" button` },
  walmartcash: {
    title: ({ cash, isDesktop }) => (isDesktop ? cash.click : cash.tap),
    tip: ({ cash }) => cash.tip,
  },
  walmartextrasavings: {
    title: ({ verb }) => `${verb} "Apply" on the Extra savings offer`,
    tip: 'Your Extra savings discount is applied automatically at checkout.',
  },
  walmartaddtocart: { title: ({ verb }) => `${verb} "Add to cart" and check out on Walmart` },
};

/** The steps of each class on a phone. */
export const DEAL_CLASS_STEPS: Readonly<Record<DealClass, readonly string[]>> = {
  promoOnly: ['copyvisitamazon', 'buynow', 'paywith', 'addgiftcard', 'pastepromocode'],
  couponOnly: ['viewdealonamazon', 'clipcoupon', 'buynow'],
  couponPromo: ['copyvisitamazon', 'clipcoupon', 'buynow', 'paywith', 'addgiftcard', 'pastepromocode'],
  snsOnly: ['viewdealonamazon', 'sns', 'subscribeatc'],
  snsCoupon: ['viewdealonamazon', 'sns', 'snscoupon', 'subscribeatc'],
  snsPromo: ['copyvisitamazon', 'sns', 'subscribeatc', 'addgiftcard', 'pastepromocode'],
  snsCouponPromo: ['copyvisitamazon', 'sns', 'snscoupon', 'subscribeatc', 'addgiftcard', 'pastepromocode'],
  lightningOnly: ['viewdealonamazon', 'addtocartld', 'proceedld'],
  lightningPromo: ['copyvisitamazon', 'addtocartld', 'proceedld', 'addgiftcard', 'pastepromocode'],
  regularDeal: ['viewdealonamazon', 'buynow'],
  walmartCash: ['walmartviewdeal', 'walmartcash', 'walmartaddtocart'],
  walmartExtraSavings: ['walmartviewdeal', 'walmartextrasavings', 'walmartaddtocart'],
  walmartRegular: ['walmartviewdeal', 'walmartaddtocart'],
};

/** The steps as the mode takes them. */
export function applyPlatformRules(keys: readonly string[], mode: GuideMode): string[] {
  const { drop, insert } = GUIDE_MODE_RULES[mode];
  const steps = keys.filter((key) => !drop.includes(key));
  for (const { after, keys: inserted } of insert) {
    const anchor = steps.indexOf(after);
    if (anchor >= 0) steps.splice(anchor + 1, 0, ...inserted);
  }
  return steps;
}

/** How the shopper claims the deal, step by step. */
export function generateGuideSteps(
  deal: ClaimedDeal | null | undefined,
  surface: GuideSurface = 'native',
  cashCopy: WalmartCashCopy = DEFAULT_WALMART_CASH_COPY,
): DealGuideStep[] {
  if (!deal) return [];
  const dealClass = classifyDeal(deal);
  const mode: GuideMode = surface === 'web-desktop' ? 'desktop' : 'touch';
  const words = { ...GUIDE_MODE_RULES[mode], isDesktop: mode === 'desktop', cash: cashCopy };
  const say = (text: StepText) => (typeof text === 'string' ? text : text(words));

  return applyPlatformRules(DEAL_CLASS_STEPS[dealClass], mode).map((key) => {
    const { title, tip } = GUIDE_STEP_CATALOG[key]!;
    const showsCash = dealClass === 'walmartCash' && key === 'walmartaddtocart';
    return {
      image: showsCash ? 'walmartcashcart.png' : `${key}.png`,
      title: say(title),
      ...(tip && { tip: say(tip) }),
    };
  });
}

/** eBay's guide: copy the code, apply it, finish the purchase. */
export const generateEbayPromoGuideSteps = (texts: {
  copy: string;
  apply: string;
  finish: string;
}): DealGuideStep[] => [texts.copy, texts.apply, texts.finish].map((title) => ({ image: '', title }));
