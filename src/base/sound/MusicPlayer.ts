/*
 * Plays background music on one channel and fades it over half a second at each change. `play`
 * either starts a track at once or, if one is playing, notes the new id and lets `fadeOut` stop
 * the old track and call `play` again. Losing the focus and being silenced both stop the channel
 * but keep `currentId`, from which `onFocus` starts anew. All state is static, so there is one
 * player for the whole program.
 */
import { Data } from '#data';
import { device, NodeEvent, now, type SoundChannel, soundManager, stage, timers } from '#engine';
import { soundPathOf, soundTablesLoaded } from './soundTables';

export interface MusicTrack {
  id: number;
  volume: number;
  url: string;
}

const fadeMs = 500;
/**
 * Not 0, because 0 is a valid request for silence that can wait like any track.
 */
const nothing = -1;

/** Background music: one track at a time; a new one waits until the old one has faded out. */
export class MusicPlayer {
  /**
   * Null stands for an id that was looked up without success, so it is not looked up again.
   */
  private static readonly tracks = new Map<number, MusicTrack | null>();
  private static currentId = 0;
  private static waitingId = nothing;
  private static playing = false;
  private static isSilent = false;
  private static track: MusicTrack | null = null;
  private static channel: SoundChannel | null = null;
  /** Share of the volume that the fade leaves. */
  private static percent = 0;
  private static fadeStart = 0;

  /** Native shells tell of their focus through `nativeState`. */
  static init(): void {
    if (device.onNative) return;
    stage.on(NodeEvent.BLUR, MusicPlayer, MusicPlayer.onBlur);
    stage.on(NodeEvent.FOCUS, MusicPlayer, MusicPlayer.onFocus);
    stage.on(NodeEvent.VISIBILITY_CHANGE, MusicPlayer, () => MusicPlayer.nativeState(!document.hidden));
  }

  static nativeState(active: boolean): void {
    if (active) MusicPlayer.onFocus();
    else MusicPlayer.onBlur();
  }

  /**
   * Takes the same way as a change of focus: silencing stops the channel, and lifting it plays the
   * current id again.
   */
  static set silent(silent: boolean) {
    if (MusicPlayer.isSilent === silent) return;
    MusicPlayer.isSilent = silent;
    MusicPlayer.nativeState(!silent);
  }

  static getCurrentMusicId(): number {
    return MusicPlayer.currentId;
  }

  /** 0 is silence. */
  static play(soundId: number): void {
    MusicPlayer.currentId = soundId;
    MusicPlayer.fadeStart = now();
    // `playing` is also true for silence and while muted, when there is no channel.
    if (MusicPlayer.playing) {
      MusicPlayer.waitingId = soundId;
      timers.clear(MusicPlayer, MusicPlayer.fadeIn);
      timers.frameLoop(1, MusicPlayer, MusicPlayer.fadeOut);
      MusicPlayer.fadeOut();
      return;
    }
    MusicPlayer.waitingId = nothing;
    MusicPlayer.playing = true;
    MusicPlayer.track = MusicPlayer.findTrack(soundId);
    MusicPlayer.percent = 0;
    if (!MusicPlayer.track || MusicPlayer.isSilent) return;
    // Starts at volume 0, since `fadeIn` raises it frame by frame.
    MusicPlayer.channel = soundManager.playSound(MusicPlayer.track.url, { loops: 0, volume: 0 });
    timers.frameLoop(1, MusicPlayer, MusicPlayer.fadeIn);
  }

  /**
   * Leaves `currentId` and `waitingId` alone: the focus handlers need the first, and `fadeOut`
   * reads the second right after this call.
   */
  static stop(): void {
    if (!MusicPlayer.playing) return;
    MusicPlayer.playing = false;
    timers.clearAll(MusicPlayer);
    MusicPlayer.channel?.stop();
    MusicPlayer.channel = null;
  }

  static updateVolume(): void {
    const { channel, track, percent } = MusicPlayer;
    // A track of 0.5 that is 100 ms into its fade-out, at a music volume of 1, sounds at 0.8 * 0.5
    // = 0.4.
    if (channel && track) channel.volume = percent * track.volume * soundManager.musicVolume;
  }

  private static fadeIn(): void {
    MusicPlayer.percent = Math.min(1, (now() - MusicPlayer.fadeStart) / fadeMs);
    MusicPlayer.updateVolume();
    if (MusicPlayer.percent === 1) timers.clear(MusicPlayer, MusicPlayer.fadeIn);
  }

  private static fadeOut(): void {
    MusicPlayer.percent = Math.max(0, 1 - (now() - MusicPlayer.fadeStart) / fadeMs);
    MusicPlayer.updateVolume();
    if (MusicPlayer.percent > 0) return;
    MusicPlayer.stop();
    // `stop` has reset `playing`, so this call starts the track instead of fading again.
    if (MusicPlayer.waitingId !== nothing) MusicPlayer.play(MusicPlayer.waitingId);
  }

  private static findTrack(id: number): MusicTrack | null {
    let track = MusicPlayer.tracks.get(id);
    if (track !== undefined) return track;
    const row = Data.getSound(id);
    track = row && { id, volume: row.volumeSize / 100, url: soundPathOf(row) };
    MusicPlayer.tracks.set(id, track);
    return track;
  }

  private static onBlur(): void {
    if (!soundTablesLoaded()) return;
    // A press on the stage resumes the music too, should no focus event come first; `onFocus`
    // removes the listener.
    stage.once(NodeEvent.DOWN, MusicPlayer, MusicPlayer.onFocus);
    MusicPlayer.stop();
  }

  private static onFocus(): void {
    if (!soundTablesLoaded()) return;
    stage.off(NodeEvent.DOWN, MusicPlayer, MusicPlayer.onFocus);
    // The sound player hears of the focus first and may have started the track.
    if (MusicPlayer.channel && !MusicPlayer.channel.stopped && MusicPlayer.waitingId === nothing) return;
    MusicPlayer.play(MusicPlayer.currentId);
  }
}
