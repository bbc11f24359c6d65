/** The role of a tab, as the system's reader knows it. */
export const TAB_ROLE: 'tab' | 'button' = 'tab';
