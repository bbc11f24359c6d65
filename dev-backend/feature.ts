import type { Hono } from 'hono';

import type { Backend } from './backend';
import type { Row, Table } from './supabase/Database';

/** Who calls a procedure; null for a guest. Refuse with `procedureError`. */
export type Procedure = (args: Row, userId: string | null) => unknown;

/**
 * What one feature of the product needs of its services. A file in `features/` whose default export is made
 * with `defineFeature` is picked up by itself; its state starts anew with every reset.
 */
interface Feature {
  /** Routes of the REST API, below each of its addresses. */
  rest?: Hono;
  /** Routes of the product's web API, below `/web/api`. */
  web?: Hono;
  /** Routes at the root of the address. */
  root?: Hono;
  /** Its own controls, below `/control/api`. */
  control?: Hono;
  /** Tables of the backend project, with their rows and access rules. */
  tables?: Record<string, Table>;
  /** Remote procedures of the backend project. */
  procedures?: Record<string, Procedure>;
}

export type FeatureFactory = (backend: Backend) => Feature;

export const defineFeature = (factory: FeatureFactory): FeatureFactory => factory;
