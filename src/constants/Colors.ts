/** The app's theme; there is no dark one. */
export const Colors = {
  light: {
    text: '#11181C',
    background: '#fff',
    /** The brand's orange: active tabs, links and indicators. */
    tint: '#ff6523',
    icon: '#687076',
    searchPlaceholder: 'rgba(0, 0, 0, 0.6)',
    tabIconDefault: '#687076',
    tabIconSelected: '#ff6523',
  },
} as const;
