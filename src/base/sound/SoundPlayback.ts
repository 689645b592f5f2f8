/*
 * Plays one sound and keeps its volume in line with fades, settings and talking players.
 * `playSound` looks up the table row and hands an opener to `start`, whose promise settles when
 * `end` sends SOUNDDATA_END. The setters for progress, settings and voice do not touch the channel
 * themselves: they ask for one later update, which multiplies all shares. Whichever way a sound
 * finishes, `end` clears the channel, the tweens and the pending update.
 */
import { Data } from '#data';
import {
  callLater,
  clearCallLater,
  Ease,
  EventDispatcher,
  type SoundChannel,
  soundManager,
  Tween,
} from '#engine';
import { eventBus } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { DEFAULT_SUPPRESS_ENVELOPE, type Envelope } from './Envelope';
import { channelOf, soundPathOf, typeRowOf } from './soundTables';

/** The kind of fade that runs. */
export const Fade = { NONE: 0, DOWN: 1, UP: 2 } as const;

const usualVoice = 1;
const voicePercentWhileTalking = 0.2;
const voiceTweenMs = 200;

/** One sound while it plays. */
export class SoundPlayback extends EventDispatcher {
  /** It is over, did not come, or was stopped. */
  static readonly SOUNDDATA_END = 'SOUNDDATA_END';

  /**
   * True from `start` until `end`, also in the moment before a channel exists.
   */
  active = false;
  protected channel: SoundChannel | null = null;
  private row: Data.Sound | null = null;

  /**
   * In percent, unlike the shares below it, which run from 0 to 1; `volume` divides by 100 for
   * this reason.
   */
  private _progress = 100;
  private _soundSetVolume = 1;
  private _voicePercent = 1;
  /**
   * Null until `setVoicePercent` was called, in which case there is no level to resume.
   */
  private voicePercentBefore: number | null = null;
  private fadeKind: number = Fade.NONE;
  private fade: Tween | null = null;
  private endFade: ((finished: boolean) => void) | null = null;
  private voiceTween: Tween | null = null;

  constructor(private readonly addPath = '') {
    super();
  }

  get soundId(): number {
    return this.row?.id ?? 0;
  }
  get id(): number {
    return this.soundId;
  }
  get soundType(): number {
    return this.row?.soundType ?? 0;
  }
  /** Channel type. */
  get type(): number {
    return channelOf(this.soundType);
  }
  get volumeSize(): number {
    // Without a row the volume is full, as for music that is started by its address and not by an
    // id.
    return this.row ? this.row.volumeSize / 100 : 1;
  }
  /** Times to play; 0 is endless. */
  get loop(): number {
    return this.row?.loop ? 0 : 1;
  }
  get path(): string {
    return typeRowOf(this.row)?.path ?? '';
  }
  get soundUrl(): string {
    return soundPathOf(this.row, this.addPath);
  }
  get volumeSlowType(): number {
    return this.fadeKind;
  }

  /** Level that fades leave, in percent. */
  get progress(): number {
    return this._progress;
  }
  set progress(percent: number) {
    if (this._progress === percent) return;
    this._progress = percent;
    this.updateSoundChannelVolume();
  }

  /** Share that the player's settings leave. */
  get soundSetVolume(): number {
    return this._soundSetVolume;
  }
  set soundSetVolume(share: number) {
    if (this._soundSetVolume === share) return;
    this._soundSetVolume = share;
    this.updateSoundChannelVolume();
  }

  /** Share that is left while players talk. */
  get voicePercent(): number {
    return this._voicePercent;
  }
  set voicePercent(share: number) {
    if (this._voicePercent === share) return;
    this._voicePercent = share;
    this.updateSoundChannelVolume();
  }

  /** Settles with 0 when the sound is over, has not come or was stopped. */
  playSound(soundId: number): Promise<number> {
    this.row = Data.getSound(soundId);
    const voiceType = gameGlobal.manager.chat.voiceType ?? usualVoice;
    // Written to the field and not through the setter: no channel is open yet, and the opener
    // reads the volume when it runs.
    this._voicePercent = voiceType === usualVoice ? 1 : voicePercentWhileTalking;
    return this.start(() =>
      soundManager.playSound(this.soundUrl, {
        loops: this.loop,
        volume: this.volume,
        complete: () => this.end(),
      }),
    );
  }

