import { soundManager } from '#engine';
import { PlatformEnv, platformConfig } from '../../shell/platform/platformConfig';
import { type AudioHost, WxAudioChannel } from './WxAudioChannel';

const nothing = -1;

/** Quick games bear the chat platform's number, but have no such player. */
export const hostPlaysSounds = (): boolean =>
  platformConfig.env === PlatformEnv.CHAT && !platformConfig.quickGame;

/** Music and voices of the chat platform's mini-game. */
export class WxAudioPool {
  /** The music that plays. */
  static CURRENT = nothing;
  private static pool: WxAudioPool | null = null;

  static get instance(): WxAudioPool {
    WxAudioPool.pool ??= new WxAudioPool((globalThis as unknown as { wx: AudioHost }).wx);
    return WxAudioPool.pool;
  }

  private readonly music: WxAudioChannel[] = [];
  private readonly voices: WxAudioChannel[] = [];
  /** Starts again when the player comes back. */
  private resumeId = nothing;

  constructor(private readonly host: AudioHost) {
    host.onShow(() => {
      if (this.resumeId !== nothing) this.playBGM(this.resumeId);
    });
    host.onHide(() => {
      this.stopBGM();
      this.stopVoices();
    });
  }

  /** Answers the channel's index, -1 for sound 0. */
  playBGM(soundId: number): number {
    this.stopBGM();
    WxAudioPool.CURRENT = this.resumeId = soundId;
    return this.play(this.music, soundId, true, soundManager.musicVolume);
  }

  playVoice(soundId: number, fade = false): number {
    return this.play(this.voices, soundId, fade, soundManager.soundVolume);
  }

  stopBGM(): void {
    for (const channel of this.music) channel.stop();
  }

  stopVoices(): void {
    for (const channel of this.voices) channel.stop();
  }

  stopVoiceAt(index: number): void {
    this.voices[index]?.stop();
  }

  updateVolume(): void {
    for (const channel of this.music) if (channel.using) channel.setVolume(soundManager.musicVolume);
  }

  set silent(muted: boolean) {
    for (const channel of this.music) if (muted || channel.id === WxAudioPool.CURRENT) channel.silent();
    if (muted) this.stopVoices();
  }

  private play(channels: WxAudioChannel[], soundId: number, fade: boolean, volume: number): number {
    if (!soundId) return nothing;
    let channel = channels.find(({ using }) => !using);
    if (!channel) channels.push((channel = new WxAudioChannel(this.host, channels.length)));
    channel.play(soundId, fade, volume);
    return channel.index;
  }
}
