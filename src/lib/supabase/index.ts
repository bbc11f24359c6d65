export { publicProject, renewRefusedSession, supabase } from './client';
export { askForAccount, getCurrentUserId, getVerifiedUserId, readAccount } from './currentUser';
