import type { pb } from '#pb';
import type { BattleScene } from '../scene/BattleScene';
import { MainCityBattle } from './MainCityBattle';
import { WildCrowdsBattle } from './WildCrowdsBattle';

/** What pushes ask of a scene that shows its own results. */
interface SceneResults {
  openFightResult(message: pb.Message): void;
  endBattle(message: pb.Message): void;
  showResult(message: pb.Message): void;
  openGuildFightResult(message: pb.Message): void;
  newBossEnd(message: pb.Message): void;
  endFromServer(message: pb.Message): void;
  onRaceEnd(message: pb.Message): void;
  playerDead(message: pb.Message): void;
  updateGuildFightingInfo(message: pb.Message): void;
  fightStatueDie(message: pb.Message): void;
  setBattleOutTime(message: pb.Message): void;
  onGuildMergeFightNtf(message: pb.Message): void;
  updateStartTime(message: pb.Message): void;
  onRecvOnlineReward(goods: pb.Goods | undefined): void;
  onDrop(goods: pb.Goods | undefined): void;
}
type Kind<Arguments extends unknown[]> = new (...args: Arguments) => BattleScene & SceneResults;

/** Whom the player attacks on the travel board. */
export interface TravelTarget {
  monsterId: number;
  name: string;
  combat: number;
}

/** A mine, or a city's territory, and who holds it. */
export interface MineFightInfo {
  mineName: string;
  userName: string;
  mineIndx: number;
  guildId?: number;
  isLeaguge: number;
  regionType?: number;
  /** The scene of the fight, when it is not that of its kind. */
  fightCopyId?: number;
}

/** What each kind of scene is made of. */
export interface BattleKinds {
  CellarCopyBattle: Kind<[copyLevel: number]>;
  ArenaBattle: Kind<[opponent: pb.Message | object]>;
  PersonalBossBattle: Kind<[copyId: number, personalKind: number]>;
  GrowRoadBattle: Kind<[sceneId: number]>;
  MultiBossBattle: Kind<[sceneId: number]>;
  GuildFightBattle: Kind<[sceneId: number]>;
  GuildBigBossBattle: Kind<[sceneId: number]>;
  TortoiseRaceBattle: Kind<[sceneId: number]>;
  GuildAbsorbBattle: Kind<[sceneId: number]>;
  EscortBattle: Kind<[sceneId: number, ownerId: number, escortId: number]>;
  CityWarBattle: Kind<[sceneId: number, mine: MineFightInfo, cityType: number]>;
  CopyTravelBattle: Kind<[sceneId: number, target: TravelTarget]>;
  MainCityBattle: typeof MainCityBattle;
  WildCrowdsBattle: typeof WildCrowdsBattle;
  MultiCopyBattle: Kind<[sceneId: number]>;
  ExpCopyBattle: Kind<[copyId: number, sceneId: number]>;
  GoldCopyBattle: Kind<[copyId: number, sceneId: number]>;
  ResourceCopyBattle: Kind<[copyId: number, sceneId: number]>;
  LostTowerBattle: Kind<[floor: number, sceneId: number]>;
}

/** Every kind of scene that the game has, under the name by which the server's pushes look for it. */
export const battleKinds: Partial<BattleKinds> = { MainCityBattle, WildCrowdsBattle };

/** Null, and the player hears of it, while the game does not have the kind. */
export function createBattle<Name extends keyof BattleKinds>(
  name: Name,
  ...args: ConstructorParameters<BattleKinds[Name]>
): BattleScene | null {
  const Scene = battleKinds[name] as (new (...args: unknown[]) => BattleScene) | undefined;
  return Scene ? new Scene(...args) : null;
}
