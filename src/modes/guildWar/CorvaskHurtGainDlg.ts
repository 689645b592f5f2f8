/*
 * Shows how a siege ended: the ranking of guilds, the player's own line and the awards. The dialog
 * fills itself once in onCreate, taking awards and guild rank from the message it was built with,
 * but the ranking from the siege battle. Rows of that ranking are drawn by the cell view below,
 * which picks one of two placements by its index.
 */
import type { Label, UIComponent } from '#engine';
import type { pb } from '#pb';
import { BaseDialog } from '../../base/BaseDialog';
import { CellView } from '../../base/component/CellView';
import type { ImageView } from '../../base/component/ImageView';
import type { List } from '../../base/component/List';
import { battleOfKind } from '../../net/handlers/PushedBattle';
import { CurrencyId } from '../../shell/costs';
import { getDropRewards } from '../../shell/dropRewards';
import { gameGlobal } from '../../shell/gameGlobal';
import { fitRepeatListWidth } from '../../shell/listLayout';

interface RankedGuild {
  name: string;
  score: number;
}

/** What a siege has brought, the coins first. */
export function siegeAwards({
  goodsChanges,
  dragonCoinNum,
}: Pick<pb.GuildFightEndRewardNtf, 'goodsChanges' | 'dragonCoinNum'>): { index: number; count: number }[] {
  // Coins among the changes are dropped because dragonCoinNum already stands for them. With 300
  // coins in the changes and a dragonCoinNum of 360, one entry of 360 is left, not two. The coin
  // entry stays even at 0.
  const others = getDropRewards(goodsChanges).filter(({ idx }) => idx !== CurrencyId.DRAGON_COIN);
  return [
    { index: CurrencyId.DRAGON_COIN, count: dragonCoinNum },
    ...others.map(({ idx, count }) => ({ index: idx, count })),
  ];
}

/** How the castle siege has ended, and what it has brought. */
export class CorvaskHurtGainDlg extends BaseDialog {
  declare lstRank: List;
  declare lstAward: List;
  declare imgIcon: ImageView;
  declare lblName: Label;
  declare lblMyScore: Label;

  constructor(private readonly result: pb.GuildFightEndRewardNtf) {
    super();
  }

  protected override onCreate(): void {
    const { me } = gameGlobal.manager.player;
    const awards = siegeAwards(this.result);
    this.lstAward.data = awards;
    fitRepeatListWidth(awards, this.lstAward, this.lstAward.cellWidth);
    // The ranking isn't in the message; without a siege battle the list is empty and shows its
    // placeholder.
    this.lstRank.data = battleOfKind('GuildFightBattle')?.ranks ?? [];
    this.imgIcon.skin = me.avatarUrl;
    this.lblName.text = me.major.nickName;
    this.lblMyScore.text = `积分排名：${this.result.guildRank}`;
  }

  protected onBtnOKClick(): void {
    this.close();
  }
}

/** The winner's badge stands above his name, all others have theirs on the left. */
const looks = {
  winner: {
    skin: 'fightDlg/img_diyihanghuidi.d.png',
    badge: { x: 248, y: 4 },
    name: { x: 24, y: 64, width: 296, align: 'center' },
    score: { x: 320, y: 64, width: 240, align: 'center' },
  },
  other: {
    skin: 'fightDlg/img_hanghuid.d.png',
    badge: { x: 24, y: 24 },
    name: { x: 136, y: 16, width: 424, align: 'left' },
    score: { x: 136, y: 58, width: 424, align: 'left' },
  },
} as const;

export class CorvaskRankCellView extends CellView {
  declare imgBg: ImageView;
  declare imgIcon: ImageView;
  declare lblGuildName: Label;
  declare lblScore: Label;
  declare imgRankBg: UIComponent;
  declare fcpRank: Label;

  protected override createChildren(): void {
    super.createChildren();
    this.fcpRank.setFont('jinbishuzi');
  }

  /**
   * Both looks set the same properties, so a cell that moves between the first row and another
   * keeps nothing of its former place.
   */
  override updateData({ name, score }: RankedGuild, index: number): void {
    const { skin, badge, name: namePlace, score: scorePlace } = index === 0 ? looks.winner : looks.other;
    this.imgBg.skin = skin;
    this.imgIcon.visible = index === 0;
    Object.assign(this.imgRankBg, badge);
    // The number takes the same place as its backing. Rows count from 0, ranks from 1.
    Object.assign(this.fcpRank, badge, { text: String(index + 1) });
    Object.assign(this.lblGuildName, namePlace, { text: `行会：${name}` });
    Object.assign(this.lblScore, scorePlace, { text: `积分：${score}` });
  }
}
