import { gameGlobal } from '../../shell/gameGlobal';
import { platformSdk } from '../../shell/platform/platformSdk';
import { pickShareContent } from '../../shell/platform/shareContent';

/** Invites others in the player's name. Answers whether it has come to that. */
export async function shareGame(): Promise<boolean> {
  const { title, text, url } = pickShareContent();
  const extend = { shareRole: gameGlobal.manager.player.me.userId };
  try {
    await platformSdk.share({ title, message: text, imgUrl: url, url: '?', extend });
    return true;
  } catch {
    return false; // given up, or the platform has told why
  }
}
