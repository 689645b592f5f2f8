import { Data, gameConf } from '#data';
import { type Box, type HtmlText, type Label, NodeEvent } from '#engine';
import { gameGlobal } from '../../shell/gameGlobal';
import { BaseDialog } from '../BaseDialog';
import { Button } from '../component/Button';
import type { HBox } from '../component/HBox';
import { confirmed } from '../DialogResult';
import { ModalMask } from '../ModalMask';
import { SkinPath } from '../SkinPath';
import { ButtonCountdown } from './ButtonCountdown';
import { addDialogButtons, type DialogButton } from './dialogButton';

export interface FightFailParam {
  btns?: DialogButton[];
  /** A tap beside the dialog closes it, and a line says so. */
  clickClose?: boolean;
  /** HTML that is shown in place of the title, the buttons and the ways to grow stronger. */
  desc?: string;
}

const gap = 10;
/** Above the first and below the last part. */
const padding = 40;
const textWidth = 600;
const moduleSize = 120;

/** Tells of a lost battle and offers the features that make the player stronger. */
export class CommonFightFailDlg extends BaseDialog {
  declare imgTitle: Box;
  declare hlblDEsc: HtmlText;
  declare lblFunc: Label;
  declare boxFunc: HBox;
  declare boxBtns: Box;
  declare lblClickClose: Label;

  private readonly desc: string;
  private readonly btns: readonly DialogButton[];
  private readonly clickClose: boolean;
  private countdown: ButtonCountdown | null = null;

  constructor(openParam: FightFailParam = { clickClose: true }) {
    super();
    const { desc = '', btns = [], clickClose = false } = openParam;
    this.desc = desc;
    this.btns = desc ? [] : btns;
    this.clickClose = clickClose;
  }

  protected override onCreate(): void {
    this.lblClickClose.visible = this.clickClose;
    this.hlblDEsc.visible = this.desc !== '';
    this.imgTitle.visible = this.desc === '';
    if (this.desc) this.showDescription();
    else this.addModules();
    this.lblFunc.visible = this.boxFunc.visible = this.boxFunc.numChildren > 0;
    this.boxBtns.visible = this.btns.length > 0;
    addDialogButtons(this.boxBtns, this.btns, this);
    this.arrange();
  }

  protected override onOpened(): void {
    this.countdown = new ButtonCountdown(this, this.btns);
    if (this.clickClose && this.parent instanceof ModalMask) this.parent.closeOnClick = true;
  }

  /** After a lost battle 2 says that a button leads on; a mere text has nothing but this tap. */
  override onOutsideClick(): void {
    this.close(this.desc ? 2 : 1);
  }

  override destroy(destroyChildren?: boolean): void {
    this.countdown?.stop();
    super.destroy(destroyChildren);
  }

  private showDescription(): void {
    const { hlblDEsc } = this;
    Object.assign(hlblDEsc.style, { width: textWidth, color: '#ffffff', fontSize: 32, lineHeight: 20 });
    hlblDEsc.innerHTML = this.desc;
    hlblDEsc.x = Math.floor((this.width - hlblDEsc.contentWidth) / 2);
  }

  private addModules(): void {
    for (const id of gameConf.personalBossLoseTo.split(',')) {
      const row = Data.getModuleOpen(id);
      if (row?.icon) this.boxFunc.addChild(this.createModuleButton(row));
    }
  }

  private createModuleButton({ id, icon, linkTo }: Data.ModuleOpen): Button {
    const button = new Button(SkinPath.getModuleOpenIconSkin(icon));
    button.name = String(id);
    button.size(moduleSize, moduleSize); // can be pressed before its picture has come
    button.image = `moduleopen.d/label/${icon}.png`;
    Object.assign(button.imageItem!, { centerY: null, bottom: -5, scaleX: 0.7, scaleY: 0.7 });
    button.on(NodeEvent.CLICK, this, () => {
      this.close(confirmed);
      const { fight, link } = gameGlobal.manager;
      fight.exitCurrentBattle(() => linkTo.length && link.doLinkTo(linkTo));
    });
    return button;
  }

  /** One below the other, whatever is there. */
  private arrange(): void {
    let y = this.desc ? padding : this.boxFunc.visible ? this.boxBtns.y : this.lblFunc.y;
    const place = (part: Box | Label, height: number): void => {
      if (!part.visible) return;
      part.y = y;
      y += height + gap;
    };
    place(this.boxBtns, this.boxBtns.height);
    place(this.hlblDEsc, this.hlblDEsc.contentHeight);
    place(this.lblClickClose, this.lblClickClose.height);
    this.height = y - gap + padding;
  }
}
