import { createElement, type ReactElement } from 'react';

import type * as Service from './homeScreenWidgets';
import type { WidgetContainer, WidgetElement, WidgetSize, WidgetStyle } from './widgetElements';

type Kit = typeof import('@use-voltra/ios-client');

/** The library is read when it is first needed, not while the app starts. */
const load = (): Promise<Kit> => import('@use-voltra/ios-client');

export const hasHomeScreenWidgets = true;

/** The system's own flexible frames would else grow and shrink what has a size. */
const fixed = ({ width, height, ...style }: WidgetStyle): object => ({
  ...style,
  ...(width !== undefined && { width, ...(typeof width === 'number' && { minWidth: width }) }),
  ...(height !== undefined && { height, ...(typeof height === 'number' && { minHeight: height }) }),
});

/** A share of the row's width or of the column's height; the system knows shares in both directions only. */
const sharing = ({ flex, ...style }: WidgetStyle, parent?: WidgetContainer['kind']): WidgetStyle =>
  flex ? { ...style, [parent === 'row' ? 'width' : 'height']: '100%' } : style;

function draw(element: WidgetElement, kit: Kit['Voltra'], parent?: WidgetContainer['kind']): ReactElement {
  if (element.kind === 'spacer' && element.style.flex) return createElement(kit.Spacer, { minLength: 0 });
  if (element.kind === 'text') {
    return createElement(kit.Text, { style: element.style, numberOfLines: element.maxLines }, element.text);
  }
  const style = fixed(sharing(element.style ?? {}, parent));
  if (element.kind === 'spacer') return createElement(kit.VStack, { style });
  if (element.kind === 'picture') {
    const fallback = createElement(kit.VStack, { style });
    return createElement(kit.Image, {
      source: { base64: element.base64 },
      resizeMode: 'contain',
      style,
      fallback,
    });
  }

  const { kind, centersHorizontally, centersVertically, link } = element;
  const children = element.children.map((child) => draw(child, kit, kind));
  if (kind === 'box') {
    return createElement(
      kit.ZStack,
      { style, alignment: element.alignsToEnd ? 'topTrailing' : 'topLeading' },
      ...children,
    );
  }
  // A stack with more room than it needs stands in its middle, unless something in it takes the rest.
  const isRow = kind === 'row';
  const isFull = (isRow ? element.style?.width : element.style?.height) === '100%';
  const isCentred = isRow ? centersHorizontally : centersVertically;
  const takesRest = element.children.some((child) => child.kind !== 'text' && child.style?.flex);
  if (isFull && !isCentred && !takesRest) children.push(createElement(kit.Spacer, { minLength: 0 }));
  const stack = isRow
    ? createElement(kit.HStack, { style, alignment: centersVertically ? 'center' : 'top' }, ...children)
    : createElement(
        kit.VStack,
        { style, alignment: centersHorizontally ? 'center' : 'leading' },
        ...children,
      );
  return link ? createElement(kit.Link, { destination: link }, stack) : stack;
}

/** Left without a link, the library makes one up that leads to no screen. */
const THE_APP = 'korvanta://';

const familyOf = ({ width, height }: WidgetSize) => (width > height ? 'systemMedium' : 'systemSmall');

export const updateWidget: typeof Service.updateWidget = async (name, forms, link) => {
  const kit = await load();
  const variants = Object.fromEntries(
    forms.map(({ size, view }) => [familyOf(size), draw(view, kit.Voltra)]),
  );
  await kit.updateWidget(name, variants, { deepLinkUrl: link ?? THE_APP });
};

export const getPlacedWidgets: typeof Service.getPlacedWidgets = async () =>
  (await (await load()).getActiveWidgets()).map(({ name }) => ({ name, width: 0, height: 0 }));
