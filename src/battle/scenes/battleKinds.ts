/*
 * Gathers the concrete battle classes in one object, so that a scene can be found by a string. The
 * shorthand makes each key equal to the imported identifier, so renaming a class here also changes
 * the name by which it is found. The satisfies clause checks that each entry constructs a
 * BattleScene, whatever its constructor takes, and still keeps the exact type of each class.
 */
import type { BattleScene } from '../scene/BattleScene';
import { ArenaBattle } from './ArenaBattle';
import { CellarCopyBattle } from './CellarCopyBattle';
import { CityWarBattle } from './CityWarBattle';
import { CopyTravelBattle } from './CopyTravelBattle';
import { EscortBattle } from './EscortBattle';
import { ExpCopyBattle } from './ExpCopyBattle';
import { GoldCopyBattle } from './GoldCopyBattle';
import { GrowRoadBattle } from './GrowRoadBattle';
import { GuildAbsorbBattle } from './GuildAbsorbBattle';
import { GuildBigBossBattle } from './GuildBigBossBattle';
import { GuildFightBattle } from './GuildFightBattle';
import { LostTowerBattle } from './LostTowerBattle';
import { MainCityBattle } from './MainCityBattle';
import { MultiBossBattle } from './MultiBossBattle';
import { MultiCopyBattle } from './MultiCopyBattle';
import { PersonalBossBattle } from './PersonalBossBattle';
import { ResourceCopyBattle } from './ResourceCopyBattle';
import { TortoiseRaceBattle } from './TortoiseRaceBattle';
import { WildCrowdsBattle } from './WildCrowdsBattle';

/** Every kind of scene that the game has, under the name by which the server's pushes look for it. */
export const battleKinds = {
  ArenaBattle,
  CellarCopyBattle,
  CityWarBattle,
  CopyTravelBattle,
  EscortBattle,
  ExpCopyBattle,
  GoldCopyBattle,
  GrowRoadBattle,
  GuildAbsorbBattle,
  GuildBigBossBattle,
  GuildFightBattle,
  LostTowerBattle,
  MainCityBattle,
  MultiBossBattle,
  MultiCopyBattle,
  PersonalBossBattle,
  ResourceCopyBattle,
  TortoiseRaceBattle,
  WildCrowdsBattle,
} satisfies Record<string, new (...args: never[]) => BattleScene>;

/**
 * Follows the object above by itself: a new entry there becomes a key here, with its own
 * constructor type.
 */
export type BattleKinds = typeof battleKinds;
