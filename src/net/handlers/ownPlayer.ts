import type { pb } from '#pb';
import type { MyPlayer } from '../../core/player/MyPlayer';
import { gameGlobal } from '../../shell/gameGlobal';

/** What features add to the player's data. A push for a part that isn't there is passed over. */
interface FeatureData {
  /** Items that wait in the auction. */
  auctionItems: AuctionItems;
  loginDays: number;
  dayRecharge: number;
  dayCost: number;
  guildId: number;
  giftOpenTypes: number[];
  mergeOpenFlag: Record<number, boolean>;
  dailyPkValue: number;
  killPlayerCount: number;
  equips: { updateData(equips: pb.Equip[]): void };
  major: { updateAvata(display: pb.DisplayNtf): void };
  updateHeros(heroes: pb.Hero | pb.Hero[] | undefined): void;
  updateZodiacsData(zodiacs: pb.ZodiacRune[]): void;
  updateZodiacsSuits(effectIds: number[]): void;
  updateInheritData(equips: pb.InheritEquip[]): void;
  updateInheritSuitInfo(levels: Record<number, number>): void;
  updateDiagrams(gossips: pb.Gossip[]): void;
  updateCorvaskInfo(change: pb.CorvaskChangeInfoNtf, castleState: number, expireSeconds: number): void;
}

interface AuctionItems {
  updateData(items: { index: number; count: number }[]): void;
  remove(index: number): void;
  each(visit: (item: { isBinding: boolean }) => void): void;
}

/** The player's own data. */
export const ownPlayer = (): MyPlayer & Partial<FeatureData> =>
  gameGlobal.me as MyPlayer & Partial<FeatureData>;
