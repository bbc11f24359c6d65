/** The few styles that a home screen can draw. It draws no borders, and knows no margins. */
export interface WidgetStyle {
  width?: number | '100%';
  height?: number | '100%';
  flex?: number;
  padding?: number;
  paddingLeft?: number;
  paddingHorizontal?: number;
  paddingVertical?: number;
  borderRadius?: number;
  backgroundColor?: string;
}

export interface WidgetTextStyle {
  fontSize: number;
  color: string;
  fontWeight?: '600' | 'bold';
  textDecorationLine?: 'line-through';
}

export interface WidgetContainer {
  /** A box lays its children over each other. */
  kind: 'column' | 'row' | 'box';
  style?: WidgetStyle;
  /** Else the children stand at the top, and at the start. */
  centersHorizontally?: boolean;
  centersVertically?: boolean;
  /** Of a box: its children stand in the top corner at the end. */
  alignsToEnd?: boolean;
  /** What a tap opens, unless a child has a link of its own. */
  link?: string;
  children: WidgetElement[];
}

/** What a widget is made of: plain data, which the widget library draws on a phone and plain views draw anywhere. */
export type WidgetElement =
  | WidgetContainer
  | { kind: 'text'; text: string; style: WidgetTextStyle; maxLines?: number }
  | { kind: 'picture'; base64: string; style: WidgetStyle }
  | { kind: 'spacer'; style: WidgetStyle };

export interface WidgetSize {
  width: number;
  height: number;
}

/** What a widget shows at a size. */
export interface WidgetForm {
  size: WidgetSize;
  view: WidgetElement;
}

/** A system whose widgets have fixed sizes tells none. */
export interface PlacedWidget extends WidgetSize {
  name: string;
}
