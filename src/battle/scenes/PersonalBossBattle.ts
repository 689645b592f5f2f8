/*
 * Runs a fight against one boss, whose kind decides the table read, the scene entered and the
 * dialog shown on the way out. The result is kept in resultData while a guide is running: both the
 * end message and the end of a guide call showResultView, and whichever finds the way free shows
 * it. A win leads through the rewards back to the dialog of its kind, a defeat offers another try.
 */
import { Data, gameConf, openTypeKey } from '#data';
import type { pb } from '#pb';
import { gameGlobal } from '../../shell/gameGlobal';
import type { BattleActor } from '../actor/BattleActor';
import { FightType } from '../codes';
import { CopyScene, tellBoss, tellMonster } from './CopyScene';
import {
  homeAfterDefeat,
  leaveTo,
  openIfBuilt,
  rewardsOf,
  showFailure,
  showRewardThen,
  whenClosed,
} from './results';

/** Of the player, of the guild, or at the end of a chapter of the growing road. */
export const PersonalBossKind = { personal: 0, guild: 1, growRoad: 2 } as const;

const cloneSkillGuide = 176;
const guildTrialTab = 4;

const openMode: Readonly<Record<number, () => void>> = {
  [PersonalBossKind.personal]: () => void openIfBuilt('PersonalBossDlg'),
  [PersonalBossKind.guild]: () =>
    void openIfBuilt('GuildDlg', 'showMain', { params: [{ tabType: guildTrialTab }] }),
  [PersonalBossKind.growRoad]: () => void openIfBuilt('CloneSkillDlg'),
};

/** The player alone against one boss. */
export class PersonalBossBattle extends CopyScene {
  override fightType = FightType.PERSONAL_BOSS;
  protected override readonly tellsDeaths = true;
  /** A guide shows what the player has just picked up; the result waits for its end. */
  protected _guiding = false;
  private resultData: pb.PersonalBossEndNtf | null = null;

  /** On the growing road the copy is named by its scene. */
  static getScenedIdByCopyId(copyId: number, kind: number): number {
    // Static because the constructor needs the scene id before super() has run. An unknown copy
    // gives scene 0.
    return kind === PersonalBossKind.growRoad ? copyId : (bossRow(copyId, kind)?.sceneId ?? 0);
  }

  constructor(
    copyId: number,
    readonly personalType: number,
  ) {
    super(PersonalBossBattle.getScenedIdByCopyId(copyId, personalType), copyId);
  }

  override loadMonstersData(): Promise<unknown> {
    // On the growing road copyId is a scene id and not a table key, so no row is looked up and
    // nothing is preloaded.
    const monster =
      this.personalType === PersonalBossKind.growRoad ? 0 : bossRow(this.copyId, this.personalType)?.monster;
    return monster ? Data.getMonsterAsync(monster) : Promise.resolve();
  }

  // ---------------------------------------------------------------- what the panels hear

  override onAddActor(actor: BattleActor): void {
    super.onAddActor(actor);
    tellBoss(actor);
  }
  override _addSceneObj(object: pb.SceneObjInfo): void {
    super._addSceneObj(object);
    tellMonster(object);
  }

  // ---------------------------------------------------------------- result

  openFightResult(message: pb.PersonalBossEndNtf | pb.GuildPersonalBossEndNtf): void {
    this.resultData = message;
    this.stopAttack();
    this.showResultView();
  }

  protected showResultView(): void {
    const message = this.resultData;
    if (this._guiding || !message) return;
    // Taken out before showing, so a second call shows nothing.
    this.resultData = null;
    this.stopMusic();
    if (message.result === 1) {
      showRewardThen(this, rewardsOf(message.awards), () => leaveTo(this, openMode[this.personalType]));
      return;
    }
    const { copyId, personalType } = this;
    const again = (): void => gameGlobal.manager.fight.tryEnterPersonalBossBattle(copyId, personalType, true);
    showFailure(this, { btns: [homeAfterDefeat(), { label: '再次挑战', click: again }] });
  }

  // ---------------------------------------------------------------- guides

  override onMainPickItem(itemIds: readonly number[]): void {
    const { mOpen, guide } = gameGlobal.manager;
    // Goes on only while the module is still closed and the opening item is among those picked up.
    if (mOpen.checkModuleOpenByID(openTypeKey.chengzhangzhilujntb)) return;
    if (!itemIds.includes(gameConf.artifactSkillOpenItem)) return;
    // Raised before the dialog opens, so a result that arrives meanwhile is held back.
    this._guiding = true;
    const opening = openIfBuilt('CloneSkillLearnDlg', 'popup');
    void opening.then((dialog) => dialog && guide.showTriggerGuide(cloneSkillGuide));
    void whenClosed(this, opening, () => this.onGuideEnd());
  }

  protected onGuideEnd(): void {
    this._guiding = false;
    this.showResultView();
  }

  override clear(): void {
    // A guide that ends after the scene is cleared then finds no result to show.
    this.resultData = null;
    super.clear();
  }
}

function bossRow(copyId: number, kind: number): Data.PersonalBoss | Data.GuildPersonalBoss | null {
  // Every kind but guild reads the personal table; both callers sort out the growing road first.
  return kind === PersonalBossKind.guild ? Data.getGuildPersonalBoss(copyId) : Data.getPersonalBoss(copyId);
}
