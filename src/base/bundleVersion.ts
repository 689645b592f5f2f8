/** The client version. It names the manifest files and is sent at login. */
export const bundleVersion = 'v1.6.01.008';
