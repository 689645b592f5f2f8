import { gameConf, openTypeKey } from '#data';
import { timers } from '#engine';
import type { pb } from '#pb';
import { conditionKind } from '../../shell/constants/conditionKind';
import { propId } from '../../shell/constants/propId';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { findView } from '../../shell/findView';
import { gameGlobal } from '../../shell/gameGlobal';
import { longToNumber } from '../../shell/records';
import { ui } from '../../shell/ui';
import type { SkillCollection } from './collections/SkillCollection';
import { FighterData, type PropertyValues } from './FighterData';
import type { SceneUser } from './SceneUser';
import { SkillData } from './SkillData';

/** Every role strikes with it from the start. */
const commonSkill = 1001;
/** Rises that follow each other as fast as this are shown as one. */
const combatGainMs = 1000;
const announcedProps: readonly number[] = [propId.health, propId.damageIncrease, propId.damageReduction];

/** The main role of a player: how it looks, what it can do, and what its power is made of. */
export class RoleData extends FighterData {
  nickName = '';
  starNum = 0;
  bladeId = 1001;
  /** The blade is drawn as a skeleton. */
  bladeIsSkeleton = false;
  bodyId: number | undefined;
  weaponId: number | undefined;
  wingId: number | undefined;
  horseId: number | undefined;
  shadowId: number | undefined;
  flyWheelId: number | undefined;
  medalId = 0;
  medalLvl = 0;
  guildId = 0;
  guildName = '';
  guildPosition = 0;
  swordAirStage: number | undefined;
  override seeDistance: number | undefined = Number.POSITIVE_INFINITY;
  override attackSpeedBase = Number(gameConf.initattack);
  /** Combat by the module that brings it. */
  moduleCombats: Record<number, number> = {};

  private titles: Record<number, number> = {};
  /** Of the gain that is shown next: the value before it, 0 for none, and the latest value. */
  private combatBefore = 0;
  private combatAfter = 0;

  constructor(readonly owner: SceneUser) {
    super();
  }

  get isMine(): boolean {
    return this.owner.isMine;
  }

  override get combat(): number {
    return super.combat;
  }

  override set combat(combat: number) {
    const before = super.combat;
    if (before === combat) return;
    super.combat = combat;
    if (!this.isMine) return;
    const { fight, condition } = gameGlobal.manager;
    if (fight.battleIsGo) {
      // The first value that is known is no gain.
      if (before && combat > before) this.announceGain(before, combat);
      eventBus.event(GameEvent.COMBAT_CHANGED, combat);
    }
    condition.updateConditionByClient(conditionKind.combat);
  }

  /** Combat of the worn equipment. */
  get equipCombat(): number {
    return this.moduleCombats[openTypeKey.equipEnter] ?? 0;
  }

  // ---------------------------------------------------------------- what the server sends

  updateData({ props, modulesCombat }: pb.Hero): void {
    this.nickName = this.owner.nickName;
    for (const [moduleId, value] of modulesCombat) {
      const combat = longToNumber(value);
      if (this.moduleCombats[moduleId] === combat) continue;
      this.moduleCombats[moduleId] = combat;
      if (this.isMine) eventBus.event(GameEvent.MODULE_COMBAT_CHANGED, [moduleId, combat]);
    }
    this.updateProps(props);
  }

  override updateProps(values: PropertyValues): void {
    super.updateProps(values);
    eventBus.event(GameEvent.HERO_SINGLE_PROP_CHANGED);
  }

  updateAvata(display: pb.DisplayNtf): void {
    this.bodyId = display.clothDisplayId;
    this.weaponId = display.weaponDisplayId;
    this.wingId = display.wingDisplayId;
    this.horseId = display.horseDisplayId;
    this.medalId = display.medalId;
    this.medalLvl = display.medalLvl;
    this.nickName = display.nickName;
  }

  // ---------------------------------------------------------------- skills and titles

  /** Answers the skills that the role has learnt by it. */
  updateOwnSkill(raw: pb.SkillItem | readonly pb.SkillItem[]): SkillData[] {
    return ([raw].flat() as pb.SkillItem[]).flatMap(({ skillId, lv }) => {
      const held = this.findSkill(skillId);
      const levelBefore = held?.level ?? 0;
      if (held) held.level = lv;
      const skill = held ?? this.addSkill(skillId, lv)!;
      return levelBefore <= 0 && lv > 0 ? [skill] : [];
    });
  }

  /** Nothing when the role has it already. */
  addSkill(id: number, level = 1): SkillData | null {
    if (this.findSkill(id)) return null;
    const skill = SkillData.create(id, level);
    this.skills.push(skill);
    return skill;
  }

  resetOwnSkill(learnt: SkillCollection): void {
    this.clearSkills();
    this.addSkill(commonSkill)!.weaponPos = 1;
    learnt.each(({ id, level }) => {
      const held = this.findSkill(id);
      if (held) held.level = level;
      else this.addSkill(id, level);
    });
  }

  resetOwnSkillData(levels: ReadonlyMap<number, number>): void {
    this.clearSkills();
    for (const [id, level] of levels) this.addSkill(id, level);
  }

  setTitle(type: number, id: number): void {
    this.titles[type] = id;
  }
  /** 0 for none. */
  getTitle(type: number): number {
    return this.titles[type] ?? 0;
  }
  /** Worn titles by type. */
  getTitleList(): Readonly<Record<number, number>> {
    return this.titles;
  }

  /** Adds to `gains` what the player's own role gains of the properties that are told to him. */
  dispatchPropChanged(id: number, value: number, gains: [id: number, gain: number][]): void {
    const before = this.props[id];
    if (this.isMine && announcedProps.includes(id) && before && value > before)
      gains.push([id, value - before]);
  }

  override reset(): void {
    super.reset();
    this.seeDistance = Number.POSITIVE_INFINITY;
    this.attackDistance = 1;
    this.moduleCombats = {};
    this.titles = {};
    this.guildId = 0;
    this.guildName = '';
    this.guildPosition = 0;
  }

  private findSkill(id: number): SkillData | undefined {
    return this.skills.find((skill) => skill.id === id);
  }

  private announceGain(before: number, after: number): void {
    this.combatBefore ||= before;
    this.combatAfter = after;
    timers.once(combatGainMs, this, this.showCombatGain);
  }

  private async showCombatGain(): Promise<void> {
    const params = [this.combatAfter, this.combatBefore];
    this.combatBefore = 0;
    const gainDialog = findView('SumCombatPopUpDlg');
    if (!gainDialog) return;
    await ui.closeDialog(gainDialog);
    ui.popup(gainDialog, { params, closeOnClick: false, popupNoMask: true });
  }
}
