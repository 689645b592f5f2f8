/*
 * Shows the grade of a slot beside the next one and raises it, one step at a time or with
 * `oneKey`. `draw` reads the grade from the player's data, and the price, positions and values
 * follow from it; a null price stands for the top grade. After a successful request `levelUp`
 * plays two animations, and meanwhile `isPresenting` holds back redraws and further raises.
 */
import { Data } from '#data';
import { type Label, timers, type UIComponent } from '#engine';
import { playOnce } from '../../base/animation/playOnce';
import type { AniView } from '../../base/component/AniView';
import type { Button } from '../../base/component/Button';
import type { ImageView } from '../../base/component/ImageView';
import { SkinPath } from '../../base/SkinPath';
import { checkCostsEnough } from '../../shell/costs';
import { gameGlobal } from '../../shell/gameGlobal';
import { PartnerSkillStepDlg } from './PartnerSkillStepDlg';
import { raisePartnerSkill } from './partnerSteps';
import { fixedDamageBook, getGradeRow, gradePrice } from './skillSlots';

/**
 * Counted from the start of the first animation, not from its end.
 */
const successAfterMs = 500;
/** From the middle of the dialog to that of an icon, while there are two. */
const besideMiddle = 112;
/**
 * Equals the offset of `btnUpgrade` in the layout, where the one-key button stands as far to the
 * other side.
 */
const buttonOffset = 126;

/** The grade of a slot, and what the next one adds to the skill in it. */
export class PartnerSkillUpgradeDlg extends PartnerSkillStepDlg {
  /** As it will be; at the top as it is. */
  declare boxNext: UIComponent;
  declare imgNext: ImageView;
  declare imgNextBorder: ImageView;
  declare boxNow: UIComponent;
  declare imgNow: ImageView;
  declare imgNowBorder: ImageView;
  declare imgArrow: UIComponent;
  declare imgProp: ImageView;
  declare lblValue: Label;
  declare btnUpgrade: Button;
  declare aniLead: AniView;
  declare aniSuccess: AniView;

  /** Raised, but still to be seen. */
  private isPresenting = false;

  constructor(
    private readonly book: Data.PartnerBook,
    private readonly skillLevelId: number,
    private readonly slot: number,
    private grade: number,
  ) {
    super();
  }

  protected override onCreate(): void {
    const skin = SkinPath.getSkillSkin(Math.abs(Data.getSkillLv(this.skillLevelId)?.displayID ?? 0));
    this.imgNext.skin = this.imgNow.skin = skin;
    this.imgProp.skin = `partner/img_prop${this.slot}.png`;
    super.onCreate();
  }

  protected onBtnUpgradeClick(): Promise<void> {
    return this.levelUp(false);
  }

  private get price(): Data.ItemInfo | null {
    return gradePrice(this.book.id, this.grade);
  }

  protected draw(): void {
    // An item change during the animations would show the new grade too early; `levelUp` draws
    // once they are over.
    if (this.isPresenting) return;
    this.grade = gameGlobal.manager.player.me.partner.slotLvl[this.slot] ?? this.grade;
    const { price, grade } = this;
    const isTop = !price;
    const canPay = price !== null && checkCostsEnough([price]);
    // From grade 3 the right icon gets the border of 4 and the left that of 3. At the top only
    // `boxNext` stays, moved to the middle with the border of the present grade.
    this.imgNextBorder.skin = SkinPath.getPartnerSkillBorder(isTop ? grade : grade + 1);
    this.imgNowBorder.skin = SkinPath.getPartnerSkillBorder(grade);
    this.boxNext.centerX = isTop ? 0 : besideMiddle;
    this.boxNow.visible = this.imgArrow.visible = this.btnOneKey.visible = !isTop;
    this.lblTop.visible = isTop;
    this.viewCosts.show(price ? [price] : []);
    this.btnUpgrade.gray = !canPay;
    // Short costs merely grey the button, so a click still reaches `levelUp` and its tip. At the
    // top it takes no clicks.
    this.btnUpgrade.mouseEnabled = !isTop;
    this.btnUpgrade.centerX = isTop ? 0 : buttonOffset;
    this.btnUpgrade.badge = canPay;
    const value = gradeValue(this.book.id, grade);
    this.lblValue.text = isTop ? value : `${value} → ${gradeValue(this.book.id, grade + 1)}↑`;
  }

  protected async levelUp(oneKey: boolean): Promise<void> {
    const { price, slot } = this;
    if (this.isPresenting || !price || !checkCostsEnough([price], { tip: true })) return;
    if (!(await raisePartnerSkill({ slot, oneKey, isUpSlot: true })) || this.destroyed) return;
    this.isPresenting = true;
    // If an animation fails, the flag must still be cleared, or `draw` and `levelUp` would return
    // early for as long as the dialog lives.
    try {
      await this.present();
    } finally {
      this.isPresenting = false;
    }
    if (!this.destroyed) this.draw();
  }

  private async present(): Promise<void> {
    // Not awaited, so the second animation can start while this one is still running. It hides
    // itself when done, unless the dialog is gone by then.
    void playOnce(this.aniLead).then(() => {
      if (!this.destroyed) this.aniLead.visible = false;
    });
    await delay(successAfterMs);
    if (!this.destroyed) await playOnce(this.aniSuccess);
  }
}

const delay = (durationMs: number): Promise<void> =>
  new Promise((resolve) => timers.once(durationMs, {}, () => resolve()));

/** By how much a grade strengthens the skill. */
function gradeValue(bookId: number, grade: number): string {
  // The fixed damage book has its strength in the `rate` of the grade row, other books in the
  // first value of the buff. Dividing by 100 turns 1250 into 12.5%; a missing value gives an empty
  // text.
  const buff = getGradeRow(bookId, grade)?.buff[0];
  const value = bookId === fixedDamageBook ? buff?.rate : Data.getBuff(buff?.id ?? 0)?.buffValue[0]?.value;
  return value === undefined ? '' : `${value / 100}%`;
}
