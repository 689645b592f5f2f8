/*
 * Shows the outcome of an experience or gold copy and offers a further reward for a price. The
 * constructor settles the kind, the gain and the cost, and `onCreate` draws them and hides the
 * offer when it makes no sense. Both ways out go through `leave`, which leaves the battle and
 * closes the dialog; after a successful claim it also passes on the popup with the rewards.
 */
import { gameConf } from '#data';
import type { Label } from '#engine';
import { pb } from '#pb';
import { BaseDialog } from '../../base/BaseDialog';
import type { Button } from '../../base/component/Button';
import type { ImageView } from '../../base/component/ImageView';
import { CopyType } from '../../battle/scenes/ResCopyBattle';
import { leaveTo } from '../../battle/scenes/results';
import { claim } from '../../core/claim';
import { gainFonts, resourceCopyLooks } from '../../hud/panels/resourceCopyLooks';
import type { CostButton } from '../../items/costs/CostButton';
import { checkItemEnough } from '../../shell/costs';
import { gameGlobal } from '../../shell/gameGlobal';
import { type ItemCount, parseItemPairs, parseKeyValuePairs } from '../../shell/text/parseLists';

/**
 * The multiples in `awardTimes` are in ten-thousandths: 20,000 reads as 2.
 */
const WHOLE = 10_000;

/**
 * For each kind, the caption of what was counted and the name of the setting that holds the price.
 */
const offers = {
  [CopyType.EXPERIENCE]: { counts: '击杀怪物', cost: 'expDoubleRewardCost' },
  [CopyType.GOLD]: { counts: '攻击次数', cost: 'goldDoubleRewardCost' },
} as const;

/** What a copy for experience or gold has brought, and as much again for a price. */
export class ResCopyFightResultDlg extends BaseDialog {
  declare imgType: ImageView;
  declare imgType2: ImageView;
  declare imgCond: ImageView;
  declare lblCond: Label;
  declare lblCounter: Label;
  declare lblCounter2: Label;
  declare btnExit: Button;
  declare viewDoubleGet: CostButton;

  /**
   * Any type other than experience is drawn and priced as gold. The label's multiple and the
   * request still use the original `type`.
   */
  private readonly kind: keyof typeof offers;
  /**
   * The first pair of the setting. Undefined if there is none, which withdraws the offer.
   */
  private readonly cost: ItemCount | undefined;
  /**
   * A bigint is turned into a number for comparing and printing; that is exact up to 2^53 - 1.
   */
  private readonly gained: number;

  /** `count` are monsters or blows. */
  constructor(
    private readonly type: number,
    private readonly count: number,
    gained: number | bigint,
  ) {
    super();
    this.kind = type === CopyType.EXPERIENCE ? CopyType.EXPERIENCE : CopyType.GOLD;
    this.gained = Number(gained);
    [this.cost] = parseItemPairs(gameConf[offers[this.kind].cost]);
  }

  /**
   * The keys of `resourceCopyLooks` are names of image fields of this dialog and the values parts
   * of file names, so a new key there needs an image of the same name here.
   */
  protected override onCreate(): void {
    const { kind, cost, viewDoubleGet } = this;
    for (const [part, name] of Object.entries(resourceCopyLooks[kind]))
      this[part as keyof (typeof resourceCopyLooks)[typeof kind]].skin = `resfight/img_${name}.png`;
    this.lblCond.text = offers[kind].counts;
    this.lblCounter.text = String(this.count);
    this.lblCounter2.setFont(gainFonts[kind]);
    // `lblCounter2` is the gain, while `lblCounter` is the number of monsters or blows.
    this.lblCounter2.text = String(this.gained);
    // Any multiple of nothing would be paid for in vain.
    viewDoubleGet.visible = this.gained > 0 && cost !== undefined;
    // The exit button stands to the left of the offer; alone, it moves to the middle.
    if (!viewDoubleGet.visible) this.btnExit.centerX = 0;
    if (cost) viewDoubleGet.setCost(cost.idx, cost.count);
    // Looked up by type. Without an entry the result is 0, and the button keeps the label it has.
    const times = Number(parseKeyValuePairs(gameConf.awardTimes)[this.type] ?? 0) / WHOLE;
    if (times) viewDoubleGet.label = `再领${times}倍`;
  }

  protected onBtnExitClick(): void {
    this.leave();
  }

  protected async onViewDoubleGetClick(): Promise<void> {
    const { cost } = this;
    // The price is checked before the request, so a player who can't pay is led to the shop and
    // the dialog stays open.
    if (!cost || !checkItemEnough(cost.idx, cost.count, { tip: true, openStore: true })) return;
    const answer = await claim(new pb.ResourceCopyDoubleRewardReq({ resourceCopyType: this.type }));
    // Without an answer the dialog stays, and the player can try again or leave. The rewards are
    // handed over as a callback instead of being shown here, because the battle has to be left
    // first.
    if (answer) this.leave(() => gameGlobal.manager.show.popUpCommonRewardDlg(answer.goodsChanges));
  }

  private leave(then?: () => void): void {
    // Needs a current battle: the `!` only quiets the type check.
    leaveTo(gameGlobal.curBattle!, then);
    // Leaving the battle may already have destroyed the dialog, and then it must not be closed
    // again.
    if (!this.destroyed) this.close();
  }
}
