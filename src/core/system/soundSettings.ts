import { AccountStorage } from '../../shell/accountStorage';

/** Kept on the device for all its accounts: the player who mutes a phone wants it mute. */
export interface SoundSettings {
  musicOpen: number;
  soundOpen: number;
  /** Volumes run from 0 to 100. */
  musicVal: number;
  soundVal: number;
}

export const defaultSoundSettings: Readonly<SoundSettings> = {
  musicOpen: 1,
  soundOpen: 1,
  musicVal: 100,
  soundVal: 100,
};

const storageKey = 'soundSet';

/** The stored settings; what is missing or damaged reads as the default. */
export function readSoundSettings(): SoundSettings {
  const settings = { ...defaultSoundSettings };
  for (const field of Object.keys(settings) as (keyof SoundSettings)[]) {
    const text = AccountStorage.getItem(storageKey, field);
    const value = Number(text);
    if (text !== '' && Number.isFinite(value)) settings[field] = value;
  }
  return settings;
}

export function writeSoundSetting(field: keyof SoundSettings, value: number): void {
  AccountStorage.setItem(storageKey, String(value), field);
}
