/** Each with its logo's place in the icon font. Of a link that holds several domains, the first here counts. */
export const SOCIAL_SERVICES = [
  { name: 'Instagram', domains: ['instagram.com', 'instagr.am'], glyph: 0xf3f9 },
  { name: 'X', domains: ['x.com', 'twitter.com'], glyph: 0xf41c },
  { name: 'YouTube', domains: ['youtube.com'], glyph: 0xf42c },
  { name: 'Facebook', domains: ['facebook.com'], glyph: 0xf3ed },
  { name: 'TikTok', domains: ['tiktok.com'], glyph: 0xf418 },
  { name: 'LinkedIn', domains: ['linkedin.com'], glyph: 0xf3fe },
  { name: 'Pinterest', domains: ['pinterest.com'], glyph: 0xf408 },
  { name: 'Snapchat', domains: ['snapchat.com'], glyph: 0xf412 },
];

export const serviceOfLink = (url: string): string | undefined =>
  SOCIAL_SERVICES.find(({ domains }) => domains.some((domain) => url.toLowerCase().includes(domain)))?.name;

/** Anybody can write a creator into a link, so theirs lead to the web or to a mail and nowhere else. */
export const isOpenableCreatorLink = (url: string): boolean => /^(https?|mailto):/i.test(url);
