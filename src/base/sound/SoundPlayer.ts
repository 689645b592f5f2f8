/*
 * Starts, limits, fades and stops the game's sounds, and keeps a register of running playbacks by
 * channel type. A request has to pass the table row, the volume setting and the rules handed to
 * init; it may push out a less important sound, and then stays registered until its promise
 * settles. Its start and end turn other channels down and up through the same rules. Game music is
 * handed to MusicPlayer, while login music has a field of its own. Losing focus stops sounds and
 * music, and the first sign of return starts the music again.
 */
import { Data } from '#data';
import { device, NodeEvent, soundManager, stage } from '#engine';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { SkinPath } from '../SkinPath';
import { DEFAULT_SUPPRESS_ENVELOPE, type Envelope } from './Envelope';
import { MusicPlayback } from './MusicPlayback';
import { MusicPlayer } from './MusicPlayer';
import { SoundPlayback } from './SoundPlayback';
import { channelOf, SOUND_FILE_EXT, soundChannel, soundTablesLoaded } from './soundTables';
import { hostPlaysSounds, WxAudioPool } from './WxAudioPool';

export type ChannelMap = ReadonlyMap<number, readonly SoundPlayback[]>;
/** How the channels step back for a sound, by channel type. */
export type SuppressMap = ReadonlyMap<number, Envelope>;

/** Decides what may play; the sound shield has the rules. */
interface SoundRules {
  /**
   * True refuses the sound.
   */
  checkTypeMaxSound(soundId: number): boolean;
  /**
   * Answers 0 when there is nothing to push out.
   */
  getLowPrioritySoundId(channels: ChannelMap): number;
  getSuppressData(channelType: number, soundType?: number): SuppressMap | undefined;
}

/**
 * Compared with soundCount, which takes in registered music and sounds that are still fading out.
 * Button sounds are not registered and so take no place.
 */
const maxSounds = 10;
const uiMusicType = 32;
const MusicStatus = { NORMAL: 0, LOGIN: 1 } as const;
/** Channels that start quietly: behind full-screen dialogs, and while a story is told. */
const quietBehindDialogs: readonly number[] = [5, 9];
const quietDuringStories: readonly number[] = [2, 5];

/**
 * In force until init: no kind is limited, no channel steps back, and id 0 matches no sound that
 * playSound has started, so a full register is not thinned.
 */
const withoutRules: SoundRules = {
  checkTypeMaxSound: () => false,
  getLowPrioritySoundId: () => 0,
  getSuppressData: () => undefined,
};

/** All sounds of the game: a few at a time, the least important make room. */
export class SoundPlayer {
  plotSupress = false;
  isActive = true;
  soundMusicData: MusicPlayback | null = null;

  private rules = withoutRules;
  /** By channel type, oldest first. */
  private readonly channels = new Map<number, SoundPlayback[]>();
  private _tweenSilent = false;
  private _uiShield = false;
  private enabled = true;

  private pausedByBlur = false;
  /**
   * NaN differs from any number, so the first update counts as a change; and since a comparison
   * with NaN is false, that first fade goes up, not down.
   */
  private lastMusicVolume = Number.NaN;
  /** Newest first. */
  private readonly uiMusic: number[] = [];
  private loginMusic: MusicPlayback | null = null;
  private recordLoginMusicRes = '';
  private musicStatus: number = MusicStatus.NORMAL;

  constructor() {
    gameGlobal.sound = this;
  }

  init(
    checkTypeMaxSound: SoundRules['checkTypeMaxSound'],
    getLowPrioritySoundId: SoundRules['getLowPrioritySoundId'],
    getSuppressData: SoundRules['getSuppressData'],
  ): void {
    // The functions are called as members of this new object, so they must not rely on a `this` of
    // their own. SoundShield's are arrow functions for that reason.
    this.rules = { checkTypeMaxSound, getLowPrioritySoundId, getSuppressData };
    this.enabled = !device.onIOS;
    stage.on(NodeEvent.BLUR, this, this.onBlur);
    stage.on(NodeEvent.FOCUS, this, this.onFocus);
    // Hiding a page can bring both this event and BLUR; the isActive check in onBlur lets only the
    // first of them act.
    stage.on(NodeEvent.VISIBILITY_CHANGE, this, () => (document.hidden ? this.onBlur() : this.onFocus()));
  }

