/** iOS has no role for a tab of our own. */
export const TAB_ROLE = 'button';
