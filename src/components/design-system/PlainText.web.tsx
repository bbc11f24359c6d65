import { type ComponentProps, type Context, useContext } from 'react';
import { StyleSheet, Text } from 'react-native';
// @ts-expect-error -- the library has no types
import TextAncestorContext from 'react-native-web/dist/exports/Text/TextAncestorContext';

import { domStyle, ELEMENT_RESET } from './domStyle';

type TextProps = ComponentProps<typeof Text>;

const PLAIN_PROPS = new Set([
  'children',
  'style',
  'numberOfLines',
  'testID',
  'accessibilityLabel',
  'allowFontScaling',
]);

/** Only texts with such letters need the browser to find out their direction. */
const RIGHT_TO_LEFT = /[\u0590-\u08ff\ufb1d-\ufdff\ufe70-\ufefc]/;

function isPlain(props: TextProps): boolean {
  for (const name in props) {
    if (!PLAIN_PROPS.has(name) && props[name as keyof TextProps] !== undefined) return false;
  }
  return typeof props.children !== 'object';
}

/** Words that are only read are one element, without the hooks and providers of the library's text. */
export function PlainText(props: TextProps) {
  'use no memo';
  const isNested = useContext(TextAncestorContext as Context<boolean>);
  if (isNested || !isPlain(props)) return <Text {...props} />;
  const [className, inline] = domStyle([styles.text$raw, cutAfter(props.numberOfLines), props.style]);
  return (
    <div
      dir={RIGHT_TO_LEFT.test(String(props.children)) ? 'auto' : undefined}
      className={className}
      style={inline}
      data-testid={props.testID}
      aria-label={props.accessibilityLabel}
    >
      {props.children}
    </div>
  );
}

const cuts: object[] = [];

function cutAfter(lines: number | undefined) {
  if (!lines) return undefined;
  const cut =
    lines === 1
      ? { overflow: 'hidden', whiteSpace: 'nowrap', wordWrap: 'normal' }
      : { overflow: 'clip', display: '-webkit-box', WebkitBoxOrient: 'vertical', WebkitLineClamp: lines };
  return (cuts[lines] ??= StyleSheet.create({
    cut: { maxWidth: '100%', textOverflow: 'ellipsis', ...cut } as object,
  }).cut);
}

const styles = StyleSheet.create({
  text$raw: {
    ...ELEMENT_RESET,
    color: 'black',
    display: 'inline',
    font: '14px System',
    textAlign: 'start',
    whiteSpace: 'pre-wrap',
    wordWrap: 'break-word',
  } as object,
});
