import type { Data } from '#data';
import type { HtmlText, Label } from '#engine';
import type { Button } from '../../base/component/Button';
import { CellView } from '../../base/component/CellView';
import type { ImageView } from '../../base/component/ImageView';
import type { List } from '../../base/component/List';
import { LatestOnly } from '../../base/LatestOnly';
import { showClaim } from '../../items/rewards/showClaim';
import type { AwardStatus } from '../../shell/constants/awardStatus';
import { gameGlobal } from '../../shell/gameGlobal';

export interface TargetRow {
  id: number;
  condition: Data.Condition | null;
  rewards: readonly Data.ItemInfo[];
  status: AwardStatus;
  /** In front of the rewards: a picture, or the place in a row of targets. */
  picture?: string;
  stage?: string;
  /** As in `showClaim`. */
  todo?: string;
}

const textStyle = { color: '#ae8244', fontSize: 20, wordWrap: false } as const;

/** A target of the first days with what it brings. Its button is the cell's child "btnGet". */
export class TargetRowView extends CellView {
  declare imgIcon: ImageView;
  declare lblStage: Label;
  declare divText: HtmlText;
  declare lstReward: List;
  declare btnGet: Button;
  declare imgTaken: ImageView;

  private readonly latest = new LatestOnly(this);

  override updateData(row: TargetRow): void {
    const { rewards, status, picture = '', stage = '', todo } = row;
    this.imgIcon.skin = picture;
    this.lblStage.text = stage;
    this.lstReward.data = [...rewards];
    showClaim(this, status, todo);
    void this.describe(row);
  }

  /** Texts may need rows of the server; by then the cell may show another target. */
  private async describe({ condition }: TargetRow): Promise<void> {
    if (!condition) return;
    const text = await this.latest.of(gameGlobal.manager.condition.getDescEx(condition));
    if (text === undefined) return;
    Object.assign(this.divText.style, textStyle);
    this.divText.innerHTML = text;
  }
}
