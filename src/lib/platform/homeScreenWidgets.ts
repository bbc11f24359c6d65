import { createElement, type ReactElement } from 'react';
import { PixelRatio } from 'react-native';

import type { PlacedWidget, WidgetElement, WidgetForm } from './widgetElements';

type Kit = typeof import('@use-voltra/android-client');

/** The library is read when it is first needed, not while the app starts. */
const load = (): Promise<Kit> => import('@use-voltra/android-client');

export const hasHomeScreenWidgets = true;

function draw(element: WidgetElement, kit: Kit['VoltraAndroid']): ReactElement {
  if (element.kind === 'spacer') return createElement(kit.Spacer, { style: element.style });
  if (element.kind === 'text') {
    // The launcher enlarges texts with the phone's letters, and the card around them stays as it is.
    const style = { ...element.style, fontSize: element.style.fontSize / PixelRatio.getFontScale() };
    return createElement(kit.Text, { style, maxLines: element.maxLines }, element.text);
  }
  if (element.kind === 'picture') {
    const { base64, style } = element;
    const fallback = createElement(kit.Box, { style });
    return createElement(kit.Image, { source: { base64 }, resizeMode: 'contain', style, fallback });
  }

  const shared = { style: element.style, deepLinkUrl: element.link };
  const children = element.children.map((child) => draw(child, kit));
  if (element.kind === 'box') {
    return createElement(
      kit.Box,
      { ...shared, contentAlignment: element.alignsToEnd ? 'top-end' : 'top-start' },
      ...children,
    );
  }
  return createElement(
    element.kind === 'row' ? kit.Row : kit.Column,
    {
      ...shared,
      horizontalAlignment: element.centersHorizontally ? 'center-horizontally' : 'start',
      verticalAlignment: element.centersVertically ? 'center-vertically' : 'top',
    },
    ...children,
  );
}

/**
 * The widget shows this until its next update, also while the app is closed. `link` is for a system that follows one
 * link alone in a small widget.
 */
export async function updateWidget(name: string, forms: WidgetForm[], _link?: string): Promise<void> {
  const { updateAndroidWidget, VoltraAndroid } = await load();
  await updateAndroidWidget(
    name,
    forms.map(({ size, view }) => ({ size, content: draw(view, VoltraAndroid) })),
  );
}

export const getPlacedWidgets = async (): Promise<PlacedWidget[]> => (await load()).getActiveWidgets();
