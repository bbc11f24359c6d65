// Windows as the systems show them. An iPhone refuses one that opens beside another, or while another or a modal page
// still leaves, and never tries again.
import { report, sinceStart, timer } from './clock.mjs';
import { IOS } from './engine.mjs';

const isHost = ({ name }) => name.endsWith('ModalHostView');
export const isWindow = (node) => isHost(node) && node.props.visible !== false;
const isPage = ({ props }) => IOS && props.stackPresentation === 'modal';
export const textOf = (node) => [node.props.text, ...node.children.map(textOf)].filter(Boolean).join(' ');
const nameOf = (window) => `"${textOf(window).slice(0, 60)}"`;

/** Nodes without a window's host in them, which stay so: what changes comes as a new node. */
const plain = new WeakSet();
/** The hosts of all windows, and the modal pages, each with those that it stands in. */
function findHosts(nodes, below = [], found = new Map()) {
  for (const node of nodes) {
    if (plain.has(node)) continue;
    const before = found.size;
    const isOne = isHost(node) || isPage(node);
    if (isOne) found.set(node.handle, { window: node, below });
    findHosts(node.children, isOne ? [...below, node.handle] : below, found);
    if (found.size === before) plain.add(node);
  }
  return found;
}
const SLIDING_MS = 500;
/** How long a window takes to leave. */
const leavingTime = ({ animationType = 'none' }) => (animationType === 'none' ? 50 : SLIDING_MS);

let hosts = new Map();
let leaving = [];
const openWindows = () => [...hosts.values()].filter(({ window }) => isWindow(window));

/** Compares the tree with the one before, and tells the windows in it what has become of them. */
export function followWindows(tree, tell) {
  const before = openWindows();
  const pages = [...hosts.values()].filter(({ window }) => isPage(window));
  hosts = findHosts(tree);
  const open = openWindows();
  const isAmong = (windows, { window }) => windows.some((other) => other.window.handle === window.handle);

  leaving = leaving.filter(({ until }) => until > sinceStart());
  for (const { window } of pages) {
    if (!hosts.has(window.handle)) leaving.push({ window, until: sinceStart() + SLIDING_MS });
  }
  for (const { window } of before.filter((each) => !isAmong(open, each))) {
    const time = leavingTime(window.props);
    leaving.push({ window, until: sinceStart() + time });
    // One whose screen has gone with it never hears that it has left.
    if (IOS) timer(() => hosts.has(window.handle) && tell(window, 'topDismiss'), time);
  }
  for (const { window, below } of open.filter((each) => !isAmong(before, each))) {
    timer(() => tell(window, 'topShow'), 0);
    if (!IOS) continue;
    const beside = open.find(
      (other) =>
        other.window !== window &&
        !below.includes(other.window.handle) &&
        !other.below.includes(window.handle),
    );
    if (beside) report(`The window ${nameOf(window)} opens beside ${nameOf(beside.window)}.`);
    const page = [...hosts.values()].findLast((other) => isPage(other.window))?.window;
    if (page && !below.includes(page.handle))
      report(`The window ${nameOf(window)} opens behind the page ${nameOf(page)}.`);
    const last = leaving.find((other) => !below.includes(other.window.handle));
    if (last) report(`The window ${nameOf(window)} opens while ${nameOf(last.window)} leaves.`);
  }
}
