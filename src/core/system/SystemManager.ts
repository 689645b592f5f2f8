import { EventDispatcher } from '#engine';
import { pb } from '#pb';
import { battleClasses } from '../../net/handlers/battleClasses';
import { netService } from '../../net/netService';
import { AccountStorage } from '../../shell/accountStorage';
import { BattleEvent, battleEvents } from '../../shell/battleEvents';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { findView } from '../../shell/findView';
import { gameGlobal } from '../../shell/gameGlobal';
import { DailyTimeEvent } from '../../shell/time/DailyTimeEvent';
import { ui } from '../../shell/ui';
import { type PreferenceEntry, PreferenceKey, Preferences, splitList } from './Preferences';
import {
  defaultSoundSettings,
  readSoundSettings,
  type SoundSettings,
  writeSoundSetting,
} from './soundSettings';

/** Preferences that stay on the device, and what they set. */
const soundFields: Record<number, keyof SoundSettings> = {
  1: 'musicVal',
  2: 'soundVal',
  14: 'musicOpen',
  15: 'soundOpen',
};

const defaultShowMax = 20;
const defaultChannels = ['1', '3', '4', '5'];

/** The player's settings and the two daily clocks by which features load again. */
export class SystemManager extends EventDispatcher implements SoundSettings {
  musicOpen = defaultSoundSettings.musicOpen;
  soundOpen = defaultSoundSettings.soundOpen;
  musicVal = defaultSoundSettings.musicVal;
  soundVal = defaultSoundSettings.soundVal;
  readonly reviveKey = 'AUTOREVIVE';
  /** How many equal models a scene shows at once. */
  readonly sameModelMax = 20;

  private readonly preferences = new Preferences();
  /** The truth about force-opened modules: two unlocks in a row must not overwrite each other on the server. */
  private forceOpened: string[] = [];
  private savingForceOpened: Promise<void> | null = null;

  constructor() {
    super();
    eventBus.once(GameEvent.ENTER_GAME, this, this.startClocks);
    eventBus.once(GameEvent.FIGHT_INITED, this, () =>
      battleEvents.once(BattleEvent.BATTLE_READY, this, this.tellFirstStory),
    );
  }

  get entryMaps(): ReadonlyMap<number, PreferenceEntry> {
    return this.preferences.entries;
  }

  // ---------------------------------------------------------------- preferences

  async reqPreferenceLoad(): Promise<void> {
    const answer = await netService.sendAndWait(new pb.PreferenceLoadReq());
    for (const entry of answer.entries) this.updateEntry(entry);
    const forceOpened = this.preferences.text(PreferenceKey.FORCE_OPENED);
    this.forceOpened = splitList(forceOpened);
    gameGlobal.manager.mOpen.initForceOpendData(forceOpened);
    eventBus.event(GameEvent.SYSTEM_SET_LOADED);
  }

  updateEntry(entry: PreferenceEntry): void {
    this.preferences.entries.set(entry.key, entry);
    this.refreshVolume(entry.key);
  }

