// What lies on the screen: which layers, and what of them the shopper sees.
import { IOS } from './engine.mjs';
import { currentTree } from './renderer.mjs';
import { isWindow } from './windows.mjs';

export const isScreen = ({ name }) => /^RNS(Modal)?Screen$/.test(name);
/** Tabs have no id. Those that are not shown stay in the tree. */
const isTab = (node) => isScreen(node) && !node.props.screenId;
export const isShown = ({ props }) => props.activityState !== 0;
const isClear = ({ props }) => props.stackPresentation === 'transparentModal';
export const isSheet = ({ props }) => props.testID === 'sheet-backdrop';

/** Without the screens that others cover. A clear one lets the screen below it through. */
function* seenIn(list) {
  const screens = list.filter((node) => isScreen(node) && isShown(node));
  const covering = screens.filter((screen) => !isClear(screen)).at(-1);
  for (const node of list) {
    if (isScreen(node) && node !== covering && node !== screens.at(-1)) continue;
    yield node;
    yield* seenIn(node.children);
  }
}
/**
 * An iPhone lays a modal screen over all that is not in it: screens pushed later, and sheets of the app's root. Only
 * clear ones come above it.
 */
export function modalScreens(list = currentTree()) {
  for (const node of [...list].reverse()) {
    const inside = modalScreens(node.children);
    if (inside) return inside;
    if (
      isScreen(node) &&
      isShown(node) &&
      !isClear(node) &&
      (node.props.stackPresentation ?? 'push') !== 'push'
    )
      return [node, ...list.slice(list.indexOf(node) + 1).filter(isClear)];
  }
}
/** A window lies over all that is not in it, whatever was opened since. Through a clear one the rest is seen. */
function coveringWindow(list = currentTree()) {
  for (const node of [...list].reverse()) {
    const inside = coveringWindow(node.children);
    if (inside) return inside;
    if (isWindow(node) && !node.props.transparent) return node;
  }
}
export const seenNodes = () => {
  const window = coveringWindow();
  return [...seenIn(window ? [window] : (IOS && modalScreens()) || currentTree())];
};
/** Whether this is there to read, or to hear from a screen reader. */
export const shows = (text) =>
  seenNodes().some(({ props }) =>
    [props.text, props.accessibilityLabel].some((each) => each?.includes(text)),
  );
export const seenTexts = () => seenNodes().flatMap(({ props }) => props.text || []);

function layersIn(list) {
  const layers = [];
  const firstTab = list.find(isTab);
  for (const node of list) {
    // Home lies below every other tab.
    if (isTab(node) && !isShown(node) && node !== firstTab) continue;
    const inside = layersIn(node.children);
    if (isScreen(node)) {
      const name = node.props.screenId?.replace(/-[\w-]{21}$/, '') ?? 'tab';
      const kind = isTab(node) ? 'tab' : 'screen';
      // The first screen of a stack leaves together with that.
      if (['screen', 'tab'].includes(inside[0]?.kind)) {
        const first = inside[0];
        inside[0] = {
          ...first,
          kind: first.kind === 'tab' ? 'tab' : kind,
          node: first.kind === 'tab' ? first.node : node,
        };
      } else inside.unshift({ kind, node, name });
    }
    if (isWindow(node)) inside.unshift({ kind: 'window', node, name: 'window' });
    if (isSheet(node)) inside.unshift({ kind: 'sheet', node, name: 'sheet' });
    layers.push(...inside.map((layer) => ({ ...layer, isInWindow: layer.isInWindow || isWindow(node) })));
  }
  return layers;
}
/** What the back key closes one by one, from home upwards. A clear screen is one with the sheet that it draws. */
export const layers = () =>
  layersIn(currentTree())
    .filter(({ node }, place, all) => !isClear(node) || all[place + 1]?.kind !== 'sheet')
    .sort((one, other) => one.isInWindow - other.isInWindow);