  // ---------------------------------------------------------------- sounds

  /** Settles with true when the sound has ended, with false when it cannot play. */
  async playSound(
    soundId: number,
    addPath = '',
    slowIn = false,
    _ignored?: unknown,
    envelope?: Envelope,
  ): Promise<boolean> {
    const row = soundId ? Data.getSound(soundId) : null;
    if (!row || !this.isActive) return false;
    const volume = soundSetting();
    // A setting of 0 refuses the sound outright, so turning the volume up later does not bring it
    // in halfway.
    if (!volume || this.rules.checkTypeMaxSound(soundId)) return false;
    // Stopping goes by id, so each playback of the chosen sound ends, not just one. With ten
    // registered, two of them copies of the victim, the new sound makes nine.
    if (this.soundCount >= maxSounds) this.stopSound(this.rules.getLowPrioritySoundId(this.channels));
    const playback = new SoundPlayback(addPath);
    const isQuiet = this.checkNeedShield(channelOf(row.soundType));
    // A sound that starts behind the shield missed the fade that turned its channel down, so it
    // has to begin at the lowered volume itself.
    playback.soundSetVolume = isQuiet ? volume * DEFAULT_SUPPRESS_ENVELOPE.ratio : volume;
    const end = playback.playSound(soundId);
    // Read right after the start, without waiting: a playback that did not get going is neither
    // registered nor allowed to turn others down.
    if (playback.active) {
      this.addSoundData(playback);
      if (slowIn) void playback.setVolumeSlow(false, envelope);
      this.setTypeChannelVolumeSlow(playback, true);
    }
    await end;
    this.setTypeChannelVolumeSlow(playback, false);
    // Does nothing when stopSound or clearSoundData has already taken the playback out.
    this.delSoundData(playback);
    return true;
  }

  playSlowSound(soundId: number, addPath = '', ignored?: unknown, envelope?: Envelope): Promise<boolean> {
    return this.playSound(soundId, addPath, true, ignored, envelope);
  }

  /** Plays one of the sounds that belong together and answers which. */
  playCommonSound(commonId: number, addPath = '', done?: () => void): number {
    const soundId = this.getSoundId(commonId);
    // The callback also runs when the sound was refused, and the id is returned in that case too.
    void this.playSound(soundId, addPath).finally(done);
    return soundId;
  }

  stopCommondSound(commonId: number): void {
    this.stopSound(this.getSoundId(commonId));
  }

  stopSound(soundId: number, slow = false, envelope?: Envelope): void {
    // getSoundDatas filters into a new array, so neither reversing it nor removing entries on the
    // way disturbs the register. The newest playback goes first.
    for (const playback of this.getSoundDatas(soundId).reverse()) {
      if (slow) void this.fadeAway(playback, envelope);
      else this.delSoundData(playback);
    }
  }

  /** Ends everything but music. */
  clearSoundData(): void {
    for (const [type, playbacks] of this.channels) {
      if (type === soundChannel.MUSIC) continue;
      // splice(0) empties the channel before the first stop, so the count is already right and a
      // later delSoundData for one of these finds nothing to do.
      for (const playback of playbacks.splice(0)) playback.stopSound();
    }
  }

  /** At full volume, beyond all limits. */
  playButtonSound(soundId: number): void {
    // The setting is only a switch here: at 0.3 a row of volume 50 still plays at 0.5, at 0 it
    // stays mute. Being unregistered, the sound is out of reach of stopSound and clearSoundData.
    if (this.isActive && Data.getSound(soundId) && soundSetting())
      void new SoundPlayback().playSound(soundId);
  }

