import type { ReactNode } from 'react';

import { useSheetCode } from '@/hooks/useSheetCode';

import type { ChoiceSheetProps } from './ChoiceSheetFrame';

const loadParts = () => import('./choiceSheetParts');

type Parts = Awaited<ReturnType<typeof loadParts>>;
type Props = Omit<ChoiceSheetProps, 'children'> & { children: (parts: Parts) => ReactNode };

/** A sheet of choices, loaded at its first opening. */
export function ChoiceSheet({ children, ...props }: Props) {
  const parts = useSheetCode(loadParts, props.sheet);
  return parts ? <parts.ChoiceSheetFrame {...props}>{children(parts)}</parts.ChoiceSheetFrame> : null;
}
