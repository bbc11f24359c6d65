import { create } from 'zustand';

import { atNewStart } from '@/lib/newStart';

/** Whose question about mails waits for the next start, since it could not be answered or they went back. */
export const usePutOffEmailQuestion = create<{ userId: string | null }>(() => ({ userId: null }));

/** The routing guard then takes the shopper where they wanted to go. */
export const putOffEmailQuestion = (userId: string | null): void =>
  usePutOffEmailQuestion.setState({ userId });
atNewStart(() => putOffEmailQuestion(null));
