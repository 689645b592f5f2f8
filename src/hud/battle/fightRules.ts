import { FightType, SceneFunction, SceneType } from '../../battle/codes';
import type { BattleScene } from '../../battle/scene/BattleScene';
import type { ViewName } from '../../shell/ViewName';

export interface FightRule {
  /** Registered name of the panel that tells how the fight stands. */
  panel?: ViewName;
  /** What the panel is made with, read from its battle. */
  params?: (battle: never) => unknown[];
  /** A button leads out. */
  hasExit?: boolean;
  /** The player cannot steer. */
  isAutomatic?: boolean;
  /** The player begins by himself, also where his role could. */
  beginsByHand?: boolean;
  /** Its panel takes the place of the player's figures at the top of the home screen. */
  hidesFigures?: boolean;
  /** The bar of the boss moves up to where they were. */
  hasBossOnTop?: boolean;
  /** The home screen's menus stay folded, without their arrows. */
  hidesMenus?: boolean;
  showLoad?: boolean;
}

const none: FightRule = {};
const siege: FightRule = { panel: 'CityWarFightBattleDlg', params: () => [[]], hidesFigures: true };

/** What the screen offers in each kind of fight. */
const rules: Readonly<Record<number, FightRule>> = {
  [FightType.CELLAR_COPY]: { panel: 'LadderFightDlg' },
  [FightType.ARENA]: {
    panel: 'ArenaFightDlg',
    params: ({ attackActor }: { attackActor: unknown }) => [attackActor],
    isAutomatic: true,
  },
  [FightType.PERSONAL_BOSS]: {
    panel: 'PersonalBossFightDlg',
    hasExit: true,
    hidesFigures: true,
    hasBossOnTop: true,
  },
  [FightType.MULTI_BOSS]: {
    panel: 'MultiBossFightDlg',
    hasExit: true,
    hidesFigures: true,
    hasBossOnTop: true,
    hidesMenus: true,
  },
  [FightType.GUILD_FIGHT]: { panel: 'GuildFightDlg', hidesFigures: true, hidesMenus: true },
  [FightType.GUILD_BIG_BOSS]: {
    panel: 'GuildBigBossFightDlg',
    hasExit: true,
    hidesFigures: true,
    hasBossOnTop: true,
    hidesMenus: true,
  },
  [FightType.TORTOISE_RACE]: {
    panel: 'TortoiseRaceDlg',
    hidesFigures: true,
    hidesMenus: true,
    showLoad: true,
  },
  [FightType.GUILD_ABSORB]: { panel: 'GuildAbsorbFightDlg', beginsByHand: true },
  [FightType.ESCORT]: { panel: 'EscortFightDlg', hasExit: true },
  [FightType.CITY_WAR]: siege,
  [FightType.MINE_FIGHT]: siege,
  [FightType.COPY_TRAVEL]: {
    panel: 'CopyTravelFightDlg',
    params: ({ fightUser }: { fightUser: unknown }) => [fightUser],
    hidesFigures: true,
  },
  [FightType.MULTI_COPY]: { panel: 'MultiCopyFightDlg', hasExit: true, hidesMenus: true },
  [FightType.RESOURCE_COPY]: {
    panel: 'ResourceFightDlg',
    params: ({ type, copyId }: { type: number; copyId: number }) => [type, copyId],
    hasExit: true,
    isAutomatic: true,
    hidesMenus: true,
  },
  [FightType.LOST_TOWER]: { panel: 'LostTowerFightDlg' },
};

export const fightRuleOf = ({ fightType }: BattleScene): FightRule => rules[fightType] ?? none;

export const fightsByItselfIn = (battle: BattleScene): boolean =>
  !fightRuleOf(battle).beginsByHand && battle.isFuncOpen(SceneFunction.AUTO_FIGHT);

export const canSteerIn = (battle: BattleScene): boolean =>
  !fightRuleOf(battle).isAutomatic && battle.sceneCfg?.type !== SceneType.MAIN_CITY;
