/** A browser installs nothing; the site stands for the build that updates run in. */
export const readNativeBuild = () => ({ applicationId: window.location.host, nativeBuildVersion: '1' });
