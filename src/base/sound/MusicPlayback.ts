import { soundManager } from '#engine';
import { SoundPlayback } from './SoundPlayback';

/** Plays a file on the one music channel, endlessly. */
export class MusicPlayback extends SoundPlayback {
  /** Settles with this playback when the music is over. */
  async playMusic(url: string): Promise<this> {
    await this.start(() => soundManager.playMusic(url, { volume: this.volume, complete: () => this.end() }));
    return this;
  }

  stopMusic(): void {
    const { channel } = this;
    this.end();
    channel?.stop();
  }
}
