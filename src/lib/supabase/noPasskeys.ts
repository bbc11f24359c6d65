/** Takes the place of the Supabase library's sign-in by passkey, which it builds with every client (see metro.config.js). */
export class WebAuthnApi {}
