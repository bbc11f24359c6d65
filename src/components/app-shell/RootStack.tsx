import { Stack } from 'expo-router';
import type { ComponentProps } from 'react';

import { useMarketplaceCapabilities } from '@/hooks/useMarketplace';

import { ModalPage } from './ModalPage';
import { StackWithBase } from './StackWithBase';

type ScreenOptions = ComponentProps<typeof Stack.Screen>['options'];

const SWIPE_BACK: ScreenOptions = { gestureEnabled: true };
const MODAL: ScreenOptions = { presentation: 'modal', gestureEnabled: true };
/** Draws its own sheet over the screen below. */
const SHEET: ScreenOptions = { presentation: 'transparentModal', animation: 'none' };

const CATEGORY_PAGES = ['household', 'beauty', 'sports', 'tech', 'toys', 'snacks'];

/**
 * The root stack. Screens of a feature that the market lacks are not in it: they cannot be opened, and one that
 * is open goes away. Screens that need no option are not named here and still belong to the stack.
 */
export function RootStack() {
  const { features, retailers } = useMarketplaceCapabilities();
  return (
    <StackWithBase
      base="(tabs)"
      screenOptions={{ headerShown: false }}
      screenLayout={({ options, children }) =>
        options.presentation === 'modal' ? <ModalPage>{children}</ModalPage> : <>{children}</>
      }
    >
      <Stack.Screen name="index" />
      {/* Takes the place of the skeleton, which looks like it: nothing slides in. */}
      <Stack.Screen name="(tabs)" options={{ animation: 'none' }} />
      <Stack.Screen name="(auth)" options={SWIPE_BACK} />
      <Stack.Protected guard={features.curated_collections}>
        <Stack.Screen name="collection/index" />
        <Stack.Screen name="fashion" />
      </Stack.Protected>
      <Stack.Screen name="search-landing" options={{ animation: 'none' }} />
      <Stack.Protected guard={features.category_pages}>
        {CATEGORY_PAGES.map((name) => (
          <Stack.Screen key={name} name={name} />
        ))}
      </Stack.Protected>
      <Stack.Protected guard={features.giveaways}>
        <Stack.Screen name="giveaway" options={MODAL} />
        <Stack.Screen name="harlid-giveaway" options={MODAL} />
        <Stack.Screen
          name="giveaway-code"
          options={{ ...MODAL, animation: 'fade', animationDuration: 200 }}
        />
      </Stack.Protected>
      <Stack.Screen name="rate-app" options={{ ...MODAL, animation: 'slide_from_bottom' }} />
      <Stack.Protected guard={features.collections}>
        <Stack.Screen name="calendar-post" />
        <Stack.Screen name="blog-calendar" options={SWIPE_BACK} />
      </Stack.Protected>
      <Stack.Protected guard={retailers.includes('walmart')}>
        <Stack.Screen name="walmart/index" />
      </Stack.Protected>
      <Stack.Protected guard={retailers.includes('bestbuy')}>
        <Stack.Screen name="bestbuy/index" />
      </Stack.Protected>
      <Stack.Protected guard={retailers.includes('ebay')}>
        <Stack.Screen name="ebay/index" />
      </Stack.Protected>
      <Stack.Protected guard={features.promo_codes}>
        <Stack.Screen name="promo-codes" />
      </Stack.Protected>
      <Stack.Screen name="notification-preferences" options={SHEET} />
      <Stack.Screen name="badges" options={SWIPE_BACK} />
      <Stack.Screen name="edit-name" options={SHEET} />
      <Stack.Screen name="region" options={SHEET} />
      <Stack.Screen name="change-password" options={SHEET} />
      <Stack.Screen name="change-email" options={SHEET} />
    </StackWithBase>
  );
}
