/*
 * Runs the summon page: luck, a preview with icons circling the greatest prize, a strip of prizes,
 * a log and three draw buttons. `awaken` starts the ring and calls `load`, which asks the server
 * and then fills the page from the manager, where luck, prizes and results are kept. A button
 * leads to `summon`, which settles the cost, sends the request by way of the inherited `draw` and
 * then plays the animation and the cards. `sleep` stops the moving parts again.
 */
import { Data, openTypeKey } from '#data';
import { type Box, type Label, type ProgressBar, reportError } from '#engine';
import type { pb } from '#pb';
import { playOnce } from '../../base/animation/playOnce';
import type { AniView } from '../../base/component/AniView';
import type { Button } from '../../base/component/Button';
import { LogRoller } from '../../base/LogRoller';
import { openScreen } from '../../core/link/openScreen';
import type { ItemIcon } from '../../items/icons/ItemIcon';
import { ArtifactSummonTab } from '../../shell/constants/dialogTabs';
import { getOwnedCount } from '../../shell/costs';
import { GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { playerConfirms } from '../../shell/messages';
import { colorSpan, escapeHtml } from '../../shell/text/html';
import { ui } from '../../shell/ui';
import { ArtifactSummonResultPlayer } from './ArtifactSummonResultPlayer';
import { DrawPage } from './DrawPage';
import { summonCosts, summonPurchase, summonTimes } from './drawSettings';
import { PrizeStrip } from './PrizeStrip';

const stripWindow = { x: 0, y: 0, width: 570, height: 120 };
const logWindow = { x: 0, y: 0, width: 532, height: 126 };
/**
 * The ring moves one degree per tick, so a full turn takes 360 * 33 ms, about 12 seconds.
 */
const turnMs = 33;
const ringRadius = 114;

/** Summons curiosities; luck gathers until a great one has to come. */
export class ArtifactSummonView extends DrawPage {
  override _modelEvents = [GameEvent.ARTIFACT_SUMMON_LOG_UPDATE];

  declare btnGetOne: Button;
  declare btnGetTwo: Button;
  declare btnGetThree: Button;
  declare lblOne: Label;
  declare lblTwo: Label;
  declare lblThree: Label;
  declare lblDesc: Label;
  declare lblExp: Label;
  declare imgProgress: ProgressBar;
  declare itemBigGift: ItemIcon;
  declare itemPre1: ItemIcon;
  declare itemPre2: ItemIcon;
  declare itemPre3: ItemIcon;
  declare itemPre4: ItemIcon;
  declare boxStrip: Box;
  declare boxItem: Box;
  declare boxLog: Box;
  declare boxLogContent: Box;
  declare aniStart: AniView;

  private readonly resultPlayer = new ArtifactSummonResultPlayer();
  declare private strip: PrizeStrip;
  declare private roller: LogRoller<pb.ArtifactSummonLog>;
  /** Around the greatest prize. */
  private circling: readonly ItemIcon[] = [];
  private degrees = 0;

  protected override get drawButtons(): readonly Button[] {
    // The order counts: `summon` picks button, cost and number of draws by the same index, 0 to 2,
    // and the cost labels are filled in that order too.
    return [this.btnGetOne, this.btnGetTwo, this.btnGetThree];
  }
  protected override get drawBadges(): readonly number[] {
    return [46, 47, 48];
  }

  protected override onCreate(): void {
    super.onCreate();
    const costs = summonCosts();
    [this.lblOne, this.lblTwo, this.lblThree].forEach((label, index) => {
      label.text = String(costs[index]);
    });
    const { itemId, price } = summonPurchase();
    const name = Data.getItem(itemId)?.name;
    this.lblDesc.text = `每次寻宝消耗${name}*1（购买${name}*1需要${price.count}元宝）`;
    this.circling = [this.itemPre1, this.itemPre2, this.itemPre3, this.itemPre4];
    // Both boxes are cut to a fixed window, so that the strip and the log can move inside without
    // showing beyond the edges.
    this.boxStrip.scrollRect = stripWindow;
    this.boxLog.scrollRect = logWindow;
    this.strip = new PrizeStrip(this.boxItem);
    this.roller = new LogRoller(this.boxLogContent);
  }

  override awaken(): void {
    super.awaken();
    // Called once by hand so that the icons stand on the ring before the first tick of the timer.
    this.turnRing();
    this.timerLoop(turnMs, this.turnRing);
    this.load().catch(ui.reportFailure);
  }

  override sleep(): void {
    super.sleep();
    // Also ends a run of cards that is still going on, so no further card opens over whatever page
    // comes next.
    this.resultPlayer.stop();
    this.aniStart.visible = false;
    this.clearTimer(this.turnRing);
    this.strip.stop();
    this.roller.stop();
  }

  override destroy(destroyChildren?: boolean): void {
    // The cards are popups of their own and would not go away with the page.
    this.resultPlayer.stop();
    super.destroy(destroyChildren);
  }

  onArtifactSummonLogUpdate(): void {
    if (this.visible) this.roller.show(gameGlobal.manager.artifactSummon.rewardLogs);
  }

  // ---------------------------------------------------------------- what can be drawn

  private async load(): Promise<void> {
    const { artifactSummon } = gameGlobal.manager;
    await artifactSummon.reqSummonList();
    // The page may have been hidden during the request. `sleep` has then already stopped strip and
    // roller, and going on would start them again out of sight.
    if (this.destroyed || !this.visible) return;
    this.showLuck();
    this.showPreview();
    this.strip.show(artifactSummon.listItems);
    // The old roller is stopped before a new one takes over the same box, and the log begins
    // afresh with the loaded entries.
    this.roller.stop();
    this.roller = new LogRoller(this.boxLogContent);
    this.roller.show(artifactSummon.rewardLogs);
  }

  private showLuck(): void {
    const { artifactSummon } = gameGlobal.manager;
    this.lblExp.text = `当前幸运值：${artifactSummon.curLuckyValue}`;
    // The bar takes a fraction: a luck of 200 out of a total of 800 gives 0.25.
    this.imgProgress.value = artifactSummon.curLuckyValue / artifactSummon.getTotalLucky();
  }

  private get preview(): Data.CuriositiesShow | null {
    const { curiositiesType } = gameGlobal.manager.artifactSummon;
    // The type is 0 until the first load, and there is no preview to look up then.
    return curiositiesType > 0 ? Data.getCuriositiesShow(curiositiesType) : null;
  }

  private showPreview(): void {
    const { preview } = this;
    // Index 0 is the great gift and the rest follow in order, matching the icons below. A place
    // without a gift hides its icon, so nothing is left over from an earlier preview.
    const gifts = [preview?.bigGift, ...(preview?.orderGift ?? [])];
    [this.itemBigGift, ...this.circling].forEach((icon, index) => {
      const gift = gifts[index];
      icon.visible = Boolean(gift);
      if (!gift) return;
      icon.showItem(gift.key);
      icon.count = gift.value;
    });
  }

  private turnRing(): void {
    this.degrees = (this.degrees + 1) % 360;
    this.circling.forEach((icon, index) => {
      // The icons stand 90 degrees apart. Adding 1 to cosine and sine keeps the coordinates
      // between 0 and 228: an icon at 0 degrees is at x 228, y 114, and one at 180 degrees at x 0,
      // y 114.
      const angle = ((this.degrees + 90 * index) * Math.PI) / 180;
      icon.x = ringRadius * (1 + Math.cos(angle));
      icon.y = ringRadius * (1 + Math.sin(angle));
    });
  }

  protected onLblRateClick(): void {
    const { preview } = this;
    if (preview) void openScreen('InfrequentShopBoxDlg', 'popup', { params: [preview.rewardShow] });
  }

  protected onImgHelpClick(): void {
    void ui.showHelp(openTypeKey.fabaojianglin, true);
  }
  protected onBoxBtnExpClick(): void {
    this.onImgHelpClick();
  }

  // ---------------------------------------------------------------- summons

  protected onBtnGetOneClick(): void {
    this.summon(0).catch(reportError);
  }
  protected onBtnGetTwoClick(): void {
    this.summon(1).catch(reportError);
  }
  protected onBtnGetThreeClick(): void {
    this.summon(2).catch(reportError);
  }

  private async summon(choice: number): Promise<void> {
    const times = summonTimes[choice]!;
    const { artifactSummon } = gameGlobal.manager;
    // `canPay` may wait for the player's answer, and the page can be gone by then.
    if (!(await this.canPay(summonCosts()[choice]!)) || this.destroyed) return;
    await this.draw(
      this.drawButtons[choice]!,
      () => artifactSummon.reqArtifact(times),
      async () => {
        await playOnce(this.aniStart);
        this.aniStart.visible = false;
        // Asked after the animation, because the state of the page may have changed while it ran;
        // the cards are skipped then.
        if (!this.isPlaying) return;
        this.showScore();
        this.showLuck();
        // The player reads the results from the manager, where `reqArtifact` has left them.
        await this.resultPlayer.start(times);
      },
    );
  }

  /** Ingots can make up for missing draw items, if the player wants it. */
  private async canPay(cost: number): Promise<boolean> {
    // Nothing is bought or taken here; the answer just decides whether the draw request is sent.
    const { itemId, price } = summonPurchase();
    const owned = getOwnedCount(itemId);
    if (owned >= cost) return true;
    const missing = cost - owned;
    // With a cost of 10, 7 owned and a price of 50, 3 are missing and 150 ingots are asked for.
    const ingots = missing * price.count;
    const name = Data.getItem(itemId)?.name ?? '';
    // The message is markup, so the item name is escaped before it goes in.
    const item = colorSpan(escapeHtml(name), '#ffc718');
    const isWanted = await playerConfirms(
      `本次抽取法宝需要${colorSpan(cost, '#36ff00')}个${item}， 当前拥有${colorSpan(owned, '#FF0000')}个，<br/>` +
        `是否消耗${colorSpan(ingots, '#2586ff')}元宝购买${colorSpan(missing, '#36ff00')}个${item}进行法宝抽取？`,
    );
    if (!isWanted) return false;
    // The ingots are counted after the player has agreed. Too few of them lead to a toast and on
    // to the tab with the packs, and the draw does not take place.
    if (getOwnedCount(price.idx) >= ingots) return true;
    ui.toast(`${name}和元宝不足`);
    this.host?.showTabByType(ArtifactSummonTab.summon_buy);
    return false;
  }
}