  stopSound(): void {
    // Taken before `end` clears the field. `end` comes first, so if stopping the channel calls
    // `complete`, that second `end` finds nothing to do. The event bus hears of stopped sounds
    // here, not of those that run out.
    const { channel } = this;
    this.end();
    channel?.stop();
    eventBus.event(SoundPlayback.SOUNDDATA_END, this);
  }

  /**
   * Steps back or returns. Answers whether the fade came to its end; one that is running already, or has nothing
   * to fade, ends at once.
   */
  setVolumeSlow(down: boolean, envelope: Envelope = DEFAULT_SUPPRESS_ENVELOPE): Promise<boolean> {
    const kind = down ? Fade.DOWN : Fade.UP;
    if (!this.channel || this.fadeKind === kind) return Promise.resolve(false);
    // Settles the promise of an opposite fade with false before the new one takes its place.
    this.stopFade(false);
    this.fadeKind = kind;
    // The default envelope has a ratio of 0.2, so stepping back goes from 100 to 20 within 2000 ms
    // and returning goes from 20 to 100.
    const low = 100 * envelope.ratio;
    this.progress = down ? 100 : low;
    return new Promise((resolve) => {
      this.endFade = resolve;
      // The tween writes to `progress`, and its setter passes each step on to the channel.
      this.fade = Tween.to<{ progress: number }>(
        this,
        { progress: down ? low : 100 },
        1000 * (down ? envelope.attackTime : envelope.releaseTime),
        { ease: down ? Ease.cubicOut : Ease.cubicIn, complete: () => this.stopFade(true) },
      );
    });
  }

  clearTween(): void {
    this.stopFade(false);
    this.voiceTween?.stop();
  }

  setVoicePercent(share: number, tween = false): void {
    this.voicePercentBefore = this._voicePercent;
    // A tween still running would go on writing its own share over the new one.
    this.voiceTween?.stop();
    if (tween)
      this.voiceTween = Tween.to<{ voicePercent: number }>(this, { voicePercent: share }, voiceTweenMs);
    else this.voicePercent = share;
  }

  resumeVoicePercent(tween = false): void {
    if (this.voicePercentBefore !== null) this.setVoicePercent(this.voicePercentBefore, tween);
  }

  updateSilent(): void {
    this.updateSoundChannelVolume();
  }

  /** Once before the next drawing. */
  updateSoundChannelVolume(): void {
    // Several changes before the next drawing lead to a single write to the channel.
    if (this.channel) callLater(this, this.applyVolume);
  }

  /** Plays what `open` opens until it ends; without a channel that is at once. */
  protected start(open: () => SoundChannel | null): Promise<number> {
    this.active = true;
    return new Promise((resolve) => {
      // Listens before the sound is opened, so that an end without a channel settles the promise
      // as well.
      this.once(SoundPlayback.SOUNDDATA_END, this, () => resolve(0));
      this.channel = open();
      if (!this.channel) this.end();
    });
  }

  protected end(): void {
    // Lets a repeated call pass without a second event.
    if (!this.active && !this.channel) return;
    this.active = false;
    this.channel = null;
    this.clearTween();
    clearCallLater(this);
    this.event(SoundPlayback.SOUNDDATA_END, this);
  }

  protected get volume(): number {
    if (gameGlobal.sound?.tweenSilent) return 0;
    // A sound of 0.8 at a progress of 50, with full settings and a voice share of 0.2, gives 0.8 *
    // 50 * 1 * 0.2 / 100 = 0.08.
    const volume = (this.volumeSize * this._progress * this._soundSetVolume * this._voicePercent) / 100;
    return Math.round(volume * 100) / 100;
  }

  private applyVolume(): void {
    if (this.channel) this.channel.volume = this.volume;
  }

  private stopFade(finished: boolean): void {
    const { fade, endFade } = this;
    this.fadeKind = Fade.NONE;
    // Cleared before the tween is stopped and the promise settled, so a call that comes back in
    // here finds no fade and cannot settle it twice.
    this.fade = this.endFade = null;
    fade?.stop();
    endFade?.(finished);
  }
}
