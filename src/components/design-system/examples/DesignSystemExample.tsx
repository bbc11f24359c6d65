import { createElement, Suspense } from 'react';

import { getExample } from './registry';

/** A component in its main states, side by side; nothing while it loads or when there is none. */
export function DesignSystemExample({ slug }: { slug: string }) {
  const example = getExample(slug);
  return <Suspense fallback={null}>{example && createElement(example)}</Suspense>;
}
