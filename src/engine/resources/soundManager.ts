import { Howl, Howler } from 'howler';
import { NodeEvent } from '../display/NodeEvent';
import { type Callback, runCallback } from '../Handler';
import { stage } from '../stage/Stage';
import { LaterPriority, loader } from './Loader';
import { Wish } from './Wish';

/** One playing sound. */
export class SoundChannel {
  private howl: Howl | null = null;
  private playId = 0;
  private ended = false;
  private level = 1;
  private wish: Wish<Howl> | null = null;

  constructor(
    readonly path: string,
    private readonly endless: boolean,
    private timesLeft: number,
    private readonly complete: Callback | undefined,
    private readonly onEnd: (channel: SoundChannel) => void,
  ) {}

  get stopped(): boolean {
    return this.ended;
  }

  /** 0 to 1. */
  get volume(): number {
    return this.level;
  }
  set volume(value: number) {
    this.level = Math.min(1, Math.max(0, value));
    if (this.playId) this.howl?.volume(this.level, this.playId);
  }

  /** Ends the sound without its completion. */
  stop(): void {
    if (this.ended) return;
    this.ended = true;
    this.wish?.end();
    this.endTurn();
    this.onEnd(this);
  }

  /** @internal Only what plays without end may also begin late. */
  open(load: () => Promise<Howl>): void {
    this.wish = new Wish<Howl>(
      load,
      (howl) => {
        this.howl = howl;
        this.play();
      },
      (isMissing) => {
        if (isMissing || !this.endless) this.finish();
      },
    );
  }

  /** @internal The last turn is over, there will be none, or nobody listens any more. */
  finish(): void {
    if (this.ended) return;
    this.stop();
    runCallback(this.complete);
  }

  private play(): void {
    const howl = this.howl!;
    this.playId = howl.play();
    howl.loop(this.endless, this.playId);
    howl.volume(this.level, this.playId);
    howl.on('end', this.onTurnEnd, this.playId);
    howl.on('playerror', this.onRefused, this.playId);
  }

  /** The file outlives its turns and must not remember their listeners. */
  private endTurn(): void {
    if (!this.playId) return;
    this.howl?.off('end', this.onTurnEnd, this.playId).off('playerror', this.onRefused, this.playId);
    this.howl?.stop(this.playId);
  }

  /** Files that repeat tell of each round. */
  private readonly onTurnEnd = (): void => {
    if (this.ended || this.endless) return;
    this.endTurn();
    if (--this.timesLeft > 0) this.play();
    else this.finish();
  };

  private readonly onRefused = (): void => this.finish();
}

export interface SoundOptions {
  /** 0: endless. */
  loops?: number;
  volume?: number;
  /** The sound is over, or its file did not come; not after `stop`. */
  complete?: Callback;
}

/** Decoded music takes up to 23 MB a minute. So much stays at hand of what nobody hears, the latest first. */
const idleSeconds = 180;

/** Plays sound files, each on a channel of its own, and one music track. */
class SoundManager {
  /** What the players of the game multiply into their channels. */
  soundVolume = 1;
  musicVolume = 1;

  private readonly sounds = new Map<string, Promise<Howl>>();
  /** Those that have come; the one that ended last is the last. */
  private readonly decoded = new Map<string, Howl>();
  private readonly channels = new Set<SoundChannel>();
  private musicChannel: SoundChannel | null = null;
  private isMuted = false;
  private active = true;
  private followsFocus = false;

  get muted(): boolean {
    return this.isMuted;
  }
  set muted(value: boolean) {
    this.isMuted = value;
    Howler.mute(value);
  }

  /** Answers null while the page is out of focus: what nobody hears must not pile up. */
  playSound(path: string, { loops = 1, volume = 1, complete }: SoundOptions = {}): SoundChannel | null {
    this.followFocus();
    if (!this.active) return null;
    const channel = new SoundChannel(path, loops === 0, loops, complete, this.onChannelEnd);
    channel.volume = volume;
    this.channels.add(channel);
    channel.open(() => this.load(path, loops === 0));
    return channel;
  }

  /** Replaces the music that plays. */
  playMusic(path: string, options: SoundOptions = {}): SoundChannel | null {
    this.stopMusic();
    this.musicChannel = this.playSound(path, { loops: 0, volume: this.musicVolume, ...options });
    return this.musicChannel;
  }

  stopMusic(): void {
    this.musicChannel?.stop();
    this.musicChannel = null;
  }

  /** Stops all playing of one file. */
  stopSound(path: string): void {
    for (const channel of [...this.channels]) if (channel.path === path) channel.stop();
  }

  /** Frees the decoded sound. */
  clear(path: string): void {
    this.stopSound(path);
    this.sounds.get(path)?.then(
      (howl) => howl.unload(),
      () => {},
    );
    this.sounds.delete(path);
    this.decoded.delete(path);
  }

  private readonly onChannelEnd = (channel: SoundChannel): void => {
    this.channels.delete(channel);
    const { path } = channel;
    const howl = this.decoded.get(path);
    if (!howl) return;
    this.decoded.delete(path);
    this.decoded.set(path, howl);
    this.freeIdle();
  };

  private freeIdle(): void {
    const playing = new Set(Array.from(this.channels, ({ path }) => path));
    let seconds = 0;
    for (const [path, howl] of [...this.decoded].reverse()) {
      if (playing.has(path)) continue;
      seconds += howl.duration();
      if (seconds > idleSeconds) this.clear(path);
    }
  }

  /**
   * Leaving the page ends what plays. The way back, or the first press if the browser tells of no focus,
   * only lets new sounds start: which music goes on is the game's decision.
   */
  private followFocus(): void {
    if (this.followsFocus) return;
    this.followsFocus = true;
    stage.hook(NodeEvent.BLUR, this, this.onLeave);
    stage.hook(NodeEvent.FOCUS, this, this.onReturn);
    stage.hook(NodeEvent.DOWN, this, this.onReturn);
    stage.hook(NodeEvent.VISIBILITY_CHANGE, this, () => (document.hidden ? this.onLeave() : this.onReturn()));
  }

  private onLeave(): void {
    this.active = false;
    for (const channel of [...this.channels]) channel.finish();
  }

  private onReturn(): void {
    this.active = true;
  }

  /** Endless ones are music, which must not hold up what one needs to play. */
  private load(path: string, isMusic: boolean): Promise<Howl> {
    const known = this.sounds.get(path);
    if (known) return known;
    const priority = isMusic ? LaterPriority.MUSIC : 1;
    const sound = loader.loadP<ArrayBuffer>(path, { type: 'sound', cache: false, priority }).then(decode);
    this.sounds.set(path, sound);
    sound.then(
      (howl) => this.sounds.get(path) === sound && this.decoded.set(path, howl),
      () => this.sounds.delete(path),
    );
    return sound;
  }
}

function decode(file: ArrayBuffer): Promise<Howl> {
  const url = URL.createObjectURL(new Blob([file]));
  return new Promise<Howl>((resolve, reject) => {
    // Browsers tell the kind of a sound by its content; the library only wants to hear one that they know.
    const howl = new Howl({ src: [url], format: ['mp3'] });
    howl.once('load', () => resolve(howl));
    howl.once('loaderror', (_, error) => {
      howl.unload();
      reject(new Error('Broken sound', { cause: error }));
    });
  }).finally(() => URL.revokeObjectURL(url));
}

export const soundManager = new SoundManager();
