import { LinkingContext } from 'expo-router/react-navigation';
import { use, type ComponentProps, type PropsWithChildren } from 'react';

type Linking = NonNullable<ComponentProps<typeof LinkingContext>['value']['options']>;
type Screens = Record<string, string | { screens?: Screens } | undefined>;

const TABS = '(tabs)';

/** The screens of the tabs alone, below the root that holds them. */
function withTabsOnly(screens: Screens): Screens {
  for (const [name, root] of Object.entries(screens)) {
    const tabs = typeof root === 'object' && root.screens?.[TABS];
    if (tabs) return { [name]: { ...root, screens: { [TABS]: tabs } } };
  }
  return screens;
}

/**
 * Looks the addresses of tabs up among the routes of the tabs, and each only once. The tab navigator asks for all
 * of them whenever it draws, and the router would compare every one with all routes of the app.
 */
export function withQuickTabAddresses(linking: Linking): Linking {
  const { config, getStateFromPath } = linking;
  if (!config || !getStateFromPath) return linking;
  const tabsConfig = { ...config, screens: withTabsOnly(config.screens as Screens) } as typeof config;
  const known = new Map<string, ReturnType<typeof getStateFromPath>>();
  return {
    ...linking,
    getStateFromPath(path, options) {
      if (!path.startsWith(`/${TABS}/`)) return getStateFromPath(path, options);
      const state = known.get(path) ?? getStateFromPath(path, tabsConfig);
      known.set(path, state);
      return state;
    },
  };
}

/** Around the tab navigator. */
export function TabAddresses({ children }: PropsWithChildren) {
  const { options } = use(LinkingContext);
  const context = options ? { options: withQuickTabAddresses(options) } : {};
  return <LinkingContext value={context}>{children}</LinkingContext>;
}
