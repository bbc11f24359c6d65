export const isWebPage = (link: string): boolean => /^https?:\/\/[^\s/?#]/i.test(link);
