// First of all, or Fast Refresh does not work in a browser.
import '@expo/metro-runtime';
// The router reads the address as it loads.
import '@/lib/platform/address-bar';
import '@/components/app-shell/beginAtHome';
import '@/components/widgets/widgetBackgroundTask';

import { renderRootComponent } from 'expo-router/build/renderRootComponent';

import { App } from '@/components/app-shell/App';

renderRootComponent(App);
