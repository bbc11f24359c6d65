export function middleOf(element: Element) {
  const { left, top, width, height } = element.getBoundingClientRect();
  return { x: left + width / 2, y: top + height / 2 };
}

/** Whether its middle is in the window, has not faded away, and nothing lies over it. */
export function isSeen(element: Element): boolean {
  if (element.checkVisibility?.({ opacityProperty: true }) === false) return false;
  const { x, y } = middleOf(element);
  const foremost = document.elementFromPoint(x, y);
  return !!foremost && (element.contains(foremost) || foremost.contains(element));
}
