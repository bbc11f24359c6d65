/**
 * For Babel: patches to the recycling list, which draws more often than it has to while it scrolls, and can lose count
 * of its rows.
 */

/** With another version, read these files again, and see whether the list has learned this by itself. */
const PATCHED_VERSION = '2.3.3';

/** By file: a piece of its text, and what takes its place. */
const REPLACEMENTS = {
  // The library stores the position minus the offset, but compares it with the position itself, so it drew a pinned row
  // at every frame.
  'components/StickyHeaders.js': [
    'newPushStartsAt !== pushStartsAt',
    'newPushStartsAt - stickyHeaderOffset !== pushStartsAt',
  ],
  // A pinned row follows the scrolling only to be pushed away by the next.
  'RecyclerView.js': ['if (stickyHeaders) {', 'if (stickyHeaders && stickyHeaderIndices.length > 1) {'],
  // Its own scroller is an animated one already.
  'hooks/useSecondaryProps.js': [
    'return Animated.createAnimatedComponent(scrollComponent);',
    'return renderScrollComponent ? Animated.createAnimatedComponent(scrollComponent) : scrollComponent;',
  ],
  // The library starts a timer at every frame, though one for the same rows is running or has fired already.
  'viewability/ViewabilityHelper.js': [
    'this.viewableIndices = newViewableIndices;',
    `const isSameAs = (indices) => indices.join() === newViewableIndices.join();
    if (isSameAs(this.viewableIndices) && (this.timers.size > 0 || isSameAs(this.lastReportedViewableIndices))) return;
    this.viewableIndices = newViewableIndices;`,
  ],
  // Each drawing has its fixed cost. In motion, the rows ahead may run a little low, and are then drawn together.
  'helpers/EngagedIndicesTracker.js': [
    'const oldEngagedIndices = this.engagedIndices;',
    `const oldEngagedIndices = this.engagedIndices;
    if (velocity && velocity.y) {
      const leastOf = (buffer) => Math.max(buffer / 2, buffer - 400);
      const { startIndex, endIndex } = layoutManager.getVisibleLayouts(
        Math.max(0, Math.min(offset, viewportStart) - leastOf(bufferBefore)),
        Math.min(maxPosition, Math.max(offset, viewportStart) + viewportSize + leastOf(bufferAfter)),
      );
      if (oldEngagedIndices.includes(startIndex) && oldEngagedIndices.includes(endIndex)) return undefined;
    }`,
  ],
  // A cell whose row is gone takes over another row, unless that one already has a cell. It then stayed without a row,
  // often beyond the end of a list that had become shorter, and drawing it failed.
  'RenderStackManager.js': [
    'shouldDeleteKey = false;',
    'shouldDeleteKey = keyInfo.stableId !== nextStableId;',
  ],
};

module.exports = () => ({
  parserOverride(code, options, parse) {
    const [, file] = (options.sourceFileName ?? '')
      .replaceAll('\\', '/')
      .split('/flash-list/dist/recyclerview/');
    if (!REPLACEMENTS[file]) return undefined;
    const [piece, replacement] = REPLACEMENTS[file];
    const { version } = require('@shopify/flash-list/package.json');
    if (version !== PATCHED_VERSION || code.split(piece).length !== 2)
      throw new Error(
        `scripts/web-build/list-patch.js belongs to @shopify/flash-list ${PATCHED_VERSION}: see ${file}.`,
      );
    return parse(code.replace(piece, replacement), options);
  },
});
