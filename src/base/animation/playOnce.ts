import { NodeEvent, timers } from '#engine';
import type { AniView } from '../component/AniView';

const ends = [NodeEvent.COMPLETE, NodeEvent.STOPPED, NodeEvent.ERROR, NodeEvent.UNDISPLAY];

/**
 * Plays a clip once. Settles in any case: when the clip has ended, can't be loaded, is hidden or taken away, and after
 * `limitMs` at the latest. So it may stand before what gives the player his buttons back.
 */
export async function playOnce(clip: AniView, skin = clip.skin, limitMs = 3000): Promise<void> {
  const wait = {};
  try {
    await new Promise<void>((resolve) => {
      for (const end of ends) clip.on(end, wait, () => resolve());
      timers.once(limitMs, wait, () => resolve());
      // Of these nobody tells.
      timers.frameLoop(1, wait, () => {
        if (clip.destroyed || !clip.visible) resolve();
      });
      clip.visible = true;
      clip.loopCount = 1;
      clip.skin = skin;
      clip.play();
    });
  } finally {
    clip.offOwner(wait);
    timers.clearAll(wait);
  }
}
