import type { ReactNode } from 'react';

import type { ChoiceSheetProps } from './ChoiceSheetFrame';
import { useSheetCode } from './useSheetCode';

const loadParts = () => import('./choiceSheetParts');

type Parts = Awaited<ReturnType<typeof loadParts>>;
type Props = Omit<ChoiceSheetProps, 'children'> & { children: (parts: Parts) => ReactNode };

/** A sheet of choices, loaded at its first opening. */
export function ChoiceSheet({ children, ...props }: Props) {
  const parts = useSheetCode(loadParts, props.sheet);
  return parts ? <parts.ChoiceSheetFrame {...props}>{children(parts)}</parts.ChoiceSheetFrame> : null;
}
