import type { Tables } from '../rows';
import { buffTables } from './buffs';
import { cityTables } from './city';
import { conditionTables } from './conditionTexts';
import { equipmentTables } from './equipment';
import { awayTables } from './events/away';
import { passTables } from './events/battlePass';
import { bountyTables } from './events/bounties';
import { dailyTables } from './events/daily';
import { forecastTables } from './events/forecast';
import { roadTables } from './events/growingRoad';
import { openingTables } from './events/opening';
import { achievementTables } from './growth/achievements';
import { curiosityTables } from './growth/curiosities';
import { fashionTables } from './growth/fashions';
import { forgingTables } from './growth/forging';
import { heirloomTables } from './growth/inheritance';
import { legendTables } from './growth/legend';
import { militaryTables } from './growth/military';
import { partnerTables } from './growth/partners';
import { petTables } from './growth/pets';
import { realmTables } from './growth/realm';
import { ringTables } from './growth/rings';
import { soulTables } from './growth/souls';
import { titleTables } from './growth/titles';
import { treasureTables } from './growth/treasures';
import { trigramTables } from './growth/trigrams';
import { wheelTables } from './growth/wheel';
import { zodiacTables } from './growth/zodiac';
import { guideTables } from './guide';
import { itemTables } from './items';
import { levelTables } from './levels';
import { messageTables } from './messages';
import { bossTables } from './modes/bosses';
import { cityWarTables } from './modes/cityWar';
import { contestTables } from './modes/contests';
import { copyTables } from './modes/copies';
import { towerTables } from './modes/towers';
import { moduleTables } from './modules';
import { monsterTables } from './monsters';
import { propertyTables } from './properties';
import { limitedGiftTables } from './shop/limitedGifts';
import { offerTables } from './shop/offers';
import { rareTables } from './shop/rareGoods';
import { rechargeTables } from './shop/recharges';
import { storeTables } from './shop/stores';
import { totalsTables } from './shop/totals';
import { vipTables } from './shop/vips';
import { skillTables } from './skills';
import { guildTables } from './social/guild';
import { moduleCombatTables } from './social/moduleCombats';
import { soundTables } from './sounds';
import { sourceTables } from './sources';
import { spoilTables } from './spoils';
import { taskTables } from './tasks';
import { worldTables } from './world';

/** All content. A table may be spread over several files; an id may stand in one of them only. */
export const content: readonly Tables[] = [
  propertyTables,
  levelTables,
  equipmentTables,
  itemTables,
  sourceTables,
  skillTables,
  buffTables,
  monsterTables,
  worldTables,
  cityTables,
  taskTables,
  moduleTables,
  messageTables,
  conditionTables,
  guideTables,
  soundTables,

  forgingTables,
  zodiacTables,
  heirloomTables,
  legendTables,
  titleTables,
  militaryTables,
  realmTables,
  treasureTables,
  ringTables,
  partnerTables,
  petTables,
  fashionTables,
  trigramTables,
  curiosityTables,
  wheelTables,
  soulTables,
  spoilTables,
  achievementTables,

  dailyTables,
  bountyTables,
  roadTables,
  forecastTables,
  openingTables,
  passTables,
  awayTables,

  storeTables,
  rechargeTables,
  vipTables,
  offerTables,
  limitedGiftTables,
  rareTables,
  totalsTables,

  copyTables,
  bossTables,
  towerTables,
  contestTables,
  cityWarTables,

  guildTables,
  moduleCombatTables,
];
