/*
 * Shows the state of a resource copy in one of two ways, picked by the type given to the
 * constructor: waves get a progress strip, other types get two counters, a clock and a speed-up
 * that can be bought. onCreate takes the first values from the running battle, and the handlers of
 * battle events carry them on. The totals live in counts, and the labels only run after them.
 * Pictures on their way to the gain counter belong to the panel until takeIn puts them into the
 * pool, on arrival or on destroy.
 */
import { Data, gameConf } from '#data';
import { type Box, type ImageBase, type Label, Tween, type UIComponent } from '#engine';
import { pb } from '#pb';
import type { AniView } from '../../base/component/AniView';
import type { Button } from '../../base/component/Button';
import type { NumberLabel } from '../../base/component/NumberLabel';
import { confirmed } from '../../base/DialogResult';
import { itemRewardHtml } from '../../base/itemRewardHtml';
import { itemSkin } from '../../base/itemSkin';
import { FightViewDlg } from '../../battle/FightViewDlg';
import { CopyType } from '../../battle/scenes/ResCopyBattle';
import { claim } from '../../core/claim';
import { battleOfKind } from '../../net/handlers/PushedBattle';
import { BattleEvent, battleEvents } from '../../shell/battleEvents';
import { checkItemEnough } from '../../shell/costs';
import { MsgStyle, queueMessage } from '../../shell/messages';
import { ObjectPool } from '../../shell/ObjectPool';
import { type ItemCount, parseItemPairs } from '../../shell/text/parseLists';
import { formatTick } from '../../shell/time/formatTick';
import { ui } from '../../shell/ui';
import type { MonsterProgressView } from './MonsterProgressView';
import { gainFonts, resourceCopyLooks } from './resourceCopyLooks';

/**
 * Positions in counts; lblCounter shows the first and lblCounter2 the second.
 */
const [KILLS, GAIN] = [0, 1];
const countMs = 500;
const flightMs = 666;

/** What a resource copy has brought so far, or how many of its waves are through. */
export class ResourceFightDlg extends FightViewDlg {
  declare viewProgress: MonsterProgressView;
  declare viewCounter: Box;
  declare aniFrame: AniView;
  declare imgType: ImageBase;
  declare imgType2: ImageBase;
  declare imgCond: ImageBase;
  declare lblCounter: NumberLabel;
  declare lblCounter2: NumberLabel;
  declare aniGlow: AniView;
  declare aniLight: AniView;
  declare btnPower: Button;
  declare imgAcce: ImageBase;
  declare imgCost: ImageBase;
  declare lblCost: Label;
  declare imgCounter: ImageBase;
  declare boxTimer: Box;
  declare lblTimer: Label;

  /**
   * These are ahead of the labels while a label is still running up, so additions go here and not
   * to the shown value.
   */
  private readonly counts = [0, 0];
  /**
   * Kept so that destroy can find the pictures that have not arrived yet.
   */
  private readonly flying = new Set<UIComponent>();
  private hasBought = false;
  /**
   * Null stands for nothing to pay, and agreesToPay then asks no question.
   */
  private cost: ItemCount | null = null;

  constructor(
    private readonly type: number,
    private readonly copyId: number,
  ) {
    super();
    this._modelEvents = [
      {
        dispatcher: battleEvents,
        events: [
          BattleEvent.FLYITEM_TO_COUNTER,
          BattleEvent.FIGHT_ADD_SCORE,
          BattleEvent.UPDATE_FIGHT_TICKER,
          BattleEvent.UPDATE_WAR_TIME,
          BattleEvent.START_NEXT_MISSION,
        ],
      },
    ];
  }

  protected override onCreate(): void {
    const isWaves = this.type === CopyType.WAVES;
    this.viewProgress.visible = isWaves;
    this.viewCounter.visible = this.btnPower.visible = !isWaves;
    // Waves take as long as they take.
    this.boxTimer.visible = !isWaves;
    // Stays hidden until onUpdateFightTick brings a number above zero.
    this.imgCounter.visible = false;
    const battle = battleOfKind('ExpCopyBattle', 'GoldCopyBattle', 'ResourceCopyBattle');
    // Fills the clock before the first event comes; without a battle it starts from zero.
    this.onUpdateWarTime(battle?.remaintime ?? 0);
    if (isWaves) {
      this.aniFrame.stop();
      void this.showWaves();
    } else {
      this.showCounters();
    }
  }

  /** The rows may come after the first waves have passed. */
  private async showWaves(): Promise<void> {
    const ids = Data.getResourceCopy(this.copyId)?.monsterRefreshIds ?? [];
    // Two rounds of loading, because the monster ids stand in the refresh rows. Promise.all keeps
    // the order of the ids, so the monsters stay in the order of their waves.
    const refreshes = await Promise.all(ids.map((id) => Data.getMonsterRefreshAsync(id)));
    const monsters = await Promise.all(refreshes.map((row) => Data.getMonsterAsync(row?.monsterId ?? 0)));
    // The panel may have been closed during either wait.
    if (this.destroyed) return;
    // The current mission is read after the waits, so waves that passed during loading are
    // counted.
    this.viewProgress.initProgress(
      battleOfKind('ResourceCopyBattle')?.curMissionId ?? 0,
      monsters.filter((row) => row !== null && row !== undefined),
    );
  }

  onStartNextMission(): void {
    this.viewProgress.doNext();
  }

  // ---------------------------------------------------------------- counters

