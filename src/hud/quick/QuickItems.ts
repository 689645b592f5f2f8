/*
 * Runs the three quick buttons of a fight, one to heal and two to travel, and their cooldowns.
 * Events on the bus decide what the healing button stands for: the snow lotus goes first when the
 * skill manager allows it, else a medicine with its count. Taps pass acceptClick() on their way to
 * heal() or the travel functions, and a cooldown arrives as an event whose slot number picks the
 * mask.
 */
import { openTypeKey } from '#data';
import { type ImageBase, type Label, NodeEvent } from '#engine';
import type { Button } from '../../base/component/Button';
import { itemSkin } from '../../base/itemSkin';
import { SkinPath } from '../../base/SkinPath';
import { acceptClick } from '../../base/View';
import { SceneFunction } from '../../battle/codes';
import { jumpAnywhere, returnToCity } from '../../battle/travelStones';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { queueMessage } from '../../shell/messages';
import { QuickItemCdMask } from './QuickItemCdMask';

export interface QuickItemParts {
  btnAddHp: Button;
  imgAddHp: ImageBase;
  lblAddHp: Label;
  btnRandom: Button;
  btnReturn: Button;
}

/**
 * Numbers by which the item and cooldown events name a button; other slots are ignored.
 */
const Slot = { HEAL: 0, RANDOM: 3, RETURN: 4 } as const;

/** What the player uses in the middle of a fight: something that heals, and the stones that take him away. */
export class QuickItems {
  private readonly masks: ReadonlyMap<number, QuickItemCdMask>;
  /** The medicine behind the button; none while the snow lotus heals. */
  private medicineId = 0;

  constructor(private readonly parts: QuickItemParts) {
    const { btnAddHp, btnRandom, btnReturn } = parts;
    // Nothing shows until there is something to use: enable() brings the stones, showHealing() the
    // healing button.
    btnAddHp.visible = btnRandom.visible = btnReturn.visible = false;
    // The healing mask covers the button's parent, since the picture and the count lie outside the
    // button; without a parent the button itself has to do.
    this.masks = new Map([
      [Slot.HEAL, new QuickItemCdMask(btnAddHp, btnAddHp.parent ?? btnAddHp)],
      [Slot.RANDOM, new QuickItemCdMask(btnRandom)],
      [Slot.RETURN, new QuickItemCdMask(btnReturn)],
    ]);
    this.onTap(btnAddHp, this.heal);
    this.onTap(btnRandom, jumpAnywhere);
    this.onTap(btnReturn, returnToCity);
    eventBus.on(GameEvent.QUICK_ITEM_CHANGE, this, this.onItemChange);
    eventBus.on(GameEvent.SNOW_LOTUS_INFO_CHANGED, this, this.showSnowLotus);
    eventBus.on(GameEvent.MODULE_OPEN, this, this.showSnowLotus);
    eventBus.on(GameEvent.MAIN_SET_QUICK_ITEM_CD, this, this.startCooldown);
    // The first item with a quickId goes the same way as one that an event reports.
    const medicine = gameGlobal.manager.player.me.items.find(({ quickId }) => quickId !== undefined);
    if (medicine) this.onItemChange(Slot.HEAL, medicine.id, medicine.count);
  }

  /** The stones are no use in fights with a way out of their own. */
  enable(isEnabled: boolean): void {
    const { mOpen } = gameGlobal.manager;
    const { btnRandom, btnReturn } = this.parts;
    btnReturn.visible = isEnabled && mOpen.checkModuleOpenByID(openTypeKey.huicheng);
    btnRandom.visible = isEnabled && mOpen.checkModuleOpenByID(openTypeKey.chuansong);
  }

  destroy(): void {
    eventBus.offOwner(this);
    for (const mask of this.masks.values()) mask.destroy();
  }

  /**
   * The action is called on this object, so heal can be handed over unbound.
   */
  private onTap(button: Button, act: () => unknown): void {
    button.on(NodeEvent.CLICK, this, () => {
      if (acceptClick(button)) act.call(this);
    });
  }

  private startCooldown(slot: number, ms: number): void {
    this.masks.get(slot)?.start(Number(ms));
  }

  // ---------------------------------------------------------------- healing

  private onItemChange(slot: number, itemId: number, count: number): void {
    // While the snow lotus can be used, medicine must not take its place on the button.
    if (slot !== Slot.HEAL || gameGlobal.manager.skill.checkCanUseSnowLotus()) return;
    const { imgAddHp, lblAddHp } = this.parts;
    this.showHealing(itemId > 0);
    lblAddHp.visible = itemId > 0;
    if (!itemId) return;
    this.medicineId = itemId;
    imgAddHp.skin = itemSkin(itemId);
    lblAddHp.text = String(count);
  }

  private async showSnowLotus(): Promise<void> {
    const { skill } = gameGlobal.manager;
    if (!skill.checkCanUseSnowLotus()) return;
    // Cleared before the wait, so it stays cleared even if the row then fails to load.
    this.medicineId = 0;
    const row = await skill.getCurSnowLotusSkill().catch(() => null);
    const { btnAddHp, imgAddHp, lblAddHp } = this.parts;
    if (!row || btnAddHp.destroyed) return;
    imgAddHp.skin = SkinPath.getSkillSkin(row.displayID);
    lblAddHp.visible = false;
    this.showHealing(true);
  }

  /** The picture and the shade lie over the button, not in it. */
  private showHealing(isShown: boolean): void {
    const { btnAddHp, imgAddHp } = this.parts;
    btnAddHp.visible = imgAddHp.visible = isShown;
    this.masks.get(Slot.HEAL)!.visible = isShown;
  }

  /**
   * The lotus is tried first, as in the display; medicine needs its own module open. With neither,
   * a tap does nothing, and where the scene forbids healing the player gets a message instead.
   */
  private heal(): void {
    const battle = gameGlobal.curBattle;
    if (!battle?.actorTeam.mainActor) return;
    const { skill, mOpen } = gameGlobal.manager;
    const isAllowed = battle.isFuncOpen(SceneFunction.HEAL);
    if (skill.checkCanUseSnowLotus()) {
      if (isAllowed) skill.reqUseSnowLotusSkill();
      else queueMessage('无法使用技能');
    } else if (mOpen.checkModuleOpenByID(openTypeKey.heyao)) {
      if (isAllowed) skill.reqUseMedicine(this.medicineId);
      else queueMessage('无法使用药品');
    }
  }
}
