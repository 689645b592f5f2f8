/*
 * Lets the player send a new name, sex and portrait in one request. The dialog keeps the current
 * sex and a figure number for each sex; the clicks and the figure picker change these, and
 * chosenFigure turns them into the path that is shown and later sent. Confirming runs the name
 * checks, then the cost check, then the claim. The answer is copied into the shared player record
 * before CHANGE_PLAYER_INFO goes out, so that listeners such as SettingView read the new values.
 */
import { gameConf } from '#data';
import type { ImageBase, Label, TextInput } from '#engine';
import { pb } from '#pb';
import { BaseDialog } from '../../base/BaseDialog';
import type { Button } from '../../base/component/Button';
import type { ImageView } from '../../base/component/ImageView';
import type { SpineView } from '../../base/component/SpineView';
import { SkinPath } from '../../base/SkinPath';
import { claim } from '../../core/claim';
import { isTextAllowed } from '../../core/login/isTextAllowed';
import { figureUrl, randomFigure, requestRandomName, Sex, skeletonUrls } from '../../core/login/roleCreation';
import { checkItemEnough } from '../../shell/costs';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { queueMessage } from '../../shell/messages';
import { escapeHtml } from '../../shell/text/html';
import { stripServerPrefix, textWidth } from '../../shell/text/names';
import type { ItemCount } from '../../shell/text/parseLists';
import { parseItemCount } from '../../shell/text/parseLists';
import { figureNumber, pickFigure, sexOf } from './figures';

/**
 * Both ends are allowed, and the measure is textWidth of the escaped name, not its length: 3 and
 * 14 pass, 2 and 15 are refused.
 */
const nameWidth = { least: 3, most: 14 } as const;
const forbidden = '昵称中包含非法字符';

/** Another name, sex and portrait. The first time is free. */
export class ChangePlayerInfoDlg extends BaseDialog {
  declare imgMale: ImageView;
  declare imgFemale: ImageView;
  declare imgSelectM: ImageBase;
  declare imgSelectF: ImageBase;
  declare imgHead: ImageView;
  declare spAvatar: SpineView;
  declare inputName: TextInput;
  declare txt_tips: Label;
  declare imgCost: ImageView;
  declare lblCost: Label;
  declare btnSure: Button;

  private sex: Sex = Sex.MALE;
  /**
   * One number for each sex, so switching to the other sex and back brings the same portrait
   * again.
   */
  private readonly figures = { [Sex.MALE]: randomFigure(), [Sex.FEMALE]: randomFigure() };
  private isChanging = false;

  protected override onCreate(): void {
    const { sex, isAlter, avatarUrl } = gameGlobal.manager.player.me;
    const { idx, count } = price();
    this.imgMale.visible = this.imgFemale.visible = !gameGlobal.isSubmitVersion;
    this.imgCost.skin = SkinPath.getItemSkin(idx);
    this.lblCost.text = String(count);
    this.txt_tips.visible = !isAlter;
    this.imgCost.visible = this.lblCost.visible = isAlter;
    // Who only wants another name keeps his portrait.
    const own = figureNumber(avatarUrl);
    // Figure 0 is a real one, so only -1, a picture from elsewhere, leaves the random number in
    // place.
    if (own >= 0) this.figures[sexOf(sex)] = own;
    // Comes last, because it draws the portrait from the figure set just above.
    this.showSex(sexOf(sex));
  }

  // ---------------------------------------------------------------- the choice

  protected onImgMaleClick(): void {
    if (this.sex !== Sex.MALE) this.showSex(Sex.MALE);
  }
  protected onImgFemaleClick(): void {
    if (this.sex !== Sex.FEMALE) this.showSex(Sex.FEMALE);
  }

  private showSex(sex: Sex): void {
    this.sex = sex;
    this.imgSelectM.visible = sex === Sex.MALE;
    this.imgSelectF.visible = sex === Sex.FEMALE;
    this.imgHead.skin = this.chosenFigure;
    this.spAvatar.source = skeletonUrls[sex];
  }

  private get chosenFigure(): string {
    return figureUrl(this.sex, this.figures[this.sex]);
  }

  protected async onBtnHeadClick(): Promise<void> {
    // The sex is held from before the wait, so the picked figure is stored under the sex it was
    // picked for even if the player has switched since.
    const { sex } = this;
    const figure = await pickFigure(sex, this.figures[sex]);
    if (this.destroyed || figure === null || figure === this.figures[sex]) return;
    this.figures[sex] = figure;
    this.imgHead.skin = this.chosenFigure;
  }

  protected async onBtnDiceClick(): Promise<void> {
    // A failed request is treated like an empty answer: the message appears and the typed name
    // stays.
    const name = await requestRandomName(this.sex).catch(() => '');
    if (this.destroyed) return;
    if (name) this.inputName.text = name;
    else queueMessage('无效昵称');
  }

  // ---------------------------------------------------------------- the change

  /** Two questions go before the paid request: one run at a time, whatever is tapped meanwhile. */
  protected async onBtnSureClick(): Promise<void> {
    if (this.isChanging) return;
    this.isChanging = true;
    try {
      await this.change();
    } finally {
      // Runs after a refusal or an error too; otherwise the button would stay dead until the
      // dialog is opened anew.
      this.isChanging = false;
    }
  }

  private async change(): Promise<void> {
    const { player, chat } = gameGlobal.manager;
    const { me } = player;
    const { text } = this.inputName;
    const nickName = escapeHtml(text);
    const width = textWidth(nickName);
    if (width < nameWidth.least || width > nameWidth.most) return queueMessage('请输入正确的名称');
    // A chat check that fails counts as a refusal. It sees the raw text, while isTextAllowed sees
    // the escaped form that is sent.
    const isRefused = await chat.checkHasMarskChar(text).catch(() => true);
    if (isRefused || !(await isTextAllowed(nickName, 'createrole'))) return queueMessage(forbidden);
    const { idx, count } = price();
    // The cost matters only once isAlter is set, and it is compared after the waits, with what the
    // player owns by then.
    if (me.isAlter && !checkItemEnough(idx, count)) return queueMessage('物品不足');
    // Portrait and sex are read in one go after the waits, so they agree with each other even if
    // the player switched meanwhile. The name is the one read and checked at the start.
    const avatar = this.chosenFigure;
    const answer = await claim(new pb.AlterPlayerInfoReq({ nickName, sex: this.sex, avatar }));
    if (!answer) return;
    queueMessage('信息修改成功');
    // The values come from the answer, not from the input. Setting isAlter makes the next change
    // cost its price.
    Object.assign(me, {
      nickName: answer.nickname,
      sex: answer.sex,
      avatarUrl: answer.avatar,
      isAlter: true,
    });
    me.major.nickName = answer.nickname;
    eventBus.event(GameEvent.CHANGE_PLAYER_INFO);
    const actor = gameGlobal.curBattle?.actorTeam.mainActor;
    if (actor) actor.name = stripServerPrefix(answer.nickname);
    // The player record is updated even when the dialog was closed during the request; only
    // closing it needs the dialog to be there.
    if (!this.destroyed) this.close();
  }

  protected onBtnCoseClick(): void {
    this.close();
  }
}

/** Of every change but the first. */
const price = (): ItemCount => parseItemCount(gameConf.alterInfoCost);