  /** At full volume whatever else plays. */
  async playDirectSound(soundId: number): Promise<boolean> {
    if (!soundId || !Data.getSound(soundId)) return true;
    const playback = new SoundPlayback();
    const end = playback.playSound(soundId);
    // Unlike a button sound it is registered, so it counts towards the limits of others and can be
    // stopped by id, though its own start asks no rule.
    if (playback.active) this.addSoundData(playback);
    await end;
    this.delSoundData(playback);
    return true;
  }

  // ---------------------------------------------------------------- music

  get musicId(): number {
    return this.soundMusicData?.id ?? 0;
  }
  get loginMusicRes(): string {
    return this.recordLoginMusicRes;
  }

  playMusic(soundId: number): void {
    if (soundTablesLoaded()) MusicPlayer.play(soundId);
  }

  stopMusic(): void {
    MusicPlayer.stop();
  }

  changeMusic(soundId: number, playback: MusicPlayback, slow = false, envelope?: Envelope): void {
    playback.soundSetVolume = musicSetting();
    void playback.playMusic(this.getSoundRes(soundId));
    if (slow) void this.soundMusicData?.setVolumeSlow(false, envelope);
  }

  playLoginMusic(): void {
    this.musicStatus = MusicStatus.LOGIN;
    // Kept after the music has stopped; tweenSilent takes a filled value as the sign that there is
    // login music to bring back.
    this.recordLoginMusicRes = SkinPath.LOGIN_MUSUIC_PATH + SOUND_FILE_EXT;
    this.loginMusic = new MusicPlayback();
    void this.loginMusic.playMusic(this.recordLoginMusicRes);
    void this.loginMusic.setVolumeSlow(false);
  }

  async stopLoginMusic(slow = false, envelope?: Envelope): Promise<void> {
    // The local copy matters because of the wait below: playLoginMusic may put a new playback in
    // the field during the fade, and that one must be neither stopped nor forgotten.
    const { loginMusic } = this;
    if (!loginMusic) return;
    if (slow) await loginMusic.setVolumeSlow(true, envelope);
    loginMusic.stopMusic();
    if (this.loginMusic === loginMusic) this.loginMusic = null;
  }

  appendUIMusic(soundId: number): void {
    // Other sound types are ignored. The same id may be in the list twice, once for each dialog
    // that uses it.
    if (this.isUIMusic(Data.getSound(soundId)?.soundType ?? 0)) this.uiMusic.unshift(soundId);
  }

  removeUIMusic(): void {
    // Goes by the track MusicPlayer has as current, so it has to be called before the next track
    // is asked for. Only one entry leaves; with 7, 7, 3 the list becomes 7, 3.
    const index = this.uiMusic.indexOf(MusicPlayer.getCurrentMusicId());
    if (index >= 0) this.uiMusic.splice(index, 1);
  }

  getUIMusic(): number {
    return this.uiMusic[0] ?? 0;
  }

  isUIMusic(soundType: number): boolean {
    return soundType === uiMusicType;
  }

  // ---------------------------------------------------------------- silence

  get tweenSilent(): boolean {
    return this._tweenSilent;
  }
  /** Everything is silent while players talk. */
  set tweenSilent(silent: boolean) {
    if (this._tweenSilent === silent) return;
    this._tweenSilent = silent;
    if (this.recordLoginMusicRes) {
      if (silent) void this.stopLoginMusic();
      else if (!this.musicId) this.playLoginMusic();
    }
    for (const playbacks of this.channels.values()) for (const playback of playbacks) playback.updateSilent();
  }

  set silent(silent: boolean) {
    // Has to come first: the channels of the pool read this flag when they set their volume anew.
    soundManager.muted = silent;
    if (hostPlaysSounds()) WxAudioPool.instance.silent = silent;
    MusicPlayer.silent = silent;
  }

  get uiShield(): boolean {
    return this._uiShield;
  }
  /** Turns down what dialogs that fill the screen hide. */
  set uiShield(on: boolean) {
    if (this._uiShield === on) return;
    this._uiShield = on;
    // The fade reaches sounds that are playing now; later ones ask checkNeedShield when they
    // start.
    this.setChannelVolumeSlowByType(soundChannel.UI, on);
  }

