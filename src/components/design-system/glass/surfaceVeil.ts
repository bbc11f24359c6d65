type Channels = [red: number, green: number, blue: number];

export type VeilVariant = 'progressive' | 'pinned';

export const DEFAULT_SURFACE_COLOR = '#F4F5F7';

const VEILS = {
  progressive: { locations: [0, 0.55, 0.82, 1], alphas: [0.96, 0.96, 0.72, 0] },
  pinned: { locations: [0, 0.28, 0.55, 0.8, 1], alphas: [1, 0.85, 0.55, 0.24, 0] },
} as const;

/** A surface colour of three or six hexadecimal digits; anything else is the default surface, or `fallback`. */
export function surfaceChannels(color: string, fallback: Channels = [244, 245, 247]): Channels {
  const digits = color.replace('#', '');
  const full = digits.length === 3 ? digits.replace(/./g, '$&$&') : digits;
  const value = full.length === 6 ? parseInt(full, 16) : NaN;
  return Number.isNaN(value) ? fallback : [(value >> 16) & 255, (value >> 8) & 255, value & 255];
}

/** The gradient, top to bottom, that hides what scrolls under a pinned header. */
export function surfaceVeil(color: string, variant: VeilVariant) {
  const { locations, alphas } = variant === 'progressive' ? VEILS.progressive : VEILS.pinned;
  const channels = surfaceChannels(color).join(', ');
  return { locations, colors: alphas.map((alpha) => `rgba(${channels}, ${alpha})`) };
}
