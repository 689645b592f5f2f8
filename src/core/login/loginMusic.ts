import { loader } from '#engine';

let audio: HTMLAudioElement | null = null;

/** Music of the login screen. Browsers are silent until the first tap. */
export const loginMusic = {
  play(path: string, volume: number): void {
    loginMusic.stop();
    audio = new Audio(loader.basePath + loader.formatUrl(path));
    audio.loop = true;
    audio.volume = Math.min(Math.max(volume, 0), 1);
    audio.play().catch(() => document.addEventListener('pointerup', playNow, { once: true }));
  },

  stop(): void {
    document.removeEventListener('pointerup', playNow);
    audio?.pause();
    audio = null;
  },
};

function playNow(): void {
  audio?.play().catch(() => {}); // then the login is silent
}
