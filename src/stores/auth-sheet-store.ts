import { create } from 'zustand';

export type AuthSheetMode = 'register' | 'login';

interface AuthSheetState {
  mode: AuthSheetMode;
  requestId: number;
  handledRequestId: number;
  dismissRequestId: number;
  /** What the shopper wanted when the sheet came up. */
  wish?: () => void;
  /** The wish is carried out once the shopper is signed in, and forgotten when they leave the sheet. */
  presentAuthSheet(mode?: AuthSheetMode, wish?: () => void): void;
  /** True once for all requests that have come since it was last asked. */
  consumePresentRequest(): boolean;
  dismissAuthSheet(): void;
}

/** Opens and closes the app's one sign-in sheet. Requests are counted, so that no redraw opens it again. */
export const useAuthSheetStore = create<AuthSheetState>()((set, get) => ({
  mode: 'register',
  requestId: 0,
  handledRequestId: 0,
  dismissRequestId: 0,

  presentAuthSheet: (mode = 'register', wish) => set({ mode, wish, requestId: get().requestId + 1 }),

  consumePresentRequest() {
    const { requestId, handledRequestId } = get();
    if (requestId <= handledRequestId) return false;
    set({ handledRequestId: requestId });
    return true;
  },

  dismissAuthSheet: () => set({ wish: undefined, dismissRequestId: get().dismissRequestId + 1 }),
}));
