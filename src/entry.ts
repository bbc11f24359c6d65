// First of all, or Fast Refresh does not work in a browser.
import '@expo/metro-runtime';
import './begin';
import '@/components/widgets/widgetBackgroundTask';

import { renderRootComponent } from 'expo-router/build/renderRootComponent';

import { App } from '@/components/app-shell/App';

renderRootComponent(App);
