/*
 * Plays one sound at a time on a player of the mini-game host, with fades of a second. Playing
 * sets the file and starts it at once if it was loaded before, otherwise when the host reports it
 * ready. Stopping fades out first, and only then does the channel become free for its pool again.
 */
import { callLater, EventDispatcher, soundManager, Tween } from '#engine';
import { SoundSource } from './SoundSource';
import { WxAudioLoadedSet } from './WxAudioLoadedSet';

/** What the chat platform's mini-game host plays sounds with. */
export interface InnerAudio {
  src: string;
  loop: boolean;
  volume: number;
  play(): void;
  stop(): void;
  onCanplay(callback: () => void): void;
}
export interface AudioHost {
  createInnerAudioContext(): InnerAudio;
  onShow(callback: () => void): void;
  onHide(callback: () => void): void;
}

const fadeMs = 1000;

/** One of the host's players. */
export class WxAudioChannel extends EventDispatcher {
  using = false;

  private readonly audio: InnerAudio;
  private readonly source = new SoundSource();
  private channelVolume = 0;

  constructor(
    host: AudioHost,
    /** Place in its pool. */
    readonly index: number,
  ) {
    super();
    this.audio = host.createInnerAudioContext();
    this.audio.onCanplay(() => {
      // Starts a file the first time it is loaded; for known ids play has done so already. A
      // channel released meanwhile stays quiet.
      if (!this.using || WxAudioLoadedSet.has(this.id)) return;
      WxAudioLoadedSet.add(this.id);
      this.audio.play();
    });
  }

  get id(): number {
    return this.source.id;
  }

  play(soundId: number, fade: boolean, channelVolume = this.channelVolume): void {
    this.source.id = soundId;
    // SoundSource answers -1 for an unknown sound; the channel is then not taken.
    if (this.source.id < 0) return;
    this.using = true;
    this.channelVolume = channelVolume;
    this.audio.src = this.source.src;
    this.audio.loop = this.source.loop;
    if (WxAudioLoadedSet.has(this.id)) this.audio.play();
    // Ends a running fade, which would go on overwriting the volume set next.
    Tween.clearAll(this.audio);
    this.audio.volume = soundManager.muted || fade ? 0 : this.volume;
    if (fade && !soundManager.muted) Tween.to(this.audio, { volume: this.volume }, fadeMs);
  }

  stop(): void {
    if (!this.using) return;
    Tween.clearAll(this.audio);
    // `using` stays true during the fade, so the pool gives the channel to no other sound.
    if (soundManager.muted) this.release();
    else Tween.to(this.audio, { volume: 0 }, fadeMs, { complete: () => this.release() });
  }

  setVolume(channelVolume: number): void {
    this.channelVolume = channelVolume;
    Tween.clearAll(this.audio);
    this.audio.volume = soundManager.muted ? 0 : this.volume;
  }

  silent(): void {
    this.setVolume(this.channelVolume);
  }

  /** The host keeps its players. */
  destroy(): void {}

  private get volume(): number {
    // A row of 50 on a channel at 0.8 gives 0.4.
    return this.source.volume * this.channelVolume;
  }

  private release(): void {
    this.audio.stop();
    callLater(this, () => {
      this.using = false;
    });
  }
}
