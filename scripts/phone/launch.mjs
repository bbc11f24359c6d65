/** What the system tells the app of its present start. */
export const launch = {
  origin: 'fresh',
  link: null,
  /** The last one that any start came by. */
  lastLink: null,
  /** The last tap on a notification. */
  tap: null,
  /** What was chosen at the app's icon. Only the process's first start hears of it. */
  action: null,
};
