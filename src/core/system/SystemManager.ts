import { EventDispatcher } from '#engine';
import { pb } from '#pb';
import { netService } from '../../net/netService';
import { AccountStorage } from '../../shell/accountStorage';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { DailyTimeEvent } from '../../shell/time/DailyTimeEvent';
import {
  defaultSoundSettings,
  readSoundSettings,
  type SoundSettings,
  writeSoundSetting,
} from './soundSettings';

/** A preference that the server keeps for the role. */
export interface PreferenceEntry {
  key: number;
  value: string;
}

const FORCE_OPENED = 30;

/** Preferences that stay on the device, and what they set. */
const soundFields: Record<number, keyof SoundSettings> = {
  1: 'musicVal',
  2: 'soundVal',
  14: 'musicOpen',
  15: 'soundOpen',
};

/** The player's settings and the two daily clocks by which features load again. */
export class SystemManager extends EventDispatcher implements SoundSettings {
  musicOpen = defaultSoundSettings.musicOpen;
  soundOpen = defaultSoundSettings.soundOpen;
  musicVal = defaultSoundSettings.musicVal;
  soundVal = defaultSoundSettings.soundVal;
  readonly reviveKey = 'AUTOREVIVE';
  /** How many equal models a scene shows at once. */
  readonly sameModelMax = 20;

  private readonly entries = new Map<number, PreferenceEntry>();
  /** The truth about force-opened modules: two unlocks in a row must not overwrite each other on the server. */
  private forceOpened: string[] = [];
  private savingForceOpened: Promise<void> | null = null;

  constructor() {
    super();
    eventBus.once(GameEvent.ENTER_GAME, this, this.startClocks);
  }

  get entryMaps(): ReadonlyMap<number, PreferenceEntry> {
    return this.entries;
  }

  async reqPreferenceLoad(noLoading = false): Promise<void> {
    const answer = await netService.sendAndWait(new pb.PreferenceLoadReq(), pb.PreferenceLoadAck, {
      noLoading,
    });
    for (const entry of answer.entries) this.updateEntry(entry);
    this.forceOpened = splitList(this.text(FORCE_OPENED));
    gameGlobal.manager.mOpen.initForceOpendData(this.text(FORCE_OPENED));
    eventBus.event(GameEvent.SYSTEM_SET_LOADED);
  }

  updateEntry(entry: PreferenceEntry): void {
    this.entries.set(entry.key, entry);
    this.refreshVolume(entry.key);
  }

  async reqPreferenceSet(
    key: number,
    value: string,
    callback?: (answer: pb.PreferenceSetAck | null) => void,
  ): Promise<void> {
    if (this.entries.get(key)?.value === value) {
      callback?.(null);
      return;
    }
    const answer = await netService.sendAndWait(new pb.PreferenceSetReq({ key, value }), pb.PreferenceSetAck);
    if (answer.entry) this.updateEntry(answer.entry);
    eventBus.event(GameEvent.SYSTEM_SET_CHANGE, key);
    callback?.(answer);
  }

  updateForceOpend(moduleId: number): void {
    if (this.forceOpened.includes(String(moduleId))) return;
    this.forceOpened.push(String(moduleId));
    this.savingForceOpened ??= this.saveForceOpened().finally(() => {
      this.savingForceOpened = null;
    });
  }

  getSettingData(): void {
    Object.assign(this, readSoundSettings());
    for (const key of Object.keys(soundFields)) this.refreshVolume(Number(key));
  }

  setSoundSettingData(key: number, value: number): void {
    const field = soundFields[key];
    if (!field) return;
    this[field] = Number(value);
    writeSoundSetting(field, this[field]);
    this.refreshVolume(key);
    eventBus.event(GameEvent.SYSTEM_SET_CHANGE, key);
  }

  get systemMusicOpen(): boolean {
    return !!Number(this.musicOpen);
  }

  get systemMusicBarValue(): number {
    return this.musicVal / 100;
  }

  get systemMusicValue(): number {
    return this.systemMusicOpen ? this.systemMusicBarValue : 0;
  }

  get systemSoundOpen(): boolean {
    return !!Number(this.soundOpen);
  }

  get systemSoundBarValue(): number {
    return this.soundVal / 100;
  }

  get systemSoundValue(): number {
    return this.systemSoundOpen ? this.systemSoundBarValue : 0;
  }

  /** Modules whose unlock the player has seen. */
  get moduleOpenRecord(): number[] {
    return splitList(this.text(16)).map(Number);
  }

  get autoRevive(): boolean {
    return AccountStorage.getItem(this.reviveKey) !== '0';
  }

  set autoRevive(on: boolean) {
    if (on !== this.autoRevive) AccountStorage.setItem(this.reviveKey, on ? '1' : '0');
  }

  private text(key: number): string {
    return this.entries.get(key)?.value ?? '';
  }

  /** One save at a time, until the server holds all that has been opened meanwhile. */
  private async saveForceOpened(): Promise<void> {
    let saved = '';
    while (saved !== (saved = this.forceOpened.map((id) => `,${id}`).join(''))) {
      await this.reqPreferenceSet(FORCE_OPENED, saved).catch(() => {}); // the next unlock sends the whole list again
    }
  }

  private refreshVolume(key: number): void {
    if (key === 1 || key === 14) gameGlobal.sound?.updateSystemMusicVolumeChange();
    if (key === 2 || key === 15) gameGlobal.sound?.updateSystemSoundVolumeChange();
  }

  private startClocks(): void {
    new DailyTimeEvent(GameEvent.ZERO_TIME_REFRESH).setTime('00:00:00');
    new DailyTimeEvent(GameEvent.FIVE_TIME_REFRESH).setTime('05:00:00');
  }
}

function splitList(text: string): string[] {
  return text.split(',').filter((item) => item !== '');
}
