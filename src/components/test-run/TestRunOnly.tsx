import { Redirect } from 'expo-router';
import type { ReactNode } from 'react';

import { isRevylTestRuntime } from '@/lib/revyl/runtime';

/** For screens that only an automated test run may open; anybody else starts over. */
export function TestRunOnly({ children }: { children: ReactNode }) {
  return isRevylTestRuntime() ? children : <Redirect href="/" />;
}
