import { createStore } from 'zustand/vanilla';

import type { WindowGeometry } from './windowContentLayout';

/** The last snapshot of the window's geometry. Android publishes none. */
export const windowGeometryStore = createStore<WindowGeometry | null>(() => null);
