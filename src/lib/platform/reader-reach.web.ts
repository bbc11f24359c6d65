export const UNREAD_PROPS = {};
