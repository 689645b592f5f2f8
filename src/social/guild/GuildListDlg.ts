/*
 * Lists guilds for a player without one and handles joining, at random or by choice, with a button
 * for founding a new guild. Each load records the smallest population and whether this is a first
 * join, and the rows are rendered with both. Applying either takes the player in at once, which
 * opens the guild window, or leaves the request pending and reloads the list. Acceptance can also
 * arrive as an event, and hasJoined makes the two paths open the window only once.
 */
import { gameConf, openTypeKey } from '#data';
import type { Box, Label } from '#engine';
import type { pb } from '#pb';
import { BaseDialog } from '../../base/BaseDialog';
import type { Button } from '../../base/component/Button';
import { CellView } from '../../base/component/CellView';
import type { ImageView } from '../../base/component/ImageView';
import type { List } from '../../base/component/List';
import { keepFresh } from '../../base/keepFresh';
import { openScreen } from '../../core/link/openScreen';
import type { ItemIcon } from '../../items/icons/ItemIcon';
import { GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { queueMessage } from '../../shell/messages';
import { parseItemCount } from '../../shell/text/parseLists';
import { ui } from '../../shell/ui';
import { GuildCreateDlg } from './GuildCreateDlg';

/**
 * Upper bound for the smallest population. Math.min over an empty list would give Infinity; with
 * this it gives 999999999.
 */
const noGuild = 999_999_999;

/** Guilds for a player who has none. */
export class GuildListDlg extends BaseDialog {
  override moduleKey = openTypeKey.hanghui;
  override _modelEvents = [GameEvent.GUILD_INFO_CHANGED];
  declare lstGuilds: List;
  /** Comes with the first join of a player. */
  declare boxReward: Box;
  declare viewReward: ItemIcon;
  declare btnRandom: Button;
  declare btnCreate: Button;

  appliedIds: readonly number[] = [];
  private isFirstJoin = false;
  private smallest = noGuild;
  private hasJoined = false;

  protected override onCreate(): void {
    const { idx, count } = parseItemCount(gameConf.randomJoinGuildReward);
    this.viewReward.showItem(idx);
    this.viewReward.count = count;
    keepFresh(this, () => this.load());
  }

  /** An application was accepted while the list was open. */
  onGuildInfoChanged(): void {
    // The event can have other causes, so only a guild id on the player counts as having joined.
    if (gameGlobal.manager.player.me.guildId) this.showOwnGuild();
  }

  private async load(): Promise<void> {
    const answer = await gameGlobal.manager.guild.reqGuildLoad().catch(() => null);
    if (!answer || this.destroyed) return;
    // The first-join flag and the smallest population must be set before the list gets its data,
    // since the render handler reads both.
    this.isFirstJoin = this.boxReward.visible = answer.isFirstJoin;
    this.appliedIds = answer.appliedIds;
    this.smallest = Math.min(noGuild, ...answer.guilds.map(({ population }) => population));
    this.lstGuilds.data = answer.guilds;
  }

  protected onLstGuildsRender(cell: GuildListCellView, index: number): void {
    const guild = this.lstGuilds.getItem(index) as pb.GuildInfo;
    cell.setData(guild, index, this.smallest, this.isFirstJoin);
  }

  protected onLstGuildsCellChildClick(_event: unknown, index: number): void {
    const { id, population } = this.lstGuilds.getItem(index) as pb.GuildInfo;
    // Refused here without a request, against the populations of the last load, which may have
    // moved since.
    if (isTooCrowded(population, this.smallest)) queueMessage('当前行会人数过多，请选择其他行会加入');
    else void this.apply(id, false);
  }
  protected onBtnRandomClick(): void {
    // Id 0 names no guild; the true flag asks the server to pick one.
    void this.apply(0, true);
  }

  private async apply(id: number, oneKey: boolean): Promise<void> {
    const answer = await gameGlobal.manager.guild.reqGuildApply(id, false, oneKey);
    if (this.destroyed) return;
    // Taken in at once: the guild window opens and the list needs no reload.
    if (answer?.isAgree) {
      this.showOwnGuild();
      return;
    }
    if (answer) queueMessage('申请已提交，请等待会长同意');
    await this.load(); // also after a refusal: the guild may be gone
  }

  protected onBtnCreateClick(): void {
    void ui.popup(GuildCreateDlg, { closeAllOther: true });
  }

  /** The membership may be told by an answer and by a push. */
  private showOwnGuild(): void {
    if (this.hasJoined) return;
    // Set before the screen opens, so a push that arrives during the opening finds it and stops.
    this.hasJoined = true;
    void openScreen('GuildDlg');
  }
}

/** Large guilds wait until the small ones have grown. */
export function isTooCrowded(population: number, smallest: number): boolean {
  const start = Number(gameConf.joinGuildStartNum);
  // Both parts must hold. With a start of 20 and a gap of 50, a guild of 40 counts as 20: too
  // crowded beside a smallest guild of 10, open beside one of 20. A guild of exactly 20 is open in
  // any case.
  return population > start && (population * Number(gameConf.joinGuildGap)) / 100 > smallest;
}

/**
 * The first keyword found in the name decides, so the order matters for a name that contains two
 * of them.
 */
const backgrounds: readonly [keyword: string, skin: string][] = [
  ['雷霆', 'guildList/img_baihu.d.png'],
  ['天龙', 'guildList/img_tianlong.d.png'],
  ['光芒', 'guildList/img_xuanwu.d.png'],
  ['烈焰', 'guildList/img_zhuquer.d.png'],
];

export class GuildListCellView extends CellView {
  declare imgGround: ImageView;
  declare lblName: Label;
  declare lblLeader: Label;
  declare lblMembers: Label;
  declare btnApply: Button;
  /**
   * Declared without an initializer, so nothing resets it after createChildren has written it.
   */
  declare private usualSkin: string;

  protected override createChildren(): void {
    super.createChildren();
    // The image exists only after the base class has built the children, and its skin must be read
    // before setData replaces it.
    this.usualSkin = this.imgGround.skin;
  }

  setData(
    { name, chairman, population }: pb.GuildInfo,
    _index: number,
    _smallest: number,
    isFirstJoin: boolean,
  ): void {
    // Falls back to the original skin explicitly, because a cell drawn again for another guild
    // would otherwise keep the former guild's picture.
    this.imgGround.skin = backgrounds.find(([keyword]) => name.includes(keyword))?.[1] ?? this.usualSkin;
    this.lblName.text = name;
    this.lblLeader.text = `会长：${chairman?.user?.name ?? '虚位以待'}`;
    this.lblMembers.text = `${population}人`;
    // On a first join the rows lose their apply button, while the dialog's random button is left
    // as it is.
    this.btnApply.visible = !isFirstJoin;
  }
}
