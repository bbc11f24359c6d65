import { create } from 'zustand';

export type AuthSheetMode = 'register' | 'login';

interface AuthSheetState {
  mode: AuthSheetMode;
  requestId: number;
  handledRequestId: number;
  dismissRequestId: number;
  presentAuthSheet(mode?: AuthSheetMode): void;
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

  presentAuthSheet: (mode = 'register') => set({ mode, requestId: get().requestId + 1 }),

  consumePresentRequest() {
    const { requestId, handledRequestId } = get();
    if (requestId <= handledRequestId) return false;
    set({ handledRequestId: requestId });
    return true;
  },

  dismissAuthSheet: () => set({ dismissRequestId: get().dismissRequestId + 1 }),
}));
