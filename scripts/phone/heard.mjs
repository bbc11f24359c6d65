// What the phone's screen reader makes of the screen. Only the faults that leave somebody stuck are told.
import { IOS } from './engine.mjs';
import { currentTree } from './renderer.mjs';
import { isScreen, isSheet, isShown, layers, modalScreens } from './screen.mjs';

const READER = IOS ? 'VoiceOver' : 'TalkBack';

const isLeftOut = ({ props }) =>
  props.display === 'none' ||
  (IOS ? props.accessibilityElementsHidden : props.importantForAccessibility === 'no-hide-descendants');
const isText = ({ name }) => /Text$/.test(name);
const isPress = ({ handle }) => Boolean(handle?.memoizedProps?.onClick);
/** The reader halts at it as a whole, and says what is in it unless it has a name of its own. */
const isStop = ({ props }) => Boolean(props.accessible || (!IOS && props.focusable));

const nameOf = ({ props, children }) =>
  props.accessibilityLabel ||
  props.placeholder ||
  props.text ||
  // Android reads a control within another by itself.
  children
    .filter((child) => !isLeftOut(child) && (IOS || !isStop(child)))
    .map(nameOf)
    .filter(Boolean)
    .join(' ');

/** All that can be read, in order. Both systems leave out what lies below a clear screen as well. */
function* readIn(list) {
  const top = list.findLast((node) => isScreen(node) && isShown(node));
  for (const node of list) {
    if (isLeftOut(node) || (isScreen(node) && node !== top)) continue;
    yield node;
    // An iPhone's reader never enters what it halts at.
    if (!IOS || !isStop(node) || isText(node)) yield* readIn(node.children);
  }
}
function* pressesIn(list) {
  for (const node of list) {
    if (isLeftOut(node)) continue;
    if (isPress(node)) yield node;
    yield* pressesIn(node.children);
  }
}

/** Presses without a name, those that another one's name takes the place of, and a page that is read before its sheet. */
export function findUnheard() {
  const open = layers();
  const window = open.findLast(({ kind }) => kind === 'window')?.node;
  const read = [...readIn(window ? [window] : (IOS && modalScreens()?.slice(-1)) || currentTree())];
  const stops = read.filter((node) => isStop(node) || isText(node));
  const faults = [];
  const tell = (fault, node) => faults.push(`${READER} ${fault}: ${node.props.testID ?? nameOf(node)}`);

  for (const stop of stops) {
    if (isPress(stop) && !nameOf(stop)) tell('has no name for a press', stop);
    for (const press of IOS && !isText(stop) ? pressesIn(stop.children) : []) {
      const name = nameOf(stop);
      if (!name.includes(nameOf(press))) tell(`cannot reach a press within "${name}"`, press);
    }
  }
  if (open.at(-1).kind === 'sheet' && !isSheet(stops[0])) tell('reads the page behind a sheet', stops[0]);
  return faults;
}
