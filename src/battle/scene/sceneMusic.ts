import { hostPlaysSounds, WxAudioPool } from '../../base/sound/WxAudioPool';
import { gameGlobal } from '../../shell/gameGlobal';
import { platformConfig } from '../../shell/platform/platformConfig';

/** 0 is silence. */
export function playSceneMusic(soundId: number): void {
  if (!hostPlaysSounds() || platformConfig.oppo) gameGlobal.sound?.playMusic(soundId);
  else if (soundId) WxAudioPool.instance.playBGM(soundId);
  else WxAudioPool.instance.stopBGM();
}

/** In the mini-game the music plays on until the next scene's begins. */
export function stopSceneMusic(): void {
  if (!hostPlaysSounds()) gameGlobal.sound?.stopMusic();
}
