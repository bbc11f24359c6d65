/** The backends of open pull requests. The healthy ones answer as the REST API does. */
export const previewBackends = [
  { pr_number: 412, sha: '9f3c2ab71d04e5c6', owner: 'ada-minsworth', healthy: true },
  { pr_number: 398, sha: '41be07d9a2c35f18', owner: 'theo-lindqvist', healthy: false },
  { pr_number: 377, sha: 'c07a51e3b96d2f40', owner: null, healthy: true },
];

export const previewPath = ({ pr_number }: { pr_number: number }) => `/rest-pr-${pr_number}`;
