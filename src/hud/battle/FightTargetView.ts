/*
 * Shows one battle actor at a time, remembered by its id. Targets come in through onChangeTarget,
 * which picks among the boss view, the role view and none, or from a caller that uses setBossData
 * or setRole itself. Both end in showTarget, which draws the health and the owner once; after
 * that, events keep the two current. At zero health or death a timer runs clear, which hides the
 * view until the next target.
 */
import { type Box, type HtmlText, type ImageBase, type Label, Tween } from '#engine';
import { SkinPath } from '../../base/SkinPath';
import { View } from '../../base/View';
import type { BattleActor } from '../../battle/actor/BattleActor';
import type { RoleActor } from '../../battle/actor/role/RoleActor';
import { ActorType, FightType } from '../../battle/codes';
import type { ItemIcon } from '../../items/icons/ItemIcon';
import { BattleEvent, battleEvents } from '../../shell/battleEvents';
import { gameGlobal } from '../../shell/gameGlobal';
import { escapeHtml } from '../../shell/text/html';
import { stripServerPrefix } from '../../shell/text/names';
import { healthLayers } from './healthLayers';

/**
 * Indexed by the colour numbers from healthLayers. Each name gives two skins: 'red' stands for
 * img_red.png in front and img_red_low.png for the strip that trails it.
 */
const barColors = ['red', 'cheng', 'zi', 'lan', 'lv'] as const;
const trailMs = 250;
/** How long the empty bar stays. */
const farewellMs = 500;
const ownerGap = 10;

/** What the row of a monster tells about it. */
interface MonsterProp {
  row?: { bossIcon: string; hpBar: number; showLoot: readonly number[] | null };
}

/** Who the player fights: portrait, health in layers, and what there is to win. */
export class FightTargetView extends View {
  declare imgTarget: ImageBase;
  declare lblTargetName: Label;
  declare lblOwnerName: HtmlText;
  declare lblHpNum: Label;
  declare imgUnder: ImageBase;
  declare imgMiddle: ImageBase;
  declare imgTop: ImageBase;
  declare boxDropList: Box;

  private followsTarget = false;
  /**
   * 0 means no target. Updates for other ids are ignored.
   */
  private targetId = 0;
  private layers = 1;
  /**
   * Colour of the last drawing; a change tells showHealth that another layer has begun.
   */
  private lastColor = 0;
  private fullWidth = 0;

  constructor() {
    super();
    this.visible = false;
    this._modelEvents = [
      {
        dispatcher: battleEvents,
        events: [BattleEvent.CHANGE_TARGET, BattleEvent.UPDATE_ACTOR_HP, BattleEvent.MONSTER_OWNER_CHANGED],
      },
    ];
  }

  protected override onCreate(): void {
    const legible = { stroke: 3, strokeColor: '#000000' };
    Object.assign(this.lblOwnerName.style, { fontSize: 22, color: '#fdd209', valign: 'bottom', ...legible });
    // Taken before any health is drawn, because showHealth narrows imgTop and every later width is
    // a share of this one.
    this.fullWidth = this.imgTop.width;
    for (const icon of this.dropIcons) icon.isShowQualityEffect = false;
    this.showLoot(null);
  }

  /** False: the panel of the fight says whom to show. */
  get autoTarget(): boolean {
    return this.followsTarget;
  }
  /**
   * Either way the present target goes, so none chosen under the old mode is left standing.
   */
  set autoTarget(on: boolean) {
    this.followsTarget = on;
    this.clear();
  }

  onChangeTarget(target: BattleActor | null | undefined): void {
    // A target already on show is not built up again; its health arrives through onUpdateActorHp.
    // No target at all passes this line and clears the view.
    if (!this.followsTarget || (target && target.id === this.targetId)) return;
    const battle = gameGlobal.curBattle;
    if (!target || !battle) this.clear();
    else if (target.actorType === ActorType.BOSS || battle.canShowTargetHp(target)) this.setBossData(target);
    else if (isShownRole(target, battle.fightType)) this.setRole(target as RoleActor);
    else this.clear();
  }

  setBossData(actor: BattleActor): void {
    const { row } = (actor.actorProp ?? {}) as MonsterProp;
    const portrait = row ? SkinPath.getPartnerIconSmallSkin(row.bossIcon) : '';
    // At least one layer: a missing row or an hpBar of 0 gives 1, while an hpBar of 5 stays 5.
    this.showTarget(actor, portrait, actor.getActorName(), Math.max(1, row?.hpBar ?? 1));
    this.showLoot(row?.showLoot);
  }

