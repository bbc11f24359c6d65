// The renderer: keeps the tree, tells views how large they became, and the app what a finger does.
import { guarded, timer } from './clock.mjs';
import { here, IOS, value } from './engine.mjs';
import { followWindows } from './windows.mjs';

let tree = [];
let tell = () => {};
const told = new WeakSet();
/** What the app has not changed comes again as the same nodes, and needs no second look. */
const laidOut = new WeakSet();
/** The key marks it as an object of the native side for the animation library. */
const node = (name, props, handle, children = []) => ({
  REANIMATED_MAGIC_KEY: true,
  name,
  props,
  handle,
  children: [...children],
});
export const currentTree = () => tree;
/** Tells the app of an event at this place of the screen. */
export const tellNode = ({ handle }, event, payload = {}) => guarded(tell)(handle, event, value(payload));

const FRAME = IOS ? { x: 0, y: 0, width: 390, height: 844 } : { x: 0, y: 0, width: 411, height: 890 };
const INSETS = { top: IOS ? 47 : 24, bottom: IOS ? 34 : 24, left: 0, right: 0 };
function layOut(list = tree) {
  for (const node of list) {
    if (laidOut.has(node)) continue;
    laidOut.add(node);
    const { name, props, handle } = node;
    if (handle && !told.has(handle) && (props.onLayout || name === 'RNCSafeAreaProvider')) {
      told.add(handle);
      if (name === 'RNCSafeAreaProvider') tellNode(node, 'topInsetsChange', { insets: INSETS, frame: FRAME });
      else tellNode(node, 'topLayout', { layout: FRAME });
    }
    layOut(node.children);
  }
}
function complete(root, set) {
  tree = [...set];
  followWindows(tree, tellNode);
  timer(() => layOut(), 0);
}

here.nativeFabricUIManager = {
  createNode: (tag, name, root, props, handle) => node(name, { ...props }, handle),
  cloneNode: (old) => node(old.name, old.props, old.handle, old.children),
  cloneNodeWithNewChildren: (old, children = []) => node(old.name, old.props, old.handle, children),
  cloneNodeWithNewProps: (old, props) => node(old.name, { ...old.props, ...props }, old.handle, old.children),
  cloneNodeWithNewChildrenAndProps: (old, children, props) =>
    node(old.name, { ...old.props, ...(props ?? children) }, old.handle, props ? children : []),
  createChildSet: () => [],
  appendChild: (parent, child) => (parent.children.push(child), parent),
  appendChildToSet: (set, child) => set.push(child),
  completeRoot: complete,
  registerEventHandler: (handler) => (tell = handler),
  measure: (old, done) => done(0, 0, FRAME.width, FRAME.height, 0, 0),
  measureInWindow: (old, done) => done(0, 0, FRAME.width, FRAME.height),
  ...Object.fromEntries(
    [
      'dispatchCommand',
      'setNativeProps',
      'sendAccessibilityEvent',
      'configureNextLayoutAnimation',
      'setIsJSResponder',
      'findNodeAtPoint',
      'findShadowNodeByTag_DEPRECATED',
    ].map((name) => [name, () => {}]),
  ),
  unstable_DefaultEventPriority: 32,
  unstable_DiscreteEventPriority: 2,
  unstable_getCurrentEventPriority: () => 32,
};
here.__nativeComponentRegistry__hasComponent = () => true;
here.RN$LegacyInterop_UIManager_getConstants = () => value(IOS ? { RNCMaskedView: {} } : {});
here.RN$LegacyInterop_UIManager_getConstantsForViewManager = () =>
  value({ Commands: {}, bubblingEventTypes: {}, directEventTypes: {}, NativeProps: {} });
