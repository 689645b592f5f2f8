/*
 * Shows the partner's figure, rank, stars, properties and skills, and offers the next step of
 * growth. updateView redraws the page from the live partner data and starts initItem, which picks
 * between activation, a star, a rank or nothing. The button there leads to reqActive or
 * reqPartnerStarUp, which ask for the change and then come back to updateView, after a
 * presentation if the rank rose. The arrows let the player look at other ranks without touching
 * that data.
 */
import { Data } from '#data';
import { type Box, type Label, timers } from '#engine';
import { playOnce } from '../../base/animation/playOnce';
import type { AniView } from '../../base/component/AniView';
import type { List } from '../../base/component/List';
import { LatestOnly } from '../../base/LatestOnly';
import { View } from '../../base/View';
import type { PartnerData } from '../../core/player/PartnerData';
import type { WgtAvatarView } from '../../items/figure/WgtAvatarView';
import { propName } from '../../items/props/propTexts';
import type { CommonCombatView } from '../../items/widgets/CommonCombatView';
import { ActorType } from '../../scene/actor/ActorType';
import { propId } from '../../shell/constants/propId';
import { gameGlobal } from '../../shell/gameGlobal';
import { toChineseNumber } from '../../shell/text/chineseNumber';
import { ui } from '../../shell/ui';
import type { GrowPanel } from '../shared/GrowPanel';
import type { PreviewArrows } from '../shared/PreviewArrows';
import { PartnerAdvancedSucDlg } from './PartnerAdvancedSucDlg';
import type { PartnerDetailsDlg } from './PartnerDetailsDlg';
import type { PartnerPropCellView } from './PartnerPropCellView';
import type { PartnerSkllListView } from './PartnerSkllListView';
import { MAXSTAR, popPartnerGains, starRowId } from './partnerProps';
import { activatePartner, raisePartner } from './partnerSteps';
import { findSlotRanks } from './skillSlots';

const rankChangeMs = 500;
const restAfterAdvanceMs = 1000;
const star = { first: 61, pitch: 43 } as const;
/** Places of the strip at which the opening of a slot can show. */
const lastUnlockPlace = 4;

/** Of attack and defence only the upper ends are told. */
const lowerEnds: readonly number[] = [propId.attackLow, propId.defenceLow];
const shortNames: Readonly<Record<number, string>> = {
  [propId.health]: '生命',
  [propId.attackHigh]: '攻击',
  [propId.defenceHigh]: '防御',
};

/** The partner, what he is able to do, and what his next star or rank costs. */
export class PartnerDetailsView extends View {
  declare viewCombat: CommonCombatView;
  declare lblName: Label;
  declare lblRank: Label;
  declare viewAvatar: WgtAvatarView;
  declare viewArrows: PreviewArrows;
  declare boxStars: Box;
  declare lstProps: List;
  declare viewSkills: PartnerSkllListView;
  declare viewGrow: GrowPanel;
  declare aniRank: AniView;
  declare aniAdvanced: AniView;
  declare aniBurst: AniView;
  declare aniStar: AniView;
  declare aniGrown: AniView;
  declare aniUnlock: AniView;

  private readonly slotRanks = findSlotRanks();
  private readonly latest = new LatestOnly(this);

  awaken(): void {
    this.updateView();
  }

  protected override onCreate(): void {
    this.viewAvatar.type = ActorType.PARTNER;
    // Set directly, so that the tween in updateView starts from the present figure and not from
    // nothing.
    this.viewCombat.value = this.partner.combat;
  }

  protected onViewArrowsChange(): void {
    this.changeAvator(this.viewArrows.index);
  }

  protected async onBtnRoleClick(): Promise<void> {
    await popPartnerGains();
  }

  protected onLstPropsRender(cell: PartnerPropCellView, index: number): void {
    const [id, value] = this.lstProps.getItem(index) as [number, number];
    const name = shortNames[id] ?? propName(id);
    cell.setData(name, value, Data.getProperty(id)?.type ?? 0);
  }

  private get partner(): PartnerData {
    return gameGlobal.manager.player.me.partner;
  }

  /** `hasAdvanced`: the player is to see the new rank come. */
  private updateView(hasAdvanced = false): void {
    const { isActive, rank, star: stars, combat, skillSlot } = this.partner;
    const { viewArrows } = this;
    viewArrows.visible = isActive;
    // The next rank can be looked at, no further one.
    viewArrows.count = Math.min(rank + 1, Data.maxPartners);
    // Ranks count from 1 and the arrows from 0. At rank 3 the count is 4 and the index 2, which
    // leaves index 3 for the preview of rank 4.
    viewArrows.index = rank - 1;
    this.showFigure(rank);
    // After an advance the rank's text changes during the clip and not at once.
    if (hasAdvanced) this.presentRank(rank);
    else this.showRank(rank);
    // Relies on boxStars having at least MAXSTAR children; the first ones, as many as there are
    // stars, are shown.
    for (let index = 0; index < MAXSTAR; index++) this.boxStars.getChildAt(index)!.visible = index < stars;
    this.viewCombat.tweenCombat = combat;
    this.viewSkills.updateSkill(skillSlot, this.slotRanks);
    this.updateProp();
    this.initItem().catch(ui.reportFailure);
    // The skill tab depends on the first slot, which may just have been filled.
    (ui.getParentDialog(this) as PartnerDetailsDlg | undefined)?.refreshTabs();
  }

  // ---------------------------------------------------------------- the figure