  private showCounters(): void {
    const gold = battleOfKind('GoldCopyBattle');
    const experience = battleOfKind('ExpCopyBattle');
    const isGold = this.type === CopyType.GOLD;
    // Whatever is not gold takes the pictures and font of experience.
    const kind = isGold ? CopyType.GOLD : CopyType.EXPERIENCE;
    const look = resourceCopyLooks[kind];
    // The keys of a look are names of fields of this class: for gold, imgType gets
    // resfight/img_jinbitubiao.png.
    for (const [part, name] of Object.entries(look))
      this[part as keyof typeof look].skin = `resfight/img_${name}.png`;
    this.lblCounter2.setFont(gainFonts[kind]);
    // The battle may have counted before the panel came.
    this.counts[KILLS] = gold?.attackNum ?? experience?.killMonster ?? 0;
    this.counts[GAIN] = gold?.goldGetNum ?? experience?.expGetNum ?? 0;
    // Set at once, without the run-up that add uses for later changes.
    this.lblCounter.val = this.counts[KILLS]!;
    this.lblCounter2.val = this.counts[GAIN]!;
    this.hasBought = this.imgAcce.visible = (gold ?? experience)?.isBuyBuff === true;
    const isFree = experience?.isFreeBuyBuff === true;
    const costs = isGold ? gameConf.goldAttackSpeedCost : gameConf.expAttackSpeedCost;
    // Only the first pair of the configured costs is used. If there is none, the cost is null,
    // just as in a free copy.
    this.cost = isFree ? null : (parseItemPairs(String(costs ?? ''))[0] ?? null);
    this.imgCost.visible = this.cost !== null;
    if (this.cost) this.imgCost.skin = itemSkin(this.cost.idx);
    this.lblCost.text = this.cost ? String(this.cost.count) : '首次免费';
  }

  private add(counter: number, amount: number): void {
    // The total changes at once and the label follows: 50 added to 100 stores 150, and the label
    // runs there in half a second. A second addition during the run starts from 150.
    this.counts[counter]! += amount;
    (counter === GAIN ? this.lblCounter2 : this.lblCounter).tweenValue(this.counts[counter]!, countMs);
  }
  onAddFightScore(amount: number): void {
    this.add(KILLS, amount);
  }

  /** The amount counts when the first of its pictures arrives. */
  onFlyItemToCounter(pictures: readonly UIComponent[], amount: number): void {
    const { imgType } = this;
    // The middle of the icon in the panel's own coordinates, since the pictures become children of
    // the panel.
    const goal = this.globalToLocal(imgType.localToGlobal({ x: imgType.width / 2, y: imgType.height / 2 }));
    pictures.forEach((picture, index) => {
      // Measured before addChild, because a new parent changes what the picture's local
      // coordinates mean.
      const start = this.globalToLocal(
        picture.localToGlobal({ x: picture.width / 2, y: picture.height / 2 }),
      );
      this.addChild(picture);
      Object.assign(picture, start);
      this.flying.add(picture);
      const arrive = (): void => {
        this.takeIn(picture);
        // The amount belongs to the whole group, so five pictures must not add it five times. The
        // list needs at least one picture for the amount to count.
        if (index > 0) return;
        this.add(GAIN, amount);
        this.aniGlow.play();
        this.aniLight.play();
      };
      Tween.to(picture, { ...goal, scaleX: 0.2, scaleY: 0.2 }, flightMs, { complete: arrive });
    });
  }

  private takeIn(picture: UIComponent): void {
    // The tween must end before the picture goes to the pool, or it would go on moving a picture
    // that may already serve elsewhere.
    Tween.clearAll(picture);
    this.flying.delete(picture);
    picture.removeSelf();
    ObjectPool.put(picture);
  }

  // ---------------------------------------------------------------- faster attacks

  protected async onBtnPowerClick(): Promise<void> {
    if (this.hasBought) {
      queueMessage('每次秘宝副本内只能购买一次攻速加成', null, MsgStyle.errorTips);
      return;
    }
    // The request goes out only after the player has agreed, and a refused one leaves the speed-up
    // unbought.
    const isBought = (await this.agreesToPay()) && (await claim(new pb.FightBuyBuffReq()));
    if (!isBought) return;
    this.hasBought = true;
    // The panel may have been closed while the question or the request was open.
    if (!this.destroyed) this.imgAcce.visible = true;
  }

  private async agreesToPay(): Promise<boolean> {
    const { cost } = this;
    if (!cost) return true;
    const question = `<span>是否花费${itemRewardHtml(cost)}购买100%攻速加成,仅在本次副本内生效</span>`;
    const { result } = await ui.msgBox(question, MsgStyle.confirm);
    // The check for enough items comes after the player's yes, so a refusal brings up neither tip
    // nor store.
    return result === confirmed && checkItemEnough(cost.idx, cost.count, { tip: true, openStore: true });
  }

  // ---------------------------------------------------------------- time

  /** Seconds until the fight begins. */
  onUpdateFightTick(seconds: number): void {
    // With 3 the picture is img_t_3; at 0 it disappears.
    this.imgCounter.visible = seconds > 0;
    if (seconds > 0) this.imgCounter.skin = `resfight/img_t_${seconds}.d.png`;
  }
  onUpdateWarTime(seconds: number): void {
    // Negative rests count as zero; 75 seconds read 01:15.
    this.lblTimer.text = formatTick(Math.max(0, seconds), 'MM:ss');
  }

  override destroy(destroyChildren = true): void {
    // Must come before super.destroy: the pictures are children of the panel and would be
    // destroyed with it instead of returning to the pool. It runs over a copy because takeIn
    // deletes from the set.
    for (const picture of [...this.flying]) this.takeIn(picture);
    super.destroy(destroyChildren);
  }
}
