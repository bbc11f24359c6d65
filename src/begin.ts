// A phone also runs the script for a widget, without a screen: nothing of a start is decided before `App` is drawn.
export {};
