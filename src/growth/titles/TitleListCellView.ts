/*
 * Draws one title as a folding row: the head has its skin, remaining time and wear button, the
 * details its properties and the cost of growing. setData() gives the row a title, folds it and
 * draws the head; showDetails() fills the lower part and returns its height. Wearing, activating
 * and expiry raise MEDAL_CHANGED, on which the list loads anew, whereas a later level-up redraws
 * just this row.
 */
import { Data } from '#data';
import type { Label, UIComponent } from '#engine';
import type { pb } from '#pb';
import type { AniView } from '../../base/component/AniView';
import type { Button } from '../../base/component/Button';
import type { ImageView } from '../../base/component/ImageView';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { MS_PER_SECOND } from '../../shell/time/units';
import { ui } from '../../shell/ui';
import { FoldingRow } from '../shared/FoldingRow';
import type { GrowPanel } from '../shared/GrowPanel';
import { TitleLvUpDlg } from './TitleLvUpDlg';
import type { TitlePropsView } from './TitlePropsView';
import { systemTitleId } from './titleKinds';

/**
 * Above and below the details; both parts stand at y 16 in the layout to match.
 */
const margin = 16;

/** A title; at a tap it tells what it gives, and what the next level costs. */
export class TitleListCellView extends FoldingRow {
  override _modelEvents = [GameEvent.ITEM_CHANGED];

  declare aniTitle: AniView;
  declare boxFold: UIComponent;
  declare btnWear: Button;
  declare imgWorn: ImageView;
  declare lblWorn: Label;
  declare lblTime: Label;
  declare viewProps: TitlePropsView;
  declare viewGrow: GrowPanel;

  private title!: pb.MedalUnit;

  get titleId(): number {
    return this.title.id;
  }

  /** Another title may have taken what this one needs. */
  onItemChanged(): void {
    this.showHead();
  }

  setData(title: pb.MedalUnit): void {
    this.title = title;
    this.fold();
    this.aniTitle.skin = gameGlobal.manager.medal.getMedalSkin(title.id, title.level);
    this.showHead();
    // The row may have shown another title before, whose countdown has to end before the text is
    // reset.
    this.stopCountdown(this.lblTime);
    this.lblTime.text = '';
    // Without an expiry (0) no countdown runs. expireAt is in seconds, while the countdown gets
    // milliseconds.
    if (title.expireAt > 0) {
      this.startCountdown(this.lblTime, title.expireAt * MS_PER_SECOND, {
        format: '剩余时间：HH:MM:ss',
        end: () => eventBus.event(GameEvent.MEDAL_CHANGED),
      });
    }
  }

  protected showDetails(): number {
    const { id, level } = this.title;
    const { medal } = gameGlobal.manager;
    const row = Data.getMedal(id);
    const canGrow = medal.canGrow(this.title);
    this.viewProps.show(id, level, canGrow && level > 0);
    this.viewGrow.visible = canGrow;
    if (canGrow) {
      // canGrow() may be true only for a title that has a medal row, since row is asserted here.
      this.viewGrow.show({
        label: level ? '升级' : '激活',
        costs: row!.levelUpItems,
        take: () => this.levelUp(),
      });
    }
    this.boxFold.badge = medal.canRaise(this.title);
    // Read after show() has set the height of viewProps. The taller part counts: heights of 200
    // and 150 give 200 + 2 * 16 = 232. A hidden grow panel counts as 0.
    return Math.max(this.viewProps.height, canGrow ? this.viewGrow.height : 0) + 2 * margin;
  }

  protected async onBtnWearClick(): Promise<void> {
    const { id, level } = this.title;
    // An inactive title opens or closes its details instead, where it can be activated. For the
    // system title at level 0, showHead() disables the button.
    if (!level && id !== systemTitleId) this.toggle();
    else if (await gameGlobal.manager.medal.reqMedalWearReq(id)) eventBus.event(GameEvent.MEDAL_CHANGED);
  }

  private showHead(): void {
    const { id, level } = this.title;
    const { medal } = gameGlobal.manager;
    const isSystem = id === systemTitleId;
    const isWorn = level > 0 && id === medal.wearId;
    // Label and button share one place in the layout, so exactly one of them is visible.
    this.lblWorn.visible = isWorn;
    this.btnWear.visible = !isWorn;
    this.btnWear.label = level || isSystem ? '佩戴' : '激活';
    this.btnWear.disabled = isSystem && !level;
    this.boxFold.badge = medal.canRaise(this.title);
  }

  private async levelUp(): Promise<void> {
    const { id } = this.title;
    const answer = await gameGlobal.manager.medal.reqMedalLevelUp(id);
    const changed = answer?.medalList[0];
    if (!changed) return;
    // During this wait the row may be destroyed or given another title, which is why the id is
    // compared before the title is replaced.
    const dialog = await ui.popup(TitleLvUpDlg, { params: [id, changed.level] });
    // Activation can move the title within the list, so the reload waits until the dialog is
    // closed.
    if (changed.level === 1) {
      await dialog.wait();
      eventBus.event(GameEvent.MEDAL_CHANGED);
    } else if (!this.destroyed && this.title.id === id) {
      this.title = changed;
      this.showHead();
      this.updateDetails();
    }
  }
}
