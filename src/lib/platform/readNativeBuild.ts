import * as Application from 'expo-application';

/** Names the installed app, whichever update runs in it. */
export const readNativeBuild = () => ({
  applicationId: Application.applicationId,
  nativeBuildVersion: Application.nativeBuildVersion,
});
