import { create } from 'zustand';

/** Whether the shopper is one of the team; undefined until a profile, or that there is none, is known. */
export const useAdminStatusStore = create<{ isAdmin: boolean | undefined }>()(() => ({ isAdmin: undefined }));

/** Told by whoever loads the profile, each time a load has settled; undefined while another one runs. */
export const setAdminStatus = (isAdmin: boolean | undefined): void =>
  useAdminStatusStore.setState({ isAdmin });
