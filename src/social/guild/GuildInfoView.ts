/*
 * Shows the player's guild with its chairman, and runs the challenge for the chair and the entry
 * to an absorb war. Guild events and each awakening lead to load, which keeps the end of the
 * cooling and passes the guild to show. A challenge goes through a confirmation, a check of the
 * cost, the request and the fight dialog, and ends in another load. The chairman kept by show is
 * the one the next challenge is aimed at, so a challenge needs an earlier load.
 */
import { Data, gameConf } from '#data';
import type { Box, Label } from '#engine';
import type { pb } from '#pb';
import type { Button } from '../../base/component/Button';
import type { MessageStyle } from '../../base/UIFacade';
import { View } from '../../base/View';
import { FightType } from '../../battle/codes';
import { screenMotion } from '../../items/figure/dress';
import type { WgtAvatarView } from '../../items/figure/WgtAvatarView';
import { getOwnedCount } from '../../shell/costs';
import { GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { MsgStyle, playerConfirms, queueErrorMessage, queueMessage } from '../../shell/messages';
import { colorSpan } from '../../shell/text/html';
import { formatWanYi } from '../../shell/text/numberTexts';
import { parseItemCount } from '../../shell/text/parseLists';
import { serverTime } from '../../shell/time/serverTime';
import { MS_PER_SECOND } from '../../shell/time/units';
import { ui } from '../../shell/ui';
import { GuildEditNoticeDlg } from './GuildEditNoticeDlg';
import { GuildFightChairlMandlg } from './GuildFightChairlMandlg';
import { BuildingType, GuildPosition } from './guildCodes';

/**
 * Has to equal the code with which GuildEditNoticeDlg closes after saving.
 */
const changed = 2;
const [plain, warning, inviting] = ['#c2b795', '#ffc100', '#00ff18'];

/** The guild, and the challenge for its chair. */
export class GuildInfoView extends View {
  override _modelEvents = [GameEvent.GUILD_INFO_CHANGED, GameEvent.GUILD_UPDATE_LV];
  declare lblName: Label;
  declare lblChairman: Label;
  declare lblCombat: Label;
  declare lblMembers: Label;
  declare lblLevel: Label;
  declare lblMoney: Label;
  declare lblNotice: Label;
  declare viewChairman: WgtAvatarView;
  declare btnEdit: Button;
  declare btnChallenge: Button;
  declare btnAbsorb: Button;
  declare lblAbsorbTime: Label;
  declare boxCooling: Box;
  declare lblCooling: Label;

  private chairman: pb.GuildChairman | undefined;
  /** End of the cooling, in server ms. */
  private raceTime = 0;
  /**
   * True from the click on challenge until the whole course has ended, so that a second click
   * cannot open a second question or send a second request.
   */
  private isAsking = false;

  protected override onCreate(): void {
    this.btnAbsorb.badge = true;
  }

  awaken(): void {
    // The war's button needs no answer from the guild request, so it is drawn before the load.
    this.showAbsorbWar();
    void this.load();
  }
  onGuildInfoChanged(): void {
    void this.load();
  }
  onUpdateGuildLv(): void {
    void this.load();
  }

  private async load(): Promise<void> {
    const answer = await gameGlobal.manager.guild.reqGuildOpen().catch(() => null);
    if (!answer?.guildInfo || this.destroyed) return;
    // The server gives seconds while serverTime counts milliseconds: 1000 becomes 1000000.
    this.raceTime = answer.raceChairmanAt * MS_PER_SECOND;
    this.show(answer.guildInfo);
  }

  /**
   * Draws the guild from info that comes either from load or from the notice dialog. The hall's
   * level is not part of that info and is read from the manager.
   */
  private show({ name, chairman, population, money, notice }: pb.GuildInfo): void {
    const { guild, player } = gameGlobal.manager;
    const isChairman = player.me.guildPosition === GuildPosition.CHAIRMAN;
    this.chairman = chairman;
    this.lblName.text = name;
    this.lblMembers.text = `行会人数:${population}人`;
    this.lblLevel.text = String(guild.getBuildLv(BuildingType.HALL));
    this.lblMoney.text = `行会资金：${money}`;
    this.lblNotice.text = notice || '暂无公告';
    this.btnEdit.visible = isChairman;
    // The chairman cannot challenge himself, and a guild without a known chairman offers nobody to
    // challenge.
    this.btnChallenge.visible = !isChairman && !!chairman?.user;
    // Without a user the chairman's labels and figure keep what they showed before.
    if (chairman?.user) this.showChairman(chairman, chairman.user);
    this.showCooling();
  }

  private showChairman({ display, combat }: pb.GuildChairman, { name, gender }: pb.BriefUserInfo): void {
    this.lblChairman.text = `会长：${name}`;
    this.lblCombat.text = formatWanYi(Number(combat));
    this.viewChairman.showDisplay(display, gender, { motion: screenMotion });
  }

  protected async onBtnEditClick(): Promise<void> {
    const dialog = await ui.showPop(GuildEditNoticeDlg);
    const { result, data } = await dialog.wait();
    // The saved answer already holds the new guild info, so it is drawn directly. Closing by
    // cancel gives another result and changes nothing.
    if (result === changed && data && !this.destroyed) this.show(data as pb.GuildInfo);
  }

  protected onBtnBuffClick(): void {
    const desc = gameGlobal.manager.guild.getGuildBuffDesc();
    if (desc) void ui.msgBox(desc, { buttons: 1, title: 'guild/img_hanghuibuff.png', msgAlign: 'center' });
    else queueMessage('暂无工会Buff');
  }

  // ---------------------------------------------------------------- a war that joins two guilds

  private showAbsorbWar(): void {
    const { guildBattle } = gameGlobal.manager;
    // Compared with serverTime, so despite its name this is a moment in server milliseconds and
    // not a span.
    const endsAt = Number(guildBattle.remainTime);
    this.btnAbsorb.visible = !!guildBattle.isInAbsorbBattle() && endsAt > serverTime();
    if (!this.btnAbsorb.visible) return;
    // Takes the button away when the countdown runs out, without waiting for an event.
    const end = (): void => {
      this.btnAbsorb.visible = false;
    };
    this.startCountdown(this.lblAbsorbTime, endsAt, { format: 'MM:ss', end });
  }

  protected async onBtnAbsorbClick(): Promise<void> {
    // A player who is fighting in that war already gets a message instead of the question.
    if (gameGlobal.curBattle?.fightType === FightType.GUILD_ABSORB) {
      queueMessage('当前已经在吞并战中了');
      return;
    }
    const question = [
      colorSpan('胜利后', plain),
      colorSpan('可以', inviting),
      colorSpan('吞并敌方行会，', plain),
      '<br/>',
      colorSpan('是否进入吞并战？', inviting),
    ].join('');
    const isWanted = await playerConfirms(question, questionStyle('guild/img_tunbingzhan.png'));
    if (isWanted) gameGlobal.manager.fight.tryEnterGuildAbsorbBattle();
  }

  // ---------------------------------------------------------------- the chair

  private showCooling(): void {
    // Called on each redraw, so the box also disappears when a newer answer brings an end that has
    // passed.
    this.boxCooling.visible = this.raceTime > serverTime();
    if (!this.boxCooling.visible) return;
    const end = (): void => {
      this.boxCooling.visible = false;
    };
    this.startCountdown(this.lblCooling, this.raceTime, { format: 'MM:ss', end });
  }

  protected async onBtnChallengeClick(): Promise<void> {
    const user = this.chairman?.user;
    if (!user || this.isAsking) return;
    // Checked again on the click itself, because the button stays visible during the cooling and
    // only the box shows it.
    if (serverTime() < this.raceTime) {
      queueErrorMessage('冷却中');
      return;
    }
    this.isAsking = true;
    try {
      if (await this.mayChallenge()) await this.challenge(this.chairman!, user.id);
    } finally {
      // Runs after a refusal or an error too; otherwise the button would stay dead until the view
      // is made anew.
      this.isAsking = false;
    }
  }

  /** The player wants it, and can pay for it. */
  private async mayChallenge(): Promise<boolean> {
    const { idx, count } = parseItemCount(gameConf.guildLeaderCost);
    const risk = colorSpan('战力低于会长有极大概率失败', warning);
    const price = colorSpan(`是否花费${count}${Data.getItem(idx)?.name ?? ''}挑战会长`, plain);
    // A cost of 0 leaves the price out of the question and skips the check of the stock below.
    const question = count ? `${price}<br/><br/>${risk}` : risk;
    if (!(await playerConfirms(question, questionStyle('guild/img_zhengduohuizhang.png')))) return false;
    // With a cost of 200, owning 200 is enough; with 199 the player is offered the way to
    // recharge.
    if (!count || getOwnedCount(idx) >= count) return true;
    if (await playerConfirms('元宝不足是否前往充值？')) gameGlobal.manager.link.goToRecharge();
    // Ends this attempt whichever way the player answered; after a recharge the challenge has to
    // be clicked again.
    return false;
  }

  private async challenge(chairman: pb.GuildChairman, id: number): Promise<void> {
    const { guild, player } = gameGlobal.manager;
    const answer = await guild.reqGuildRaceChairman(id);
    if (answer) {
      // Set before the dialog opens, so that the load at the end already draws the view for a
      // chairman, with the edit button and without the challenge.
      if (answer.success) player.me.guildPosition = GuildPosition.CHAIRMAN;
      const params: [boolean, pb.GuildChairman] = [answer.success, chairman];
      const dialog = await ui.popup(GuildFightChairlMandlg, { params, closeOnClick: false });
      // The load below waits for the fight dialog to close, so a new chairman does not show behind
      // the animations.
      await dialog.wait();
    }
    // Also after a failed request, as the chairman or the cooling on display may be outdated.
    if (!this.destroyed) await this.load();
  }
}

/**
 * Spreads the shared confirm style into a new object, so a title given here does not leak into
 * other questions.
 */
const questionStyle = (title: string): MessageStyle => ({ ...MsgStyle.confirm, title, msgAlign: 'center' });
