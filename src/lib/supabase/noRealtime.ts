/**
 * Takes the place of the Supabase library's client for live channels, which the app has no use for and which
 * would otherwise load at every start.
 */
export class RealtimeClient {
  setAuth(): void {}

  channel(): never {
    throw new Error('Live channels are left out of this app: see metro.config.js');
  }
}
