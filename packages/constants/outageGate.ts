/** How often the outage screen looks whether it is still needed. */
export const OUTAGE_GATE_CHECK_INTERVAL_MS = 30_000;