  /** Looks at the partner of another rank. */
  private changeAvator(index: number): void {
    this.showFigure(index + 1);
    this.showRank(index + 1);
    // Growing applies to the partner's real rank, so the panel is hidden while another rank is
    // being looked at.
    this.viewGrow.visible = index === this.partner.rank - 1;
  }

  private showFigure(rank: number): void {
    const row = Data.getPartner(rank);
    // Without a row the former name and figure stay.
    if (!row) return;
    this.lblName.text = row.name;
    this.viewAvatar.pose(row.displayId);
  }

  private showRank(rank: number): void {
    // Drops a change still pending from presentRank; otherwise it could put the new rank's text
    // over one the player has since turned to.
    timers.clear(this, this.showRank);
    this.lblRank.text = `${toChineseNumber(Data.getPartner(rank)?.partnerRank ?? rank)}阶`;
  }

  private presentRank(rank: number): void {
    void playOnce(this.aniRank);
    timers.once(rankChangeMs, this, this.showRank, [rank]);
    // Finds the slot that opens exactly at this rank; if there is none, the unlocking clip is left
    // out.
    const slot = [...this.slotRanks].find(([, opensAt]) => opensAt === rank)?.[0];
    if (!slot) return;
    // Slot 2 gives 104 * 1 - 54 = 50. Slots from 4 on share x 258.
    this.aniUnlock.x = 104 * (Math.min(slot, lastUnlockPlace) - 1) - 54;
    void playOnce(this.aniUnlock);
  }

  private updateProp(): void {
    const { prop, config } = this.partner;
    // Keeps whole numbers of those properties that the rank's row also has, without the lower
    // ends. With no config the list is empty.
    this.lstProps.data = Object.entries(prop)
      .map(([id, value]): [number, number] => [Number(id), Math.trunc(value)])
      .filter(([id]) => config && id in config.properties && !lowerEnds.includes(id));
  }

  // ---------------------------------------------------------------- growing

  private async initItem(): Promise<void> {
    const { isActive, rank, star: stars, config } = this.partner;
    const { viewGrow } = this;
    // The branches for activation and the highest rank do not wait, so an older wait still running
    // has to be dropped before it can fill the panel over them.
    this.latest.cancel();
    viewGrow.visible = true;
    viewGrow.clear();
    if (!isActive) {
      viewGrow.show({ label: '激活', badge: true, take: () => this.reqActive() });
    } else if (stars < MAXSTAR) {
      const row = await this.latest.of(Data.getPartnerStarAsync(starRowId(rank, stars + 1)));
      // undefined ends the method here, whereas another empty value goes on to show(), which then
      // gets no offer.
      if (row === undefined) return;
      viewGrow.show(
        row && {
          label: '升星',
          costs: row.starConsume,
          isGrayWhenShort: true,
          take: () => this.reqPartnerStarUp(),
        },
      );
    } else if (rank >= Data.maxPartners || !config) {
      viewGrow.show(null);
    } else {
      const { condition } = gameGlobal.manager;
      const isMet = condition.checkIsEnough(config.condition);
      // A condition that is met yields an empty string, which is different from the undefined
      // tested below and leaves the offer without a condition text.
      const missing = await this.latest.of(
        isMet ? Promise.resolve('') : condition.getDesc(config.condition, false),
      );
      if (missing === undefined) return;
      viewGrow.show({
        label: '升阶',
        costs: config.rankConsume,
        isGrayWhenShort: true,
        condition: missing && `升阶限制:${missing}`,
        // The same request serves for stars and ranks; reqPartnerStarUp tells afterwards which of
        // the two it was.
        take: () => this.reqPartnerStarUp(),
      });
    }
  }

  private async reqActive(): Promise<void> {
    if (!(await activatePartner())) return;
    // The null leaves out the skill part of the dialog. The popup does not depend on this page
    // still being there; only the redraw does.
    void ui.popup(PartnerAdvancedSucDlg, {
      params: [null, 'partner/img_zhanjiangshangzhen.png'],
    });
    if (!this.destroyed) this.updateView();
  }

  private async reqPartnerStarUp(): Promise<void> {
    // Remembered before the request, because the getter reads live data that will have changed
    // afterwards.
    const { rank } = this.partner;
    if (!(await raisePartner()) || this.destroyed) return;
    if (this.partner.rank > rank) {
      await this.presentAdvance();
      return;
    }
    this.updateView();
    // The third star lies at 61 + 43 * 2 = 147. The star count is read after the rise, so this is
    // the new star.
    this.aniStar.x = star.first + star.pitch * (this.partner.star - 1);
    void playOnce(this.aniBurst);
    void playOnce(this.aniStar);
    void playOnce(this.aniGrown, 'ani.d/hundun/shengxing.json');
  }

  /**
   * Holds back updateView until the clip and the dialog are over, so the old rank stays on the
   * page meanwhile. The work in finally also runs if one of them fails; otherwise the page would
   * stay without mouse input.
   */
  private async presentAdvance(): Promise<void> {
    this.mouseEnabled = false;
    try {
      await playOnce(this.aniAdvanced);
      if (this.destroyed) return;
      const dialog = await ui.popup(PartnerAdvancedSucDlg, { params: [this.slotRanks] });
      await dialog.wait();
    } finally {
      if (!this.destroyed) {
        this.updateView(true);
        // Follows updateView, which has just given the skill strip the new slots.
        this.viewSkills.unlockSkill();
        // Input returns 1000 ms after the redraw, not together with it.
        timers.once(restAfterAdvanceMs, this, this.takeInput);
      }
    }
  }

  private takeInput(): void {
    this.mouseEnabled = true;
  }
}
