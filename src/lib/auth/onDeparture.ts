import { supabase } from '@/lib/supabase';

/** Calls back whenever a signed-in shopper has left, whoever comes next. */
export function onDeparture(forget: () => void): void {
  let presentId: string | undefined;
  supabase.auth.onAuthStateChange((_event, session) => {
    const nextId = session?.user.id;
    if (presentId && presentId !== nextId) forget();
    presentId = nextId;
  });
}
