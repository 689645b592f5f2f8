/** Ids of sounds whose file the host has loaded; it can play them at once. */
export const WxAudioLoadedSet = new Set<number>();
