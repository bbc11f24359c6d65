export { renewRefusedSession, supabase } from './client';
export { getCurrentUserId, getVerifiedUserId } from './currentUser';
