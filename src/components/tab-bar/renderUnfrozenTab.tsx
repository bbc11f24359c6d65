import { defaultTabsSlotRender, type TabsDescriptor, type TabsSlotRenderOptions } from 'expo-router/ui';
import { cloneElement } from 'react';
import { StyleSheet } from 'react-native';

/** A tab keeps working while another one is in front: its screen is detached, but never frozen. */
export function renderUnfrozenTab(descriptor: TabsDescriptor, options: TabsSlotRenderOptions) {
  const screen = defaultTabsSlotRender(
    { ...descriptor, options: { ...descriptor.options, freezeOnBlur: false } },
    options,
  );
  if (!screen || options.isFocused) return screen;
  // Like a covered screen, which keeps its size in a browser, and with that the place of its lists.
  return cloneElement(screen, { 'aria-hidden': true, style: [screen.props.style, StyleSheet.absoluteFill] });
}
