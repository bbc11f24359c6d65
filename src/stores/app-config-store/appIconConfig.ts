/** Which launcher icon the app wears. Names that the app doesn't know are passed over. */
export interface AppIconConfig {
  default?: string | null;
  overrides?: readonly { userIds?: readonly string[]; icon?: string | null }[];
}

export const DEFAULT_APP_ICON_CONFIG: AppIconConfig = { default: null, overrides: [] };
