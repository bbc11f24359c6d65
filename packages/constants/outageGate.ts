/** How often the outage screen looks whether it is still needed. */
export const OUTAGE_GATE_CHECK_INTERVAL_MS = 30_000;

/** What the outage screen says where the flag's payload says nothing. */
export const OUTAGE_GATE_DEFAULTS = {
  title: "We'll Be Right Back",
  body: "We're currently experiencing issues and our team is working on a fix. Thanks for your patience!",
} as const;
