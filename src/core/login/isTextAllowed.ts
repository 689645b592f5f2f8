import { platformSdk } from '../../shell/platform/platformSdk';
import { loginContext } from './LoginContext';

/** The platform's check may fail or never answer; the game server looks at texts as well. */
const patienceMs = 5000;

/** Whether other players may read it. `source` tells the platform where it was written, `type` more closely. */
export function isTextAllowed(content: string, source: string, type = ''): Promise<boolean> {
  const { player, servers } = loginContext;
  const check = platformSdk.checkUic({
    content,
    openId: player.openId,
    group: String(servers.selectedServer?.serverId ?? ''),
    type,
    method: 'wegame',
    source,
  });
  const patience = new Promise<boolean>((resolve) => setTimeout(resolve, patienceMs, true));
  return Promise.race([check.catch(() => true), patience]);
}