  async reqPreferenceSet(
    key: number,
    value: string,
    callback?: (answer: pb.PreferenceSetAck | null) => void,
  ): Promise<void> {
    if (this.entryMaps.get(key)?.value === value) {
      callback?.(null);
      return;
    }
    const answer = await netService.sendAndWait(new pb.PreferenceSetReq({ key, value }));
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

  // ---------------------------------------------------------------- what the preferences mean

  /** Most other actors that a scene shows. */
  get systemShowMax(): number {
    return this.preferences.number(PreferenceKey.SHOW_MAX, defaultShowMax);
  }
  /** Hides the player's own side, but for his role. */
  get systemIgnoreAlly(): boolean {
    return this.preferences.flag(PreferenceKey.IGNORE_ALLY, false);
  }
  get systemIgnoreOthers(): boolean {
    return this.preferences.flag(PreferenceKey.IGNORE_OTHERS, false);
  }
  /** Hides the bars and titles over heads. */
  get systemIgnoreHpBar(): boolean {
    return this.preferences.flag(PreferenceKey.IGNORE_HP_BAR, false);
  }
  get systemIgnoreMedal(): boolean {
    return this.preferences.flag(PreferenceKey.IGNORE_MEDAL, false);
  }
  get systemIgnoreOthersEffect(): boolean {
    return this.preferences.flag(PreferenceKey.IGNORE_OTHERS_EFFECT, false);
  }
  get systemIgnoreSceneEffect(): boolean {
    return this.preferences.flag(PreferenceKey.IGNORE_SCENE_EFFECT, false);
  }
  get systemAutoFinishTask(): boolean {
    return this.preferences.flag(PreferenceKey.AUTO_FINISH_TASK, true);
  }
  /** How the role deals with boss tasks by itself. */
  get systemAutoBossTask(): number {
    return this.preferences.number(PreferenceKey.AUTO_BOSS_TASK, 0);
  }
  get copyProgress(): string[] {
    return this.preferences.list(PreferenceKey.COPY_PROGRESS);
  }
  get chatChannelSet(): string[] {
    return this.preferences.list(PreferenceKey.CHAT_CHANNELS, defaultChannels);
  }
  /** Modules whose unlock the player has seen. */
  get moduleOpenRecord(): number[] {
    return this.preferences.list(PreferenceKey.SEEN_MODULES).map(Number);
  }
  get kingdomNoticeTime(): number {
    return this.preferences.number(PreferenceKey.KINGDOM_NOTICE_TIME, 0);
  }
  get beautyGradeSoundPlayedLevels(): string[] {
    return this.preferences.list(PreferenceKey.BEAUTY_SOUNDS);
  }
  get copySoundPlayedTypes(): string[] {
    return this.preferences.list(PreferenceKey.COPY_SOUNDS);
  }
  get belleChoice(): number {
    return this.preferences.number(PreferenceKey.BELLE_CHOICE, 0);
  }
  get medalAutoWear(): boolean {
    return this.preferences.flag(PreferenceKey.MEDAL_AUTO_WEAR, true);
  }
  get petConfig(): Record<string, unknown> {
    return this.preferences.record(PreferenceKey.PET_CONFIG);
  }
  get partnerRoadOpen(): boolean {
    return this.preferences.flag(PreferenceKey.PARTNER_ROAD_OPEN, false);
  }
  /** Boxes to tick on the screen of precious bosses, each with a key of its own. */
  getPreciousBossCheck(key: number): boolean {
    return this.preferences.flag(key, false);
  }

  /** Whether the player has been in the battle before. */
  getEnterBattleState(name: string): boolean {
    return this.preferences.record(PreferenceKey.ENTERED_BATTLES)[name] === 1;
  }
  async updateEnterBattleState(name: string): Promise<void> {
    const entered = { ...this.preferences.record(PreferenceKey.ENTERED_BATTLES), [name]: 1 };
    await this.reqPreferenceSet(PreferenceKey.ENTERED_BATTLES, JSON.stringify(entered));
  }

  // ---------------------------------------------------------------- on this device

  get autoRevive(): boolean {
    return AccountStorage.getItem(this.reviveKey) !== '0';
  }

  set autoRevive(on: boolean) {
    if (on !== this.autoRevive) AccountStorage.setItem(this.reviveKey, on ? '1' : '0');
  }

  /** Skills are heard while the player looks at the battle, and at home all the same when it is no open field. */
  canPlayThese(): boolean {
    const { homeInstance, curBattle } = gameGlobal;
    const { WildCrowdsBattle } = battleClasses;
    return homeInstance?.visible === true || !WildCrowdsBattle || !(curBattle instanceof WildCrowdsBattle);
  }

  // ---------------------------------------------------------------- logs

  sendOpenUiLogRpt(id: number): void {
    netService.send(new pb.OpenUiLogRpt({ id }));
  }
  sendGuideLogRpt(id: number, step: number): void {
    netService.send(new pb.GuideLogRpt({ id, step }));
  }

  /** One save at a time, until the server holds all that has been opened meanwhile. */
  private async saveForceOpened(): Promise<void> {
    let saved = '';
    while (saved !== (saved = this.forceOpened.map((id) => `,${id}`).join(''))) {
      await this.reqPreferenceSet(PreferenceKey.FORCE_OPENED, saved).catch(() => {}); // the next unlock sends the whole list again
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

  /** A new player's first battle begins with a story. */
  private tellFirstStory(): void {
    const story = findView('PlotBelleGoDlg');
    if (!story || !gameGlobal.manager.player.first || gameGlobal.isSubmitVersion) return;
    if (gameGlobal.debug?.guide === false) return;
    ui.popup(story, { popupBgAlpha: 0.6, showLoad: false, closeOnClick: false });
  }
}
