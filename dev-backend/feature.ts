import type { Hono } from 'hono';

import type { Backend } from './backend';

/**
 * What one feature of the product needs of its services. A file in `features/` whose default export is made
 * with `defineFeature` is picked up by itself; its state starts anew with every reset.
 */
export interface Feature {
  /** Routes of the REST API, below both the primary and the fallback address. */
  rest?: Hono;
  /** Routes of the product's web API. */
  web?: Hono;
  /** Routes at the root of the address. */
  root?: Hono;
}

export type FeatureFactory = (backend: Backend) => Feature;

export const defineFeature = (factory: FeatureFactory): FeatureFactory => factory;
