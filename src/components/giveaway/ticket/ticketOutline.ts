export const TICKET_HEIGHT = 128;

const CORNER = 12;
const SCALLOP = 16;

/** The ticket's edge as SVG path data: scalloped above and below, with a notch in each side. */
export function ticketOutline(width: number): string {
  const count = Math.max(0, Math.floor((width - 2 * CORNER) / SCALLOP));
  const scallops = (way: 1 | -1) =>
    `q${2 * way},0 ${8 * way},${6 * way} q${6 * way},${-6 * way} ${8 * way},${-6 * way} `.repeat(count);
  return [
    `M${CORNER},0 ${scallops(1)}H${width - CORNER} Q${width},0 ${width},${CORNER}`,
    `V52 A12,12 0 0 0 ${width},76 V116 Q${width},${TICKET_HEIGHT} ${width - CORNER},${TICKET_HEIGHT}`,
    `${scallops(-1)}H${CORNER} Q0,${TICKET_HEIGHT} 0,116`,
    `V76 A12,12 0 0 0 0,52 V${CORNER} Q0,0 ${CORNER},0 Z`,
  ].join(' ');
}
