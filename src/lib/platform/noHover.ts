/**
 * In the place of the hook by which a pressable follows the mouse in browsers (see metro.config.js). Nothing in the app
 * answers to hovering, and the hook holds on to the last event, and with it to the whole screen that the mouse came from.
 */
export default function useHover(): void {}
