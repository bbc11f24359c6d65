import type { Session, User } from '@supabase/supabase-js';
import { createContext, useContext } from 'react';

export interface AuthContextValue {
  user: User | null;
  session: Session | null;
  /** True until it is known whether somebody is signed in; no screen is drawn before. */
  loading: boolean;
  /** Never fails. Leaves nobody signed in and nothing of the shopper on the phone, also without a connection. */
  signOut: () => Promise<void>;
}

/** Filled by the auth provider. */
export const AuthContext = createContext<AuthContextValue | null>(null);

/** Who is signed in. */
export function useAuth(): AuthContextValue {
  const auth = useContext(AuthContext);
  if (!auth) throw new Error('useAuth must be used within an AuthProvider');
  return auth;
}