  setRole(role: RoleActor): void {
    this.showTarget(role, role.icon, stripServerPrefix(role.userName), 1);
    this.showLoot(null);
  }

  clear(): void {
    this.clearTimer(this.clear);
    this.targetId = 0;
    this.visible = false;
    // autoTarget can call this before the layout has made the images. Up to here only the timer
    // and plain state are touched.
    if (!this.imgTarget) return;
    Tween.clearAll(this.imgMiddle);
    this.imgTarget.skin = '';
  }

  /**
   * The farewell of the last target must be cancelled first, or it would hide the new one half a
   * second later. The id, the layers and visible are set before onUpdateActorHp, which drops
   * actors that do not match or come while the view is hidden. The name precedes the owner, who is
   * placed by its width.
   */
  private showTarget(actor: BattleActor, portrait: string, name: string, layers: number): void {
    this.clearTimer(this.clear);
    this.targetId = actor.id;
    this.layers = layers;
    this.imgTarget.skin = portrait;
    this.lblTargetName.text = name;
    this.visible = true;
    this.onUpdateActorHp(actor);
    this.onMonsterOwnerChanged();
  }

  onUpdateActorHp({ id, hp, maxHp, died }: BattleActor): void {
    if (!this.visible || id !== this.targetId) return;
    // Kept between 0 and 1: 1200 of 1000 counts as full, and a maximum of 0 as empty instead of a
    // division by zero.
    const share = maxHp > 0 ? Math.max(0, Math.min(1, hp / maxHp)) : 0;
    this.showHealth(share);
    // An actor marked as died leaves even if some health is still reported.
    if (share === 0 || died) this.timerOnce(farewellMs, this.clear);
  }

  /** The darker strip behind follows the loss a little later. */
  private showHealth(share: number): void {
    const { color, fill, colorBelow, hasLayerBelow, caption } = healthLayers(share, this.layers);
    const { imgTop, imgMiddle, imgUnder, fullWidth } = this;
    imgTop.skin = `fight/img_${barColors[color]}.png`;
    imgMiddle.skin = `fight/img_${barColors[color]}_low.png`;
    imgUnder.skin = `fight/img_${barColors[colorBelow]}.png`;
    imgTop.width = fill * fullWidth;
    imgUnder.visible = hasLayerBelow;
    this.lblHpNum.text = caption;
    // A new layer starts with a full strip, so the loss is seen to shrink from the right end. With
    // a full width of 200 and a fill of 0.4 the front bar is 80 at once, and the strip runs from
    // 200 to 80 in 250 ms.
    if (share === 1 || color !== this.lastColor) imgMiddle.width = fullWidth;
    this.lastColor = color;
    if (share !== 1) Tween.to(imgMiddle, { width: fill * fullWidth }, trailMs, { replace: true });
  }

  onMonsterOwnerChanged(): void {
    const { lblOwnerName, lblTargetName } = this;
    const owner = this.targetId ? gameGlobal.curBattle?.getMonsterOwner(this.targetId) : '';
    lblOwnerName.visible = Boolean(owner);
    if (!owner) return;
    // Depends on the name already shown. The owner's name is escaped below because it goes into
    // innerHTML.
    lblOwnerName.x = lblTargetName.x + lblTargetName.textWidth + ownerGap;
    lblOwnerName.innerHTML = `归属者：${escapeHtml(owner)}`;
  }

  private get dropIcons(): readonly ItemIcon[] {
    return this.boxDropList.children as readonly ItemIcon[];
  }

  /**
   * The number of icons is fixed by the layout. With ids for two and three icons, the third gets 0
   * and is hidden; ids beyond the last icon are not shown. No list or an empty one hides the whole
   * box.
   */
  private showLoot(itemIds: readonly number[] | null | undefined): void {
    this.boxDropList.visible = Boolean(itemIds?.length);
    for (const [index, icon] of this.dropIcons.entries()) {
      const itemId = itemIds?.[index] ?? 0;
      icon.visible = itemId > 0;
      icon.showItem(itemId);
    }
  }
}

/** Others show their health only while they cannot move, or as statues that are fought for. */
function isShownRole(target: BattleActor & { isStiff?: boolean }, fightType: number): boolean {
  // Bosses and actors whose health the battle allows to be shown were dealt with before this in
  // onChangeTarget.
  if (target.actorType !== ActorType.ROLE) return false;
  return target.isStiff === true || (target.isStatue && fightType === FightType.MINE_FIGHT);
}
