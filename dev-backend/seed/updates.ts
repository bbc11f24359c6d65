/** The runtime of the app in a browser. */
const OWN_RUNTIME = '1.0';

/** The open pull requests that have an update. */
export const previewOtas = [
  {
    prNumber: 412,
    runtimeVersion: '0.9',
    title: 'Larger prices on deal cards',
    commitHash: '3f9c2ab71d04',
    hoursAgo: 30,
  },
  {
    prNumber: 412,
    runtimeVersion: OWN_RUNTIME,
    title: 'Larger prices on deal cards',
    commitHash: '8be41c07aa52',
    hoursAgo: 2,
  },
  {
    prNumber: 418,
    runtimeVersion: '2.0',
    message: 'Scan a barcode to search',
    commitHash: 'c71d5e9036fb',
    hoursAgo: 5,
  },
  { prNumber: 421, runtimeVersion: OWN_RUNTIME },
].map((preview) => ({ ...preview, channel: `preview-pr-${preview.prNumber}` }));

/** The id of each channel's newest update. */
export const channelUpdates = new Map(
  ['production', 'staging', 'beta', ...new Set(previewOtas.map(({ channel }) => channel))].map(
    (channel, place) => [channel, `c4a77e10-52b3-4d6f-9a08-00000000000${place + 1}`],
  ),
);
