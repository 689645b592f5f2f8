/*
 * Runs the realm page. load and the level-up event set place, the copy this page shows, and
 * updateView spreads it to the ring, the strip, the step panel and the advance panel. A tap on a
 * step comes back as an event with its position, and showStep then shows that step's gain and
 * price without moving the role. Steps and breakthroughs go straight to the manager, while the
 * last one of a layer first opens the advance panel, whose button calls advance.
 */
import { Data } from '#data';
import type { Label } from '#engine';
import { playOnce } from '../../base/animation/playOnce';
import type { AniView } from '../../base/component/AniView';
import type { ImageView } from '../../base/component/ImageView';
import { keepFresh } from '../../base/keepFresh';
import { View } from '../../base/View';
import { openScreen } from '../../core/link/openScreen';
import { formatProp, propName } from '../../items/props/propTexts';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { ui } from '../../shell/ui';
import type { GrowPanel } from '../shared/GrowPanel';
import type { HierarchyBottomView } from './HierarchyBottomView';
import { HierarchyLayerupSuccessDlg } from './HierarchyLayerupSuccessDlg';
import type { HierarchyLvlUpView } from './HierarchyLvlUpView';
import { HierarchyLvupSuccessDlg } from './HierarchyLvupSuccessDlg';
import type { HierarchyMiddleStateView } from './HierarchyMiddleStateView';
import { maxSteps } from './ladder';
import { ownPlace, type RealmPlace } from './place';

const thirds = 3;

/** The realm: eight steps and a breakthrough a level, and an advance at the end of each layer. */
export class HierarchyView extends View {
  override _modelEvents = [GameEvent.HIERARCHY_LEVEL_UP, GameEvent.HIERARCHY_STATE_CLICK];

  declare baguaTopView: HierarchyMiddleStateView;
  declare baguaBotView: HierarchyBottomView;
  declare lblLevel: Label;
  declare imgLayer: ImageView;
  declare imgStage: ImageView;
  declare lblAttName: Label;
  declare lblAttValue: Label;
  declare imgAttArrow: ImageView;
  declare lblAttAdd: Label;
  declare imgLvlState: ImageView;
  declare viewGrow: GrowPanel;
  declare viewAdvance: HierarchyLvlUpView;
  declare aniLvlUp: AniView;

  private place: RealmPlace = { curLayer: 1, curLv: 0, curPos: 0 };

  protected override onCreate(): void {
    this.viewAdvance.advance = () => this.advance();
    keepFresh(this, () => this.load());
  }

  private async load(): Promise<void> {
    await gameGlobal.manager.hierarchy.prepareData();
    // The page may be gone by the time the data is there.
    if (this.destroyed) return;
    this.place = ownPlace();
    this.updateView();
    this.baguaTopView.playCirclyProcessAni();
  }

  /** False while there was something else to close. */
  checkToClose(): boolean {
    // Read before the panel is hidden, as HierarchyDlg closes only on true.
    const isClosed = !this.viewAdvance.visible;
    this.viewAdvance.visible = false;
    return isClosed;
  }

  onHierarchyStateClick(position: number): void {
    this.showStep(position);
  }

  onHierarchyLevelUp(curLayer: number, curLv: number, curPos: number): void {
    // Kept because the dialogs need the layer and level that were left, not just the new ones.
    const before = this.place;
    this.place = { curLayer, curLv, curPos };
    this.updateView();
    // Has to follow updateView, which opens the panel when the eighth step of a last level is
    // done; after a step it stays shut until the player taps the button.
    this.viewAdvance.visible = false;
    this.baguaTopView.playLvlUpAni(curPos);
    // A new layer may also come with position 0, so it is tested first and only one dialog
    // appears.
    if (curLayer !== before.curLayer)
      void ui.popup(HierarchyLayerupSuccessDlg, { params: [curLayer, before.curLayer] });
    else if (curPos === 0)
      void ui.popup(HierarchyLvupSuccessDlg, { params: [before.curLayer, before.curLv] });
  }

