/*
 * Plays a list of skills on the player's figure in an endless round. The kind given to the
 * constructor picks a title, a text and a source of skills; onCreate fills in the labels, and
 * performNext then keeps itself going through the end of a skill and a timer.
 */
import { Data, rowsOf } from '#data';
import type { Label } from '#engine';
import { BaseDialog } from '../../base/BaseDialog';
import type { ImageView } from '../../base/component/ImageView';
import type { ActorSkillView } from '../../scene/actor/ActorSkillView';
import { gameGlobal } from '../../shell/gameGlobal';
import { toChineseNumber } from '../../shell/text/chineseNumber';
import { InheritEquipSlot } from './suits';

export const InheritPageType = { inherit: 0, godbeast: 1 } as const;

const pauseMs = 500;
const toTheRight = 2;

/**
 * The lists are functions, so the skills are looked up when a dialog is created and not when the
 * module loads.
 */
const pages = {
  [InheritPageType.inherit]: {
    title: 'common.d/title/img_inherit_show.png',
    text: '套装效果发动时的效果',
    listSkills: () => [gameGlobal.manager.equip.getCurInheritShowSkillId()],
  },
  [InheritPageType.godbeast]: {
    title: 'common.d/title/img_godbeast_show.png',
    text: '技能效果发动时的效果',
    listSkills: () => rowsOf(Data.GodBeasts, Data.getGodBeast).map(({ skill }) => skill),
  },
};

/** The player's figure performs what a suit or the god beasts lend it. */
export class InheritSuitPreViewDlg extends BaseDialog {
  declare imgTitle: ImageView;
  declare lblText: Label;
  declare lblStage: Label;
  declare viewSkill: ActorSkillView;

  private skills: number[] = [];
  private next = 0;

  constructor(private readonly kind: keyof typeof pages = InheritPageType.inherit) {
    super();
  }

  protected override onCreate(): void {
    const { title, text, listSkills } = pages[this.kind];
    const { player, fight } = gameGlobal.manager;
    this.imgTitle.skin = title;
    this.lblText.text = text;
    // Before any stage is reached the label speaks of stage 1.
    const stage = player.me.inheritSuits[InheritEquipSlot.WEAPON] || 1;
    this.lblStage.text = this.kind === InheritPageType.inherit ? `${toChineseNumber(stage)}阶` : '';
    const actor = fight.curBattle?.actorTeam.mainActor;
    // Outside a battle there is no figure to copy, so title and text stand alone.
    if (!actor) return;
    this.skills = listSkills().filter((id) => Data.getSkill(id));
    this.viewSkill.show(actor.bodyId, actor.weaponId);
    this.viewSkill.dir = toTheRight;
    this.performNext();
  }

  private performNext(): void {
    // With three skills the index runs 0, 1, 2, 0. An empty list gives a remainder of NaN, hence
    // no skill, and the round never starts.
    const skill = this.skills[this.next++ % this.skills.length];
    // Closing ends the motion as well: the dialog's own timer then begins no other one.
    if (skill) this.viewSkill.playSkill(skill, () => this.timerOnce(pauseMs, this.performNext));
  }
}
