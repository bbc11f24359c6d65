import type { ComponentType } from 'react';

import { useSheetCode } from '@/hooks/useSheetCode';

/** A whole sheet whose code loads when it is first opened. */
export function lazySheet<Props extends { visible: boolean; onClose: () => void }>(
  load: () => Promise<{ Sheet: ComponentType<Props> }>,
): ComponentType<Props> {
  return function LazySheet(props) {
    const code = useSheetCode(load, props);
    return code ? <code.Sheet {...props} /> : null;
  };
}
