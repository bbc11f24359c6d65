// The renderer: keeps the tree, and tells views how large they became.
import { here, timer, value } from './engine.mjs';

let tree = [];
let tell = () => {};
const told = new WeakSet();
/** The key marks it as an object of the native side for the animation library. */
const node = (name, props, handle, children = []) => ({
  REANIMATED_MAGIC_KEY: true,
  name,
  props,
  handle,
  children: [...children],
});
function* nodes(list = tree) {
  for (const each of list) {
    yield each;
    yield* nodes(each.children);
  }
}
function layOut() {
  for (const { name, props, handle } of [...nodes()]) {
    if (!handle || told.has(handle)) continue;
    if (name === 'RNCSafeAreaProvider')
      tell(
        handle,
        'topInsetsChange',
        value({
          insets: { top: 24, bottom: 24, left: 0, right: 0 },
          frame: { x: 0, y: 0, width: 411, height: 890 },
        }),
      );
    else if (props.onLayout)
      tell(handle, 'topLayout', value({ layout: { x: 0, y: 0, width: 411, height: 890 } }));
    else continue;
    told.add(handle);
  }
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
  completeRoot: (root, set) => ((tree = [...set]), timer(layOut, 0)),
  registerEventHandler: (handler) => (tell = handler),
  measure: (old, done) => done(0, 0, 411, 890, 0, 0),
  measureInWindow: (old, done) => done(0, 0, 411, 890),
  ...Object.fromEntries(
    [
      'dispatchCommand',
      'setNativeProps',
      'sendAccessibilityEvent',
      'configureNextLayoutAnimation',
      'setIsJSResponder',
      'findNodeAtPoint',
    ].map((name) => [name, () => {}]),
  ),
  unstable_DefaultEventPriority: 32,
  unstable_DiscreteEventPriority: 2,
  unstable_getCurrentEventPriority: () => 32,
};
here.__nativeComponentRegistry__hasComponent = () => true;
here.RN$LegacyInterop_UIManager_getConstants = () => value({});
here.RN$LegacyInterop_UIManager_getConstantsForViewManager = () =>
  value({ Commands: {}, bubblingEventTypes: {}, directEventTypes: {}, NativeProps: {} });

export const textsOnScreen = () => [...nodes()].map(({ props }) => props.text).filter(Boolean);
