/*
 * Lists the curiosities of one kind and lets the player wear, activate, star and strengthen the
 * selected one. The rows are sorted once on creation; from then on each redraw reads the selection
 * and the manager afresh, so a row keeps its place while its state changes. Requests go through
 * the manager, and the dialog redraws after a successful answer unless it has been destroyed
 * meanwhile. Strengthening can repeat while held, and is stopped by a new selection, missing
 * material, a failed request or closing.
 */
import type { Data } from '#data';
import type { HtmlText, Label } from '#engine';
import { BaseDialog } from '../../base/BaseDialog';
import type { AniView } from '../../base/component/AniView';
import type { Button } from '../../base/component/Button';
import type { ImageView } from '../../base/component/ImageView';
import type { List } from '../../base/component/List';
import { keepFresh } from '../../base/keepFresh';
import { SkinPath } from '../../base/SkinPath';
import { hideWhileOpen } from '../../core/hideWhileOpen';
import type { CommonCombatView } from '../../items/widgets/CommonCombatView';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { queueMessage } from '../../shell/messages';
import { formatBigNumber } from '../../shell/text/numberTexts';
import { ui } from '../../shell/ui';
import type { GrowPanel, Step } from '../shared/GrowPanel';
import type { CuriositiesPropsView } from './CuriositiesPropsView';
import { CuriositiesStageDlg } from './CuriositiesStageDlg';

/** Under which the power of the curiosities is counted. */
const powerKey = 59;
/**
 * Indexed by kind, so the order must follow the numbers of the kinds.
 */
const titles = ['huangzi', 'xuanzi', 'dizi', 'tianzhi'];
const scrollMs = 100;
const holdMs = 200;
/** Of the two steps, from the middle, while both are there and for one alone. */
const stepPlace = { strength: -36, star: 196, alone: 68 } as const;
const wearSkins = { worn: 'curiosities/btn_anniu2.png', free: 'curiosities/btn_anniu2$select.png' } as const;

type Row = Data.ArtifactCuriosities;

/** All curiosities of a kind, and how the chosen one grows. */
export class CuriositiesLvlUpDlg extends BaseDialog {
  declare imgTitle: ImageView;
  declare lblCombat: CommonCombatView;
  declare lstCuriosities: List;
  declare aniShow: AniView;
  declare imgName: ImageView;
  declare lblStrength: Label;
  declare lblStar: Label;
  declare lblOwnCombat: Label;
  declare btnStage: Button;
  declare btnWear: Button;
  declare aniWear: AniView;
  declare viewProps: CuriositiesPropsView;
  declare htmlPassive: HtmlText;
  declare viewStrength: GrowPanel;
  declare viewStar: GrowPanel;
  declare lblHold: Label;

  constructor(
    private readonly kind = 0,
    /** Of a row, or of its curiosity. */
    private readonly wantedId = -1,
  ) {
    super();
  }

  /**
   * The guard keeps a second call from sending the event again. The strength panel may not exist
   * yet when the dialog goes away early, hence the optional call. The event goes out last, so that
   * listeners such as the circle of kinds redraw once this is closed.
   */
  override destroy(destroyChildren?: boolean): void {
    if (this.destroyed) return;
    this.viewStrength?.stopRepeating();
    super.destroy(destroyChildren);
    eventBus.event(GameEvent.CURIOSITIES_DATA_CHANGE);
  }

  protected override onCreate(): void {
    this.imgTitle.skin = `curiosities/img_${titles[this.kind]}.png`;
    this.lblCombat.followModule(powerKey);
    this.viewStrength.repeatWhileHeld(holdMs);
    const rows = this.listRows();
    // The wanted number may match either column. Without a match the index is -1, which the
    // maximum below turns into the first row.
    const wanted = rows.findIndex(({ id, curiositiesId }) => [id, curiositiesId].includes(this.wantedId));
    this.lstCuriosities.data = rows;
    this.lstCuriosities.selectedIndex = Math.max(0, wanted);
    this.lstCuriosities.tweenTo(Math.max(0, wanted), scrollMs);
    keepFresh(this, () => this.draw(), GameEvent.CURIOSITIES_DATA_CHANGE, GameEvent.ITEM_CHANGED);
  }

  /**
   * A held button must not go on strengthening after the selection has moved to another curiosity.
   */
  protected onLstCuriositiesSelect(): void {
    this.viewStrength.stopRepeating();
    this.draw();
  }

  protected onBtnWearClick(): void {
    if (this.selected) void this.wear(this.selected.curiositiesId);
  }
  protected onBtnStageClick(): void {
    const options = { params: [this.selected?.curiositiesId] } as const;
    void hideWhileOpen(this, ui.popup(CuriositiesStageDlg, options));
  }

  /**
   * Undefined when the list is empty or nothing is selected, so callers have to check it.
   */
  private get selected(): Row | undefined {
    return this.lstCuriosities.getItem(this.lstCuriosities.selectedIndex) as Row | undefined;
  }

  /** First what can be activated, then what can grow, then what is there. */
  private listRows(): Row[] {
    const { curiosities } = gameGlobal.manager;
    // The order of the tests matters: once activation is ruled out, a positive row check means
    // that an active curiosity can grow. The rest is 2 when active and 3 when not.
    const rank = (row: Row): number => {
      if (curiosities.checkActive(row)) return 0;
      if (curiosities.checkRow(row)) return 1;
      return curiosities.isActive(row.curiositiesId) ? 2 : 3;
    };
    // Sorting in place is fine, since the manager filters into a new array. Equal ranks fall back
    // to the id, which keeps the order predictable.
    return curiosities
      .getShownRows(this.kind)
      .sort((one, other) => rank(one) - rank(other) || one.curiositiesId - other.curiositiesId);
  }