  /** Wakes the sound of old phones, which have to be asked by a press. */
  activate(): void {
    // Only init on iOS clears the flag, so elsewhere this returns at once, as it does after the
    // first successful call.
    if (this.enabled || 'AudioContext' in window) return;
    soundManager.playSound(SkinPath.ACTIVE_SOUND, { volume: 0 });
    this.enabled = true;
    this.playMusic(this.musicId);
  }

  // ---------------------------------------------------------------- volumes

  updateSystemMusicVolumeChange(): void {
    const music = musicSetting();
    if (music !== this.lastMusicVolume && this.soundMusicData) {
      this.soundMusicData.soundSetVolume = music;
      // Going from 0.8 to 0.5 fades down, from 0.5 to 0.8 up.
      void this.soundMusicData.setVolumeSlow(music < this.lastMusicVolume);
    }
    this.lastMusicVolume = music;
    // The pool's updateVolume reads this value, so it must be set before the call.
    soundManager.musicVolume = music;
    if (hostPlaysSounds()) WxAudioPool.instance.updateVolume();
    else MusicPlayer.updateVolume();
  }

  updateSystemSoundVolumeChange(): void {
    const sound = soundSetting();
    soundManager.soundVolume = sound;
    this.enumSoundData((playback) => {
      if (playback.active) playback.soundSetVolume = sound;
    });
  }

  setMusicVolumeProgress(share: number, tween = false): void {
    this.soundMusicData?.setVoicePercent(share, tween);
  }
  resumeMusicVolumeProgress(tween = false): void {
    this.soundMusicData?.resumeVoicePercent(tween);
  }
  setSoundVolumeProgress(share: number, tween = false): void {
    this.enumSoundData((playback) => playback.setVoicePercent(share, tween));
  }
  resumeSoundVolumeProgress(tween = false): void {
    this.enumSoundData((playback) => playback.resumeVoicePercent(tween));
  }

  /** Lets others step back for a sound, or return. */
  setTypeChannelVolumeSlow(playback: SoundPlayback, down: boolean): void {
    // The suppress rows of the UI channel belong to the full-screen shield; a single click must
    // not turn the others down.
    if (playback.type === soundChannel.UI) return;
    const suppressed = this.rules.getSuppressData(playback.type, playback.soundType);
    if (suppressed) this.setChannelVolume(suppressed, down);
  }

  setChannelVolumeSlowByType(type: number, down: boolean): void {
    const suppressed = this.rules.getSuppressData(type);
    if (suppressed) this.setChannelVolume(suppressed, down);
  }

  setChannelVolume(suppressed: SuppressMap, down: boolean): void {
    for (const [type, envelope] of suppressed) {
      for (const playback of this.getSoundTypeChanel(type)) {
        // A playback on its way out has active set to false; a new fade would pull it back.
        if (!playback.active) continue;
        // Sets the base to the whole setting first, since a quiet start had already multiplied it
        // by a ratio. With a setting of 0.8, a row of 50 and a ratio of 0.2 the volume goes from
        // 0.4 to 0.08 and back.
        playback.soundSetVolume = type === soundChannel.MUSIC ? musicSetting() : soundSetting();
        void playback.setVolumeSlow(down, envelope);
      }
    }
  }

  // ---------------------------------------------------------------- what plays

  get soundCount(): number {
    let count = 0;
    for (const playbacks of this.channels.values()) count += playbacks.length;
    return count;
  }

  checkCanPlay(): boolean {
    return this.soundCount < maxSounds;
  }

  checkNeedShield(channelType: number): boolean {
    // A story takes precedence over the shield: channel 9 is quiet behind a dialog, but not while
    // plotSupress is set, even if both apply.
    if (this.plotSupress) return quietDuringStories.includes(channelType);
    return this._uiShield && quietBehindDialogs.includes(channelType);
  }

  addSoundData(playback: SoundPlayback): void {
    if (playback instanceof MusicPlayback) this.soundMusicData = playback;
    const playbacks = this.channels.get(playback.type);
    // Appending keeps the oldest at the front, where the shield looks for the one to push out. The
    // type is the key for removal as well, so it must not change while the playback is registered.
    if (playbacks) playbacks.push(playback);
    else this.channels.set(playback.type, [playback]);
  }

