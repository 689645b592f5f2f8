import { Data, soundCommonKey } from '#data';
import { device } from '#engine';

/** Every sound file's name ends with it. */
export const SOUND_FILE_EXT = device.onNative ? '.ogg' : '.mp3';

/** Sound types have two digits, the first of which is the channel. */
export const channelOf = (soundType: number): number => Math.floor(soundType / 10);

export const soundChannel = { UI: 2, MUSIC: 3, BATTLE: 5 } as const;

export const soundTablesLoaded = (): boolean => Object.keys(soundCommonKey).length > 0;

export function typeRowOf(sound: Data.Sound | null): Data.SoundType | null {
  return sound && Data.getSoundType(sound.soundType);
}

export function soundPathOf(sound: Data.Sound | null, suffix = ''): string {
  if (!sound?.soundResource) return '';
  return `${typeRowOf(sound)?.path ?? ''}${sound.soundResource}${suffix}${SOUND_FILE_EXT}`;
}