  private updateView(): void {
    const { place } = this;
    const { hierarchy } = gameGlobal.manager;
    const { name = '', maxLevel = 0 } = Data.getHierarchy(place.curLayer) ?? {};
    this.lblLevel.text = maxLevel ? `${name} ${place.curLv}重/${maxLevel}重` : name;
    this.imgLayer.skin = `hierarchy.d/img_tupo_${place.curLayer}.png`;
    // Comes from the player's level, not from place; 4 means the layer has no parts, and the
    // picture is hidden.
    const third = hierarchy.getCurStage();
    this.imgStage.visible = third <= thirds;
    if (this.imgStage.visible) this.imgStage.skin = `state/img_stage_${third}.png`;
    // Where nothing is left to do, nothing is dark.
    const shown = maxLevel ? place : { ...place, curPos: maxSteps + 1 };
    this.baguaTopView.updateView(shown);
    this.baguaBotView.updateView(shown);
    // Back to the next step, whichever one was looked at before.
    this.showStep(place.curPos + 1);
    if (this.isAdvance(place.curPos + 1)) this.openAdvance();
    else this.viewAdvance.visible = false;
  }

  /** The ninth step of a layer's last level. */
  private isAdvance(position: number): boolean {
    const { curLayer, curLv } = this.place;
    const maxLevel = gameGlobal.manager.hierarchy.getMaxLevelByLayer(curLayer);
    // In a layer of 9 levels, position 9 at level 9 passes; at level 8 it is still a breakthrough.
    return maxLevel > 0 && position > maxSteps && curLv >= maxLevel;
  }

  /** What the step costs and gives. */
  private showStep(position: number): void {
    const { curLayer, curLv, curPos } = this.place;
    const { hierarchy } = gameGlobal.manager;
    const row = Data.getHierarchy(curLayer);
    if (!row) return;
    const isAdvance = this.isAdvance(position);
    const hasGain = row.maxLevel > 0 && !isAdvance;
    this.imgLvlState.visible = !hasGain;
    this.imgLvlState.skin = row.maxLevel ? 'state/img_hua01.png' : 'state/img_huashu02.png';
    // Position 0 blanks the labels and the arrow, leaving the spot to imgLvlState.
    this.showGain(hasGain ? position : 0);
    if (!row.maxLevel) {
      this.viewGrow.clear();
      return;
    }
    const next = curPos + 1;
    const costs = hierarchy.getCurCostItemByConfig(row, curLv, position);
    // Steps done or yet to come can be looked at but not taken, so the button only leads back to
    // the next one.
    if (position !== next) {
      this.viewGrow.show({ label: '返回当前', costs, isFree: true, take: () => this.returnTo(next) });
      return;
    }
    this.viewGrow.show({
      label: isAdvance ? '破 境' : position > maxSteps ? '突 破' : '修 炼',
      costs,
      // An advance asks for more than costs.
      get badge() {
        // Being a getter, it is worked out anew on each read of this object and not fixed when the
        // step is shown.
        return isAdvance ? hierarchy.checkCanAdvanceUp() : undefined;
      },
      take: () => (isAdvance ? this.openAdvance() : hierarchy.reqHieraryLevelUp()),
      lack: ({ key }) => openScreen('GetResourceDlg', 'popup', { params: [key] }),
    });
  }

  private showGain(position: number): void {
    const { curLayer, curLv } = this.place;
    const { preAttr, curAttr } = gameGlobal.manager.hierarchy.getLevelUpAttr(curLayer, curLv, position);
    const name = position ? propName(preAttr.key) : '';
    this.imgAttArrow.visible = Boolean(name);
    this.lblAttName.text = name;
    this.lblAttValue.text = name && formatProp(preAttr.key, preAttr.value);
    this.lblAttAdd.text = name && formatProp(curAttr.key, curAttr.value);
  }

  private returnTo(position: number): void {
    // Sent as if that step had been tapped, so ring, strip and this page all select it together.
    eventBus.event(GameEvent.HIERARCHY_STATE_CLICK, position);
  }

  private openAdvance(): void {
    this.viewAdvance.visible = true;
    this.viewAdvance.updateLvUpView(this.place);
  }

  private async advance(): Promise<void> {
    const { hierarchy } = gameGlobal.manager;
    // While the new layer is still on its way to the screen, another tap would pay for the first step there.
    if (!hierarchy.checkCanAdvanceUp() || !(await hierarchy.reqHieraryLevelUp(true)) || this.destroyed)
      return;
    // Plays in the second before HIERARCHY_LEVEL_UP arrives, a delay asked for by the true above.
    void playOnce(this.aniLvlUp);
  }
}
