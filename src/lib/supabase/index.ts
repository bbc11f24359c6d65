export { supabase } from './client';
export { getCurrentUserId, getVerifiedUserId } from './currentUser';
