import { Data, soundCommonKey } from '#data';
import { type Label, NodeEvent, Timeline, Tween } from '#engine';
import { BaseDialog } from '../../base/BaseDialog';
import type { ImageView } from '../../base/component/ImageView';
import type { List } from '../../base/component/List';
import { SkinPath } from '../../base/SkinPath';
import { qualityTextColors, TEXT_COLOR_WHITE } from '../../shell/constants/colors';
import type { Reward } from '../../shell/dropRewards';

interface RewardLine {
  imgIcon: ImageView;
  lblName: Label;
}

/** What the player has got, line by line; it rises, fades and is in nobody's way. */
export class CommonRewardDlg extends BaseDialog {
  declare lstRewards: List;

  private readonly timeline = new Timeline();
  /** Others wait behind it: everything goes twice as fast. */
  private readonly pace: number;

  constructor(
    private readonly rewards: readonly Pick<Reward, 'idx' | 'count'>[] = [],
    accelerate = false,
  ) {
    super();
    this.pace = accelerate ? 0.5 : 1;
    // It is gone too soon for pictures that come later; without one the line still tells.
    const icons = rewards.flatMap(({ idx }) => Data.getItem(idx)?.iconId ?? []);
    this.addPreLoad(this.loadP(icons.map(SkinPath.getItemSkin)).catch(() => {}));
  }

  override get openSound(): number {
    return soundCommonKey.ui_reward ?? 0;
  }

  protected override onCreate(): void {
    const { lstRewards } = this;
    const { length } = this.rewards;
    lstRewards.height = length * lstRewards.cellHeight + (length - 1) * lstRewards.spaceY;
    lstRewards.data = [...this.rewards];
    this.size(lstRewards.width, lstRewards.height);
    this.centerY = 20;
    this.mouseEnabled = false;
    this.mouseThrough = true;
  }

  protected onLstRewardsRender({ imgIcon, lblName }: RewardLine, index: number): void {
    const { idx, count } = this.rewards[index]!;
    const item = Data.getItem(idx);
    imgIcon.skin = item ? SkinPath.getItemSkin(item.iconId) : '';
    lblName.text = `${item?.name ?? ''}X${count}`;
    lblName.color = qualityTextColors[item?.color ?? 1] ?? TEXT_COLOR_WHITE;
  }

  protected override animatingShow(): Promise<void> {
    Object.assign(this, { alpha: 0.3, scaleX: 0.7, scaleY: 0.7 });
    return new Promise((resolve) => {
      Tween.to<BaseDialog>(this, { alpha: 1, scaleX: 0.8, scaleY: 0.8 }, 200 * this.pace, {
        complete: () => resolve(),
      });
    });
  }

  protected override onOpened(): void {
    const { pace } = this;
    this.timeline
      .to<BaseDialog>(this, { centerY: -10 }, 400 * pace)
      .to<BaseDialog>(this, { centerY: -30, alpha: 0 }, 1000 * pace, undefined, 800 * pace)
      .once(NodeEvent.COMPLETE, this, () => this.close());
    this.timeline.play();
  }

  override destroy(destroyChildren?: boolean): void {
    this.timeline.reset();
    super.destroy(destroyChildren);
  }
}
