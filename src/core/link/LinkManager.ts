import { linkTargets } from './linkTargets';
import type { Opener } from './openScreen';

const popupBase = 10_000;
const rechargeShelf = 78;
const travelMap = 88;
const castleSiege = 123;
const resourceCopies = 124;

/**
 * Follows links: short lists of numbers with which tables and messages lead the player to a screen. The first
 * names the target, by its last four digits; the others are for the screen.
 */
export class LinkManager {
  /** Nothing when the target is unknown or closed. Nobody needs to listen to a rejection. */
  doLinkTo(link: readonly number[]): Promise<unknown> {
    const [id = 0, ...args] = link.map(Number);
    const opened = follow(id, args);
    opened.catch(() => {});
    return opened;
  }

  doLinkCorvaskOpen(): Promise<unknown> {
    return this.doLinkTo([castleSiege]);
  }
  /** To where money turns into ingots. */
  goToRecharge(): Promise<unknown> {
    return this.doLinkTo([rechargeShelf]);
  }
  doLinkToResCopy(args: readonly number[]): Promise<unknown> {
    return this.doLinkTo([resourceCopies, ...args]);
  }
  doOpenWorldMap(args: readonly number[]): Promise<unknown> {
    return this.doLinkTo([travelMap, ...args]);
  }
}

async function follow(id: number, args: readonly number[]): Promise<unknown> {
  const opener: Opener = id > popupBase ? 'popup' : 'showMain';
  return linkTargets[id % popupBase]?.(opener, args);
}
