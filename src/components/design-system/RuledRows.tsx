import { Children, Fragment, type PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';

import { greys } from './greys';

/** Rows with a hairline between them, which keeps `inset` from the sides. */
export const RuledRows = ({ children, inset }: PropsWithChildren<{ inset?: number }>) =>
  Children.map(children, (row, index) => (
    <Fragment>
      {index > 0 && <View style={[styles.hairline, { marginHorizontal: inset }]} />}
      {row}
    </Fragment>
  ));

const styles = StyleSheet.create({
  hairline: { height: StyleSheet.hairlineWidth, backgroundColor: greys.line },
});
