/*
 * Draws the guild's skills as a list, with a panel for the chosen one, and lets the player raise
 * it with contribution. load() asks the guild manager for the records, wraps each in a
 * GuildSkillItem and hands them to the list. A new choice, a change of contribution or a learned
 * level then leads to showDetail(), which draws what is known at once and leaves to showLevels()
 * what needs config rows. Those rows arrive later, so answers pass through LatestOnly guards, and
 * one that comes back empty is dropped. The cells follow the same pattern for their badges.
 */
import { Data } from '#data';
import type { Label } from '#engine';
import { BaseDialog } from '../../base/BaseDialog';
import type { Button } from '../../base/component/Button';
import { CellView } from '../../base/component/CellView';
import type { ImageView } from '../../base/component/ImageView';
import type { List } from '../../base/component/List';
import { LatestOnly } from '../../base/LatestOnly';
import { GuideTargetId } from '../../core/guide/guideTargets';
import { openItemTips } from '../../items/icons/itemTips';
import { formatProp } from '../../items/props/propTexts';
import { propDefs } from '../../shell/constants/propDefs';
import { GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { formatBigNumber } from '../../shell/text/numberTexts';
import { openUpgrade } from './GuildHallDlg';
import { guildContribution } from './GuildManager';
import { GuildSkillItem, guildSkillNames } from './GuildSkillItem';
import { BuildingType } from './guildCodes';

const stepMs = 100;
/** The list stands at its start while one of these is chosen. */
const firstShown = 3;

export class GuildSkillDlg extends BaseDialog {
  override _modelEvents = [
    GameEvent.GUILD_UPDATE_LV,
    GameEvent.GUILD_UPDATECOIN,
    GameEvent.GUILD_INFO_CHANGED,
  ];
  /**
   * The declared fields only give types and emit no code, so nothing here sets or resets them.
   * They must be filled before onCreate() runs, since it uses the list at once.
   */
  declare lstSkills: List;
  declare imgSkill: ImageView;
  declare lblLevel: Label;
  declare lblMax: Label;
  declare lblDesc: Label;
  declare lblNow: Label;
  declare lblArrow: Label;
  declare lblNext: Label;
  declare lblTop: Label;
  declare lblCost: Label;
  declare imgCoin: ImageView;
  declare btnLeft: Button;
  declare btnRight: Button;
  declare btnLearn: Button;

  /**
   * The list and the detail have a guard each. With a shared one, a choice made during load()
   * would discard the answer that fills the list.
   */
  private readonly latest = new LatestOnly(this);
  private readonly latestDetail = new LatestOnly(this);

  protected override onCreate(): void {
    // The cell is looked up when the guide asks for it, not now, because load() has not yet filled
    // the list.
    gameGlobal.manager.guide.registCompFun(
      GuideTargetId.GUILD_SKILL_LIST,
      this,
      (index) => this.lstSkills.getCell(index) as CellView | null,
    );
    // Drawn once before the answer comes, so that the buttons already fit a list without a choice.
    this.showDetail();
    void this.load();
  }

  /** The level of the hall decides how far each skill goes. */
  onUpdateGuildLv(): void {
    void this.load();
  }

  /** Also after a lost connection, which may have taken an answer with it. */
  onGuildInfoChanged(): void {
    void this.load();
  }
  /** What was out of reach may be so no longer. */
  onUpdateGuildCoin(): void {
    this.lstSkills.refresh();
    this.showDetail();
  }

  private async load(): Promise<void> {
    // The catch turns a failed request into null, so the skills shown so far stay as they are.
    const answer = await this.latest.of(gameGlobal.manager.guild.reqGuildSkillLoad().catch(() => null));
    if (!answer) return;
    // Read before the data is replaced, and put back after it. An index of -1, nothing chosen,
    // becomes 0, so the first skill is chosen after the first load.
    const selected = Math.max(0, this.lstSkills.selectedIndex);
    this.lstSkills.data = answer.skills.map((skill) => new GuildSkillItem(skill));
    this.lblLevel.text = `${gameGlobal.manager.guild.getBuildLv(BuildingType.SKILLS)}级`;
    this.lstSkills.selectedIndex = selected;
    // Called directly, so the panel follows the new items even when the index is the same as
    // before.
    this.showDetail();
  }

  protected onLstSkillsSelect(): void {
    // The cells pick their frame while they are drawn, so the old and the new choice both need a
    // redraw.
    this.lstSkills.refresh();
    this.showDetail();
  }
  protected onBtnLeftClick(): void {
    this.step(-1);
  }
  protected onBtnRightClick(): void {
    this.step(1);
  }
  private step(places: number): void {
    const index = this.lstSkills.selectedIndex + places;
    // A step past either end does nothing: with 6 skills and index 5, a step of 1 gives 6 and
    // returns.
    if (index < 0 || index >= this.lstSkills.length) return;
    this.lstSkills.selectedIndex = index;
    // Index 2 scrolls to 0, index 3 scrolls to 3. The detail is not drawn here but left to
    // onLstSkillsSelect().
    this.lstSkills.tweenTo(index < firstShown ? 0 : index, stepMs);
  }

  protected async onBtnLearnClick(): Promise<void> {
    // Taken before the request, so the answer goes to the skill that was clicked, even if another
    // is chosen in the meantime.
    const skill = this.lstSkills.selectedItem as GuildSkillItem | undefined;
    if (!skill) return;
    const answer = await gameGlobal.manager.guild.reqGuildLvUpSkill(skill.skillId);
    // The dialog may have been closed during the wait, and its children must not be touched after
    // that.
    if (!answer?.skill || this.destroyed) return;
    // Changes the item that the list already holds. Its maxLevel stays, as updateItem() does not
    // set it.
    skill.updateItem(answer.skill);
    this.lstSkills.refresh();
    this.showDetail();
  }
  protected onBtnLevelUpClick(): void {
    void openUpgrade(BuildingType.SKILLS);
  }
  protected onImgCoinClick(): void {
    openItemTips(Data.getItem(guildContribution)!);
  }

  // ---------------------------------------------------------------- the chosen skill

  private showDetail(): void {
    const { selectedIndex, length } = this.lstSkills;
    this.btnLeft.visible = selectedIndex > 0;
    // With an empty list and index -1 the test is -1 < -1, so both arrows stay hidden. At index 5
    // of 6 only the left one shows.
    this.btnRight.visible = selectedIndex < length - 1;
    const skill = this.lstSkills.selectedItem as GuildSkillItem | undefined;
    // A first guess until the rows are there: showLevels() sets both again by whether a next level
    // exists.
    this.lblArrow.visible = this.imgCoin.visible = Boolean(skill);
    if (!skill) {
      this.btnLearn.disabled = true;
      return;
    }
    this.imgSkill.skin = skill.icon;
    this.lblMax.text = `技能学习等级上限:${skill.maxLevel}级`;
    void this.showLevels(skill, selectedIndex);
  }

  private async showLevels(skill: GuildSkillItem, index: number): Promise<void> {
    // Read before the wait, because updateItem() may change the item meanwhile, and the level must
    // match the rows asked for here.
    const { level } = skill;
    const rows = [
      skill.getConfigAsync(),
      skill.getNextItem().getConfigAsync(),
      skill.getLockAsync(),
    ] as const;
    const loaded = await this.latestDetail.of(Promise.all(rows));
    if (!loaded) return;
    const [row, next, isLocked] = loaded;
    // The next row is found by id + 1, which after a skill's last level may be missing or belong
    // to another skill. A row of skill 1 at level 10, followed by one of skill 2, therefore counts
    // as fully learned.
    const canGrow = !!row && !!next && next.skillId === row.skillId && next.level === row.level + 1;
    this.lblArrow.visible = this.imgCoin.visible = canGrow;
    this.lblTop.text = row && !canGrow ? `已满级 ${describe(row)}` : '';
    if (!canGrow) {
      // Cleared because the labels may still hold the texts of the skill chosen before.
      for (const label of [this.lblDesc, this.lblNow, this.lblNext, this.lblCost]) label.text = '';
      this.btnLearn.disabled = true;
      this.btnLearn.badge = false;
      return;
    }
    // The row of level 0 tells what level 1 costs and brings.
    const cost = level ? next.studyCost : row.studyCost;
    const canPay = gameGlobal.manager.guild.guildGX >= cost;
    this.lblDesc.text = `${guildSkillNames[index] ?? row.name}Lv.${level}`;
    // At level 0 the row already holds the gain of level 1, so the present value is written as
    // zero and the row's own value goes to the right. At level 3 the left side shows row 3 and the
    // right side row 4.
    this.lblNow.text = describe(row, !level);
    this.lblNext.text = isLocked ? lockText(next) : describe(level ? next : row);
    this.lblCost.text = formatBigNumber(cost);
    this.lblCost.color = canPay ? '#dddddd' : '#ff0200';
    // A locked or too costly skill does not disable the button. The grey look and the red cost
    // tell of it instead.
    this.btnLearn.disabled = false;
    this.btnLearn.gray = isLocked;
    this.btnLearn.badge = canPay && !isLocked;
  }
}

/** The hall is asked for first; a high one still waits for the role. */
function lockText({ buildNeed, lvNeed }: Data.GuildSkill): string {
  // Called for locked skills only, so when the hall is high enough, the role's level must be what
  // is lacking. With the hall at 3 and a need of 5, the text names building level 5.
  const hallLevel = gameGlobal.manager.guild.getBuildLv(BuildingType.SKILLS);
  return hallLevel < buildNeed ? `建筑等级${buildNeed}解锁` : `角色等级${lvNeed}解锁`;
}

function describe({ property }: Data.GuildSkill, asZero = false): string {
  // Takes the first amount that is not zero; number-like keys come in ascending order, so that is
  // the lowest such id. Without one, the id and the value are both 0.
  const [id, value] = Object.entries(property).find(([, amount]) => amount !== 0) ?? [0, 0];
  return `${propDefs[Number(id)]?.displayName ?? ''}${formatProp(Number(id), asZero ? 0 : value)}`;
}

export class GuildSkillCellView extends CellView {
  declare imgFrame: ImageView;
  declare imgIcon: ImageView;
  declare lblName: Label;
  declare lblLevel: Label;

  /**
   * Each cell has its own guard, since it may be given another skill before the rows of the last
   * one arrive.
   */
  private readonly latest = new LatestOnly(this);

  override updateData(skill: GuildSkillItem, index: number): void {
    this.setData(skill, index);
  }

  setData(skill: GuildSkillItem, index: number): void {
    const isSelected = this.isChosen;
    this.imgFrame.skin = `guild/img_jinengkuang${isSelected ? '$select' : ''}.png`;
    this.imgIcon.skin = skill.icon;
    this.imgIcon.gray = skill.level === 0;
    this.lblName.text = guildSkillNames[index] ?? '';
    this.lblLevel.text = `Lv.${skill.level}`;
    void this.showBadge(skill);
  }

  private async showBadge(skill: GuildSkillItem): Promise<void> {
    const rows = Promise.all([skill.getNextItem().getConfigAsync(), skill.getLockAsync()]);
    const loaded = await this.latest.of(rows);
    if (!loaded) return;
    const [next, isLocked] = loaded;
    // A missing row gives undefined here, which equals no skill id, so the badge stays off without
    // a separate null test.
    const exists = next?.skillId === skill.skillId;
    this.badge = exists && !isLocked && next.studyCost <= gameGlobal.manager.guild.guildGX;
  }
}
