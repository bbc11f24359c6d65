import { defaultTabsSlotRender, type TabsDescriptor, type TabsSlotRenderOptions } from 'expo-router/ui';

/** A tab keeps working while another one is in front: its screen is detached, but never frozen. */
export function renderUnfrozenTab(descriptor: TabsDescriptor, options: TabsSlotRenderOptions) {
  return defaultTabsSlotRender(
    { ...descriptor, options: { ...descriptor.options, freezeOnBlur: false } },
    options,
  );
}
