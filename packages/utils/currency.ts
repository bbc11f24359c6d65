type CurrencyOptions = Pick<
  Intl.NumberFormatOptions,
  'minimumFractionDigits' | 'maximumFractionDigits' | 'currencyDisplay'
>;

type CurrencyCode = string | null | undefined;

export const usesUsd = (currency: CurrencyCode): boolean => !currency || currency === 'USD';

/** Phones write the long form where the short one is asked for: "CA$28.59", "12,99 GBP". */
const NARROW_SYMBOLS: Record<string, string | undefined> = {
  AUD: '$',
  CAD: '$',
  EUR: '€',
  GBP: '£',
  JPY: '¥',
  SGD: '$',
};
const LONG_SYMBOL = /[$£]?[A-Z]+\D*/;

/** Formatters are slow to make, and every card of a list needs one. */
const formatters = new Map<string, Intl.NumberFormat | null>();

/** Null for a currency code that the platform refuses. */
function currencyFormatter(
  locale: string,
  currency: string,
  options?: CurrencyOptions,
): Intl.NumberFormat | null {
  const key = `${locale} ${currency} ${JSON.stringify(options)}`;
  let formatter = formatters.get(key);
  if (formatter === undefined) {
    try {
      formatter = new Intl.NumberFormat(locale, { style: 'currency', currency, ...options });
    } catch {
      formatter = null;
    }
    formatters.set(key, formatter);
  }
  return formatter;
}

const minorDigits = (currency: string) =>
  currencyFormatter('en', currency)?.resolvedOptions().maximumFractionDigits;

/**
 * An amount in its currency's usual writing. US dollars look the same in every locale. Never fails: an
 * amount that is no number counts as 0, an unknown currency is named by its code.
 */
export function formatCurrency(
  amount: unknown,
  currency?: string | null,
  locale = 'en',
  options?: CurrencyOptions,
): string {
  const number = Number(amount);
  const value = Number.isFinite(number) ? number : 0;
  let digits = options;
  if (options?.maximumFractionDigits !== undefined && options.minimumFractionDigits === undefined) {
    digits = { ...options, minimumFractionDigits: Math.min(2, options.maximumFractionDigits) };
  }
  if (!currency || usesUsd(currency)) {
    return currencyFormatter('en-US', 'USD', digits)?.format(value) ?? `$${value.toFixed(2)}`;
  }

  if (digits && minorDigits(currency) === 0) {
    digits = { ...digits, minimumFractionDigits: 0, maximumFractionDigits: 0 };
  }
  const formatter =
    currencyFormatter(locale, currency, { currencyDisplay: 'narrowSymbol', ...digits }) ??
    currencyFormatter(locale, currency, { currencyDisplay: 'symbol', ...digits });
  const text = formatter?.format(value) ?? `${currency} ${value.toFixed(2)}`;
  const symbol = options?.currencyDisplay ? undefined : NARROW_SYMBOLS[currency];
  return symbol ? text.replace(LONG_SYMBOL, () => symbol) : text;
}

export const formatCurrencyUSD = (amount: unknown): string => formatCurrency(amount, 'USD');

/** A price on a card: dollars without a thousands separator. */
export function formatPrice(
  amount: number,
  currency?: string | null,
  locale?: string,
  fractionDigits = 2,
): string {
  if (usesUsd(currency)) return `$${amount.toFixed(fractionDigits)}`;
  return formatCurrency(amount, currency, locale, {
    minimumFractionDigits: fractionDigits,
    maximumFractionDigits: fractionDigits,
  });
}

/** An end of a price range, as short as it can be. */
export function formatPriceBound(amount: number, currency?: string | null, locale?: string): string {
  return usesUsd(currency)
    ? `$${amount}`
    : formatCurrency(amount, currency, locale, { maximumFractionDigits: 0 });
}
