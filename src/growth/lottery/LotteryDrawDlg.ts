/*
 * Runs the page of the prize wheel. The prizes are loaded once; a click on a draw button checks
 * the cost, sends the request, lets the light run to the drawn fields and then shows the rewards.
 * The position of a cell in `boxRewards` ties it all together: it picks the prize from the answer
 * and is the number by which the light finds the field.
 */
import { Data, openTypeKey } from '#data';
import type { Box, Label, PointerInput } from '#engine';
import { pb } from '#pb';
import type { Button } from '../../base/component/Button';
import type { ImageView } from '../../base/component/ImageView';
import { itemSkin } from '../../base/itemSkin';
import { claim } from '../../core/claim';
import { openScreen } from '../../core/link/openScreen';
import { openItemTips } from '../../items/icons/itemTips';
import { netService } from '../../net/netService';
import { ArtifactSummonTab } from '../../shell/constants/dialogTabs';
import { checkItemEnough } from '../../shell/costs';
import { getDropRewards } from '../../shell/dropRewards';
import { gameGlobal } from '../../shell/gameGlobal';
import { ui } from '../../shell/ui';
import { DrawPage } from '../summon/DrawPage';
import { drawItemId, spinCosts } from '../summon/drawSettings';
import type { LotteryAwardCellView } from './LotteryAwardCellView';
import { LotteryAwardLayers } from './LotteryAwardLayers';
import { LotteryReceiveRewardsDlg } from './LotteryReceiveRewardsDlg';
import { WheelLight } from './WheelLight';

/** A wheel of twenty prizes, turned once or ten times. */
export class LotteryDrawDlg extends DrawPage {
  declare btnGet: Button;
  declare btnGet1: Button;
  declare lblOne: Label;
  declare lblTen: Label;
  declare imgItem1: ImageView;
  declare imgItem2: ImageView;
  declare boxWheel: Box;
  declare boxRewards: Box;

  /**
   * Stays -1 until an answer has arrived, so a failed load is tried again at the next `awaken`.
   * Above 0 it is the parameter of the rates dialog.
   */
  private rewardPreview = -1;
  declare private light: WheelLight;

  protected override get drawButtons(): readonly Button[] {
    return [this.btnGet, this.btnGet1];
  }
  protected override get drawBadges(): readonly number[] {
    return [164, 165];
  }
  /**
   * In the order of the layout, clockwise from the upper left. The cast holds only as long as the
   * box has no other children.
   */
  private get fields(): readonly LotteryAwardCellView[] {
    return this.boxRewards.children as unknown as LotteryAwardCellView[];
  }

  protected override onCreate(): void {
    super.onCreate();
    // One turn comes first, ten turns second; `onBtnGetClick` picks by the same order.
    const [one, ten] = spinCosts();
    this.lblOne.text = `X${one!.count}`;
    this.lblTen.text = `X${ten!.count}`;
    this.imgItem1.skin = itemSkin(one!.idx);
    this.imgItem2.skin = itemSkin(ten!.idx);
    this.light = new WheelLight(this.fields);
  }

  override awaken(): void {
    super.awaken();
    if (this.rewardPreview < 0) this.load().catch(ui.reportFailure);
  }

  startOptimal(): void {
    // The layers go into `boxWheel` because each child of `boxRewards` is taken for a prize cell.
    const layers = new LotteryAwardLayers();
    this.boxWheel.addChild(layers);
    for (const field of this.fields) field.startOptimal(layers);
  }

  override sleep(): void {
    super.sleep();
    // Also ends a run under way. The promise of that run then never settles, so nothing may rely
    // on it for cleaning up.
    this.light.putOut();
  }

  override destroy(destroyChildren?: boolean): void {
    // `light` is set only in `onCreate`, and a page can be destroyed without having got that far.
    this.light?.putOut();
    super.destroy(destroyChildren);
  }

  private async load(): Promise<void> {
    const answer = await netService.sendAndWait(new pb.TurntableLoadReq());
    // The page may have gone while the answer was on its way, and its cells with it.
    if (this.destroyed) return;
    this.rewardPreview = answer.rewardPreview;
    // Cells beyond the end of the answer are hidden: with 18 items, those at 18 and 19.
    this.fields.forEach((field, index) => {
      const prize = answer.items[index];
      field.visible = prize !== undefined;
      if (prize) field.setData(prize);
    });
  }

  // ---------------------------------------------------------------- spins

  protected onBtnGetClick({ currentTarget }: PointerInput): void {
    const button = currentTarget as Button;
    // The layout names the buttons '1' and '10'.
    const times = Number(button.name);
    const cost = spinCosts()[times === 1 ? 0 : 1]!;
    // Without enough items no request is sent. If the module is open, the host turns to the tab
    // for buying them.
    if (!checkItemEnough(cost.idx, cost.count, { tip: true })) {
      if (gameGlobal.manager.mOpen.checkModuleOpenByID(openTypeKey.shenfugoumai))
        this.host?.showTabByType(ArtifactSummonTab.summon_buy);
      return;
    }
    void this.draw(
      button,
      () => claim(new pb.TurntableReq({ times })),
      ({ indexs }) => {
        // The score is renewed as the light sets off, not when it stops.
        this.showScore();
        return this.light.start(indexs);
      },
      (goods) => this.showPrizes(goods),
    );
  }

  private async showPrizes(goods: pb.Goods | undefined): Promise<void> {
    try {
      await ui.popup(LotteryReceiveRewardsDlg, { params: [getDropRewards(goods)] });
    } finally {
      // Runs after a failed popup too, so the prizes don't stay lit until the next spin.
      this.light.putOut();
    }
  }

  // ---------------------------------------------------------------- links

  protected onImgItemClick(): void {
    const item = Data.getItem(drawItemId());
    if (item) openItemTips(item);
  }

  protected onLblRateClick(): void {
    // Neither the -1 from before the load nor a 0 from the server opens the dialog.
    if (this.rewardPreview > 0)
      void openScreen('InfrequentShopBoxDlg', 'popup', { params: [this.rewardPreview] });
  }

  protected onImgHelpClick(): void {
    void ui.showHelp(openTypeKey.shenbingbaoku, true);
  }
}
