import { Data, soundCommonKey } from '#data';
import { type Label, NodeEvent, type Rectangle, stage, Timeline, Tween } from '#engine';
import { BaseDialog } from '../../base/BaseDialog';
import type { ImageView } from '../../base/component/ImageView';
import type { List } from '../../base/component/List';
import { type Guest, GuestRank, type Wish } from '../../base/ScreenRoom';
import { SkinPath } from '../../base/SkinPath';
import { qualityTextColors, TEXT_COLOR_WHITE } from '../../shell/constants/colors';
import type { Reward } from '../../shell/dropRewards';
import { ui } from '../../shell/ui';

interface RewardLine {
  imgIcon: ImageView;
  lblName: Label;
}

const scale = 0.8;
/** From the middle of its place: where it comes from, is read, and goes to. */
const path = [30, 0, -20] as const;
/** The middle of that place, from the middle of the stage. */
const fromMiddle = -10;

/** What the player has got, line by line; it rises, fades and is in nobody's way. */
export class CommonRewardDlg extends BaseDialog implements Guest {
  readonly rank = GuestRank.lines;
  /** Other lines have gone by then. */
  readonly patienceMs = 3000;
  declare lstRewards: List;

  private readonly timeline = new Timeline();
  /** Others wait behind it: everything goes twice as fast. */
  private readonly pace: number;
  /** Of its place, from the middle of the stage; null while it waits for one. */
  private middle: number | null = null;
  private onSettled: (() => void) | null = null;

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

  wish(): Wish {
    const [width, height] = [this.width * scale, this.height * scale];
    const x = (stage.width - width) / 2;
    const place = { x, y: (stage.height - height) / 2 + fromMiddle, width, height };
    return { place, within: { x, y: 0, width, height: stage.height } };
  }

  /** It does not jump once it is on its way. */
  settle(place: Rectangle | null): void {
    if (!place || this.middle !== null) return;
    this.middle = place.y + (place.height - stage.height) / 2;
    this.onSettled?.();
  }

  protected override async animatingShow(): Promise<void> {
    this.alpha = 0;
    ui.room.invite(this);
    if (this.middle === null)
      await new Promise<void>((resolve) => {
        this.onSettled = resolve;
      });
    const [from] = path;
    Object.assign(this, { alpha: 0.3, scaleX: 0.7, scaleY: 0.7, centerY: this.middle! + from });
    return new Promise((resolve) => {
      Tween.to<BaseDialog>(this, { alpha: 1, scaleX: scale, scaleY: scale }, 200 * this.pace, {
        complete: () => resolve(),
      });
    });
  }

  protected override onOpened(): void {
    const { pace } = this;
    const [, middle, end] = path.map((distance) => this.middle! + distance);
    this.timeline
      .to<BaseDialog>(this, { centerY: middle! }, 400 * pace)
      .to<BaseDialog>(this, { centerY: end!, alpha: 0 }, 1000 * pace, undefined, 800 * pace)
      .once(NodeEvent.COMPLETE, this, () => this.close());
    this.timeline.play();
  }

  override destroy(destroyChildren?: boolean): void {
    this.timeline.reset();
    super.destroy(destroyChildren);
  }
}
