export const GROWING_FIELD = { fieldSizing: 'content' };
