/*
 * Shows the guild's members, sorted, and offers what the player's rank allows to do with each.
 * Opening the view and every GUILD_INFO_CHANGED lead to the same load, which sets the buttons by
 * rank and then fills the list. A click on a cell builds the choices for that member and either
 * runs the single one or opens a menu. Changes of rank and expulsions go through the guild
 * manager, and the list is loaded again afterwards instead of being edited in place.
 */
import type { Label, PointerInput } from '#engine';
import type { pb } from '#pb';
import type { Button } from '../../base/component/Button';
import { CellView } from '../../base/component/CellView';
import type { ImageView } from '../../base/component/ImageView';
import type { List } from '../../base/component/List';
import { LatestOnly } from '../../base/LatestOnly';
import { PopupMenuView } from '../../base/PopupMenuView';
import { View } from '../../base/View';
import { closeScreen, openScreen } from '../../core/link/openScreen';
import { guildPositionNames } from '../../shell/constants/names';
import { GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { MsgStyle, playerConfirms } from '../../shell/messages';
import { colorSpan, escapeBareSigns } from '../../shell/text/html';
import { formatBigNumber } from '../../shell/text/numberTexts';
import { ui } from '../../shell/ui';
import { GuildApplyListDlg } from './GuildApplyListDlg';
import { GuildPosition } from './guildCodes';
import { guildHumanizeTime } from './guildTexts';

/**
 * Goes into the question before quitting and nowhere else; changing it does not change the waiting
 * time itself.
 */
const coolingMinutes = 120;

/** Of the menu of a member. */
interface Choice {
  label: string;
  click(): void;
}

export class GuildMemberListView extends View {
  override _modelEvents = [GameEvent.GUILD_INFO_CHANGED];
  declare btnApplicants: Button;
  declare btnQuit: Button;
  declare lstMembers: List;

  private readonly latest = new LatestOnly(this);
  /**
   * Created at the first click that needs it and used again for later members.
   */
  private menu: PopupMenuView | null = null;

  protected override onCreate(): void {
    this.lstMembers.enableElastic = true;
  }

  awaken(): void {
    void this.load();
  }
  onGuildInfoChanged(): void {
    void this.load();
  }

  private async load(): Promise<void> {
    // Does nothing without a guild, since there are no members to ask for.
    const { guildId, guildPosition } = gameGlobal.manager.player.me;
    if (!guildId) return;
    const isOfficer =
      guildPosition === GuildPosition.CHAIRMAN || guildPosition === GuildPosition.VICE_CHAIRMAN;
    this.btnApplicants.visible = isOfficer;
    // Officers see two buttons, with quit mirrored to the other side: applicants at 120 puts it at
    // -120. For others it stands alone in the middle.
    this.btnQuit.centerX = isOfficer ? -this.btnApplicants.centerX! : 0;
    // A failed request becomes null, and the members already shown stay in the list.
    const request = gameGlobal.manager.guild.reqGuildLoadMembers().catch(() => null);
    const answer = await this.latest.of(request);
    if (answer) this.lstMembers.data = sortMembers(answer.members);
  }

  protected async onBtnApplicantsClick(): Promise<void> {
    const dialog = await ui.showPop(GuildApplyListDlg);
    // Applicants may have been admitted in the dialog, so the members are loaded after it closes,
    // unless this view is gone by then.
    await dialog.wait();
    if (!this.destroyed) await this.load();
  }

  protected async onBtnQuitClick(): Promise<void> {
    const minutes = colorSpan(coolingMinutes, '#ffc100');
    const question = colorSpan(`退出后,需要${minutes}分钟冷却时间才可申请行会。`, '#c2b795');
    const title = 'guildTitle/img_tuichuhanghui.png';
    if (!(await playerConfirms(question, { ...MsgStyle.confirm, title }))) return;
    const { guild, player } = gameGlobal.manager;
    // Sent with the player's own id, which means leaving. The dialog closes without waiting for
    // the answer.
    void guild.reqGuildKick(player.me.userId);
    closeScreen('GuildDlg');
  }

  protected onLstMembersSelect(): void {
    this.lstMembers.refresh();
  }
  protected onLstMembersCellClick({ stageX, stageY }: PointerInput, index: number): void {
    const buttons = this.buttonsFor(this.lstMembers.getItem(index) as pb.GuildMember);
    // Details come first in every case, so a lone choice can be run at once without a menu.
    const [details, ...others] = buttons;
    if (others.length === 0) {
      details.click();
      return;
    }
    this.menu ??= new PopupMenuView({ skin: 'ChatMenu', buttons, autoDestory: false });
    // The kept menu still holds the last member's choices, whose clicks are bound to that member;
    // they must be replaced before it is shown.
    this.menu.changeButtons(buttons);
    void this.menu.show(stageX, stageY);
  }

  /** Whoever leads the guild decides on those below him; the chairman alone gives ranks. */
  private buttonsFor(member: pb.GuildMember): [Choice, ...Choice[]] {
    const { guild, player } = gameGlobal.manager;
    const { CHAIRMAN, VICE_CHAIRMAN, MEMBER } = GuildPosition;
    const params = [player.serverId, member.user!.id] as const;
    const details = {
      label: '查看资料',
      click: () => void openScreen('ShowPlayerDetailsDlg', 'popup', { params }),
    };
    const own: number = player.me.guildPosition;
    // A smaller number is a higher rank. Equal ranks get details alone, so vice-chairmen cannot
    // expel each other, and nobody gets choices against himself.
    if (own > VICE_CHAIRMAN || member.position <= own) return [details];
    const assign = (label: string, position: number): Choice => ({
      label,
      click: () => void guild.assignGuildPosition(member, position),
    });
    const isVice = member.position === VICE_CHAIRMAN;
    const ranks = [
      isVice ? assign('设为会员', MEMBER) : assign('设为副会长', VICE_CHAIRMAN),
      assign('转让会长', CHAIRMAN),
    ];
    const expel = { label: '移出行会', click: () => void this.expel(member.user!) };
    // A vice-chairman may expel ordinary members but is not offered the ranks.
    return [details, ...(own === CHAIRMAN ? ranks : []), expel];
  }

  private async expel({ id, name }: pb.BriefUserInfo): Promise<void> {
    const question = colorSpan(`是否将${escapeBareSigns(name)}移出行会？`, '#c2b795');
    const style = { ...MsgStyle.confirm, title: 'guildTitle/img_tishixinxi.png' };
    if (!(await playerConfirms(question, style))) return;
    await gameGlobal.manager.guild.reqGuildKick(id);
    // Loads again whether or not the expulsion was accepted, so the list shows the server's state.
    if (!this.destroyed) await this.load();
  }

  override destroy(destroyChildren?: boolean): void {
    // The menu was made not to destroy itself, so it has to go together with the view.
    this.menu?.destroy();
    this.menu = null;
    super.destroy(destroyChildren);
  }
}

/** Who is here first, then who was here last; among equals those who do most for the guild. */
export function sortMembers(members: readonly pb.GuildMember[]): pb.GuildMember[] {
  // An offlineAt of 0 means online and becomes infinity, which puts those members ahead of any
  // real time.
  const lastSeen = ({ offlineAt }: pb.GuildMember): number => offlineAt || Number.POSITIVE_INFINITY;
  // Order matters: a later key is used when all earlier ones are equal. The id at the end keeps
  // the order the same from load to load.
  const keys = [
    lastSeen,
    ({ donateCount }: pb.GuildMember) => donateCount,
    ({ user }: pb.GuildMember) => user?.lvl ?? 0,
    ({ user }: pb.GuildMember) => user?.id ?? 0,
  ];
  return [...members].sort((one, other) => {
    // The first key that differs decides, larger value first. Two online members with 30 and 50
    // donations tie on infinity, so the one with 50 comes first.
    const key = keys.find((it) => it(one) !== it(other));
    return key ? (key(other) > key(one) ? 1 : -1) : 0;
  });
}

export class GuildMemberCellView extends CellView {
  declare lblName: Label;
  declare lblLevel: Label;
  declare lblPosition: Label;
  declare lblContribution: Label;
  declare lblStatus: Label;
  declare imgSelect: ImageView;

  override updateData(member: pb.GuildMember): void {
    this.setData(member);
    // The mark is set with the data, so a cell given another member does not keep the former one's
    // mark.
    this.setSelect(this.isChosen);
  }

  setData({ user, position, donatePoint, offlineAt }: pb.GuildMember): void {
    const isOwn = user?.id === gameGlobal.manager.player.me.userId;
    const texts = [
      [this.lblName, user?.name],
      [this.lblLevel, user?.lvl],
      [this.lblPosition, guildPositionNames[position]],
      [this.lblContribution, formatBigNumber(donatePoint)],
    ] as const;
    for (const [label, text] of texts) {
      // Missing values leave the label blank, while a 0 is shown as 0.
      label.text = String(text ?? '');
      label.color = isOwn ? '#ffd100' : '#ffffff';
    }
    this.lblStatus.text = offlineAt ? guildHumanizeTime(offlineAt) : '在线';
    this.lblStatus.color = offlineAt ? '#ffffff' : '#0cff00';
  }

  setSelect(on: boolean): void {
    this.imgSelect.visible = on;
  }
}
