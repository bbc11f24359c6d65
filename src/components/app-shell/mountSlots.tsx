import type { ComponentType, PropsWithChildren, ReactNode } from 'react';

import { SectionErrorBoundary } from '@/components/design-system/SectionErrorBoundary';

/** Wraps `inside` in the providers, the first one outermost. */
export function nest(providers: readonly ComponentType<PropsWithChildren>[], inside: ReactNode): ReactNode {
  return providers.reduceRight<ReactNode>((children, Provider) => <Provider>{children}</Provider>, inside);
}

/** Mounts components that take no properties, in their order. One that throws fails alone. */
export const mountAll = (components: readonly ComponentType[]): ReactNode =>
  components.map((Component, place) => (
    <SectionErrorBoundary key={place} name={Component.name || `slot ${place}`}>
      <Component />
    </SectionErrorBoundary>
  ));