  delSoundData(playback: SoundPlayback): void {
    const playbacks = this.channels.get(playback.type);
    const index = playbacks?.indexOf(playback) ?? -1;
    if (index < 0) return;
    // Leaves the register before it is stopped, so whoever waits for its end and calls this again
    // gets index -1 and returns.
    playbacks!.splice(index, 1);
    // A newer track may already have taken the field; it stays.
    if (this.soundMusicData === playback) this.soundMusicData = null;
    playback.stopSound();
  }

  enumSoundData(visitor: (playback: SoundPlayback) => void, skipMusic = true): void {
    for (const [type, playbacks] of this.channels) {
      // Walks over a copy, so the visitor may remove playbacks.
      if (!skipMusic || type !== soundChannel.MUSIC) for (const playback of [...playbacks]) visitor(playback);
    }
  }

  getSoundTypeChanel(channelType: number): readonly SoundPlayback[] {
    return this.channels.get(channelType) ?? [];
  }

  getSoundsByType(channelType: number, soundType = 0): SoundPlayback[] {
    // A soundType of 0 or less means the whole channel.
    return this.getSoundTypeChanel(channelType).filter(
      (playback) => soundType <= 0 || playback.soundType === soundType,
    );
  }

  getSoundDatas(soundId: number): SoundPlayback[] {
    const channelType = channelOf(Data.getSound(soundId)?.soundType ?? 0);
    return this.getSoundTypeChanel(channelType).filter((playback) => playback.soundId === soundId);
  }

  // ---------------------------------------------------------------- tables

  /** One of the sounds at random; 0 without any. */
  getSoundId(commonId: number): number {
    const ids = Data.getSoundCommon(commonId)?.soundIds ?? [];
    // Math.random stays below 1, so with three ids 0.7 gives index 2 and the index never reaches
    // the length. An empty list gives undefined and thus 0.
    return ids[Math.floor(Math.random() * ids.length)] ?? 0;
  }

  getSoundRes(soundId: number): string {
    const row = Data.getSound(soundId);
    if (!row?.soundResource) return '';
    return (SkinPath.soundPathList[row.soundType] ?? '') + row.soundResource + SOUND_FILE_EXT;
  }

  getCommonRes(commonId: number): string {
    return this.getSoundRes(this.getSoundId(commonId));
  }

  private async fadeAway(playback: SoundPlayback, envelope?: Envelope): Promise<void> {
    // Set before the fade so that changes of volume pass this playback by. It keeps its place in
    // the register, and counts, until the fade is over.
    playback.active = false;
    await playback.setVolumeSlow(true, envelope);
    this.delSoundData(playback);
  }

  private onBlur(): void {
    if (!this.isActive) return;
    this.isActive = false;
    eventBus.event(GameEvent.STAGE_ONBLUR);
    this.clearSoundData();
    if (this.musicStatus === MusicStatus.LOGIN) void this.stopLoginMusic();
    else this.stopMusic();
    this.pausedByBlur = true;
    // A press on the stage also counts as coming back, in case no focus event arrives.
    stage.once(NodeEvent.DOWN, this, this.onFocus);
  }

  private onFocus(): void {
    this.isActive = true;
    stage.off(NodeEvent.DOWN, this, this.onFocus);
    // Focus, visibility and press can each report the same return; only the first one restarts the
    // music.
    if (!this.pausedByBlur) return;
    this.pausedByBlur = false;
    if (this.musicStatus === MusicStatus.LOGIN) this.playLoginMusic();
    // The game went on meanwhile and may have asked for another track.
    else this.playMusic(MusicPlayer.getCurrentMusicId());
  }
}

/**
 * Read anew at each call, so the manager need not exist when this module loads, and a changed
 * setting holds for the next sound.
 */
const soundSetting = (): number => gameGlobal.manager.system.systemSoundValue;
const musicSetting = (): number => gameGlobal.manager.system.systemMusicValue;
