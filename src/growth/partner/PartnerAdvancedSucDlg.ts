/*
 * Presents a new partner or a new rank in steps: the title clip, then the figure with its name,
 * then what changed in the skills. The constructor's slotRanks decide on the last step; with null
 * the skill part is left out. showSkills prefers a changed own skill, shown as old and new, and
 * otherwise looks for a slot that opens at this rank.
 */
import { Data } from '#data';
import { type Box, type Label, timers, type UIComponent } from '#engine';
import { playOnce } from '../../base/animation/playOnce';
import type { AniView } from '../../base/component/AniView';
import type { ImageView } from '../../base/component/ImageView';
import type { WgtAvatarView } from '../../items/figure/WgtAvatarView';
import { ActorType } from '../../scene/actor/ActorType';
import { gameGlobal } from '../../shell/gameGlobal';
import { Presentation } from '../shared/Presentation';
import type { PartnerSkillCellView } from './PartnerSkillCellView';
import { listBooks, ownSkillOf, type SlotRanks, skillInSlot } from './skillSlots';

const secondClipMs = 700;

/** The partner has come, or has risen to a new rank. With the ranks of the slots it tells what that did to his skills. */
export class PartnerAdvancedSucDlg extends Presentation {
  declare aniTitle: AniView;
  declare imgTitle: ImageView;
  declare boxFigure: Box;
  declare viewAvatar: WgtAvatarView;
  declare lblName: Label;
  declare boxSkill: Box;
  declare viewOld: PartnerSkillCellView;
  declare viewNew: PartnerSkillCellView;
  declare imgArrow: UIComponent;
  declare lblUnlock: Label;
  declare aniChange: AniView;
  declare aniChanged: AniView;

  constructor(
    private readonly slotRanks: SlotRanks | null = null,
    private readonly titleSkin = 'partner/img_shegjiechenggong.png',
  ) {
    super();
  }

  protected override onCreate(): void {
    this.imgTitle.skin = this.titleSkin;
    this.viewAvatar.type = ActorType.PARTNER;
  }

  protected async present(): Promise<void> {
    await playOnce(this.aniTitle);
    if (this.destroyed) return;
    const { config, name } = gameGlobal.manager.player.me.partner;
    this.boxFigure.visible = this.lblHint.visible = true;
    this.viewAvatar.pose(config?.displayId ?? 0);
    // Puts each character on a line of its own, so the name runs downwards.
    this.lblName.text = [...name].join('\n');
    if (config && this.slotRanks) this.showSkills(config, this.slotRanks);
  }

  private showSkills(partner: Data.Partner, slotRanks: SlotRanks): void {
    // The row with the id one lower is the former rank. Without an own skill there, the comparison
    // is skipped and the slots are looked at.
    const before = ownSkillOf(Data.getPartner(partner.id - 1));
    const now = ownSkillOf(partner);
    if (before && before !== now) {
      fillCell(this.viewOld, before);
      fillCell(this.viewNew, now);
      this.boxSkill.visible = true;
      void playOnce(this.aniChange);
      // Starts the second clip 700 ms after the first was started, without waiting for that one to
      // end.
      timers.once(secondClipMs, this, () => void playOnce(this.aniChanged));
      return;
    }
    const slot = [...slotRanks].find(([, rank]) => rank === partner.id)?.[0];
    if (!slot) return;
    // One skill is enough here, so the old cell moves to the middle and the new one is hidden with
    // the arrow.
    this.viewOld.centerX = 0;
    this.viewNew.visible = this.imgArrow.visible = false;
    // Slots count from 1 and books from 0: slot 3 takes the book at index 2.
    fillCell(this.viewOld, skillInSlot(slot, listBooks()[slot - 1]));
    this.boxSkill.visible = this.lblUnlock.visible = true;
  }
}

/**
 * setLimit comes first because it wipes the cell and sets the lock that setData reads. Slot index
 * 0 keeps the level hidden.
 */
function fillCell(cell: PartnerSkillCellView, skillLevelId: number): void {
  const row = Data.getSkillLv(skillLevelId);
  cell.setLimit(false);
  if (row) cell.setData(row, false, 0, 0, 0);
}