  /**
   * The list is refreshed even without a selection; the rest needs a row. What is shown comes from
   * the manager, so its records must be up to date before this runs.
   */
  private draw(): void {
    const row = this.selected;
    this.lstCuriosities.refresh();
    if (!row) return;
    const { curiosities } = gameGlobal.manager;
    const id = row.curiositiesId;
    const isWorn = curiosities.isWear(id);
    this.aniShow.skin = SkinPath.getCuriositiesShowRes(row.showId);
    this.imgName.skin = `curiosities.d/${row.descIcon}.png`;
    this.lblStrength.text = `+${curiosities.getStrengthCount(id)}`;
    this.lblStar.text = `★+${curiosities.getStarCount(id)}`;
    this.lblOwnCombat.text = `战力 ${formatBigNumber(curiosities.getCombat(id))}`;
    this.btnStage.badge = curiosities.checkStage(row);
    this.btnWear.skin = isWorn ? wearSkins.worn : wearSkins.free;
    this.btnWear.label = isWorn ? '穿戴中' : '穿戴';
    this.btnWear.gray = !curiosities.isActive(id); // it still tells why
    this.aniWear.visible = isWorn;
    this.viewProps.updateView(id);
    // A row without a passive must clear the text, or that of the previous selection would remain.
    this.htmlPassive.innerHTML = row.psvId ? row.psvDesc : '';
    this.showSteps(row);
  }

  /**
   * Places and fills the two grow panels. The star panel doubles as the activation panel while the
   * curiosity is inactive; strengthening is offered after activation.
   */
  private showSteps(row: Row): void {
    const { viewStar, viewStrength } = this;
    const { curiosities } = gameGlobal.manager;
    const id = row.curiositiesId;
    const isActive = curiosities.isActive(id);
    // An empty list means that there is no such step. An inactive curiosity gets none for
    // strength, although its strength of 0 would have a price.
    const strengthCosts = isActive ? curiosities.newStrengthCost(row, curiosities.getStrengthCount(id)) : [];
    const starCosts = isActive ? curiosities.newStarCost(row, curiosities.getStarCount(id)) : row.activation;
    // With nothing left to pay for, the star panel stays visible to show the end of the growth.
    const isAtTop = strengthCosts.length + starCosts.length === 0;
    this.lblHold.visible = viewStrength.visible = strengthCosts.length > 0;
    viewStar.visible = starCosts.length > 0 || isAtTop;
    // Visibility has to be settled first, as each place depends on whether the other panel is
    // there. With both, they stand at -36 and 196; with the stars at their maximum, strength moves
    // to 68 alone.
    viewStrength.centerX = this.lblHold.centerX = viewStar.visible ? stepPlace.strength : stepPlace.alone;
    viewStar.centerX = viewStrength.visible ? stepPlace.star : stepPlace.alone;
    viewStrength.show({
      label: '强化',
      costs: strengthCosts,
      // The id is fixed when the panel is filled, so a step belongs to the curiosity that was
      // drawn, even if the selection changes while the request is under way.
      take: () => this.strengthen(id),
      lack: () => {
        viewStrength.stopRepeating();
        queueMessage('强化材料不足');
      },
    });
    const grow: Step = {
      label: isActive ? '升星' : '激活',
      costs: starCosts,
      take: () => (isActive ? this.addStar(id) : this.activate(id)),
      lack: () => queueMessage(isActive ? '升星材料不足' : '激活材料不足'),
    };
    // Null stands for no further step, as opposed to a step that can't be paid.
    viewStar.show(isAtTop ? null : grow);
  }

  /**
   * Redrawing after an answer gives the panel the costs of the following level, which a held
   * button needs for its next round. Without an answer the repeating ends, or the same request
   * would be tried again.
   */
  private async strengthen(id: number): Promise<void> {
    const answer = await gameGlobal.manager.curiosities.reqArtifactStrength(id);
    if (this.destroyed) return;
    if (answer) this.draw();
    else this.viewStrength.stopRepeating();
  }

  private async addStar(id: number): Promise<void> {
    if ((await gameGlobal.manager.curiosities.reqArtifactStar(id)) && !this.destroyed) this.draw();
  }

  /** The first one of its kind is worn at once. */
  private async activate(id: number): Promise<void> {
    const { curiosities } = gameGlobal.manager;
    if (!(await curiosities.reqArtifactActivation(id))) return;
    if (!this.destroyed) this.draw();
    // This also happens when the dialog was closed during the request: the destroyed check above
    // covers just the drawing, and wear makes its own check.
    if (!curiosities.getWearedItem(this.kind)) await this.wear(id);
  }

  /**
   * Wearing needs activation first and says so otherwise. A curiosity that is already worn causes
   * no request, so there is no way to take it off here.
   */
  private async wear(id: number): Promise<void> {
    const { curiosities } = gameGlobal.manager;
    if (!curiosities.isActive(id)) queueMessage('请先激活');
    else if (!curiosities.isWear(id) && (await curiosities.reqArtifactWear(id)) && !this.destroyed)
      this.draw();
  }
}
