import { StyleSheet, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';

import { TICKET_HEIGHT } from './ticketOutline';

const INSET = 12;

/** A bracket in each corner. */
const brackets = (width: number) =>
  [1, -1]
    .flatMap((right) =>
      [1, -1].map((down) => {
        const x = right > 0 ? INSET : width - INSET;
        const y = down > 0 ? INSET : TICKET_HEIGHT - INSET;
        return `M${x},${y + 21 * down} v${-14 * down} q0,${-7 * down} ${7 * right},${-7 * down} h${14 * right}`;
      }),
    )
    .join(' ');

/** The embossed lines within the ticket's edge. */
export function TicketFrame({ width }: { width: number }) {
  const corners = brackets(width);
  return (
    <>
      <View style={styles.border} />
      <View style={styles.highlight} />
      <Svg width={width} height={TICKET_HEIGHT} fill="none" style={StyleSheet.absoluteFill}>
        <Path d={corners} stroke="rgba(78,54,16,0.45)" strokeWidth={2} transform="translate(1 1)" />
        <Path d={corners} stroke="#B8860B" strokeWidth={2} />
        <Path d={corners} stroke="rgba(255,255,255,0.35)" strokeWidth={1.25} transform="translate(-1 -1)" />
      </Svg>
    </>
  );
}

const styles = StyleSheet.create({
  border: {
    position: 'absolute',
    inset: 8,
    borderWidth: 2,
    borderRadius: 12,
    borderColor: 'rgba(212,175,55,0.55)',
  },
  highlight: {
    position: 'absolute',
    inset: 9,
    borderWidth: 1,
    borderRadius: 11,
    borderColor: 'rgba(255,255,255,0.25)',
  },
});
