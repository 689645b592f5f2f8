/*
 * Builds a standing figure from a table row and answers taps with a speech bubble and a sound. It
 * has no will of its own: its motion is fixed and its AI amounts to the idle state. The mark over
 * its head is a separate step, which initMark has to begin.
 */
import { Data } from '#data';
import { NpcFunctionRegistry } from '../../../scene/actor/NpcFunctionRegistry';
import { NpcView } from '../../../scene/actor/NpcView';
import { ModelSizeTable } from '../../../scene/modelTables';
import { gameGlobal } from '../../../shell/gameGlobal';
import { getRoleResourceId } from '../../../shell/roleResources';
import { ActorState, ActorType } from '../../codes';
import type { BattleScene } from '../../scene/BattleScene';
import { BattleActor } from '../BattleActor';

const DOWN_RIGHT = 3;

/** Stands in its place and talks to whoever taps it. */
export class NpcActor extends BattleActor {
  constructor(
    id: number,
    private readonly row: Data.NPC,
    battle: BattleScene,
  ) {
    super(battle);
    this.id = id;
    this.configId = row.idx;
    this.actorType = ActorType.NPC;
    this.isAiStarted = false;
    // A look without an entry in the table gets the size 0 by 0 instead of failing.
    const [width = 0, height = 0] = ModelSizeTable.npc[getRoleResourceId(row.displayID)] ?? [];
    this.modelSize = { width, height };
    const view = NpcView.create();
    view.setModelSize(this.modelWidth, this.modelHeight);
    this.actorView = view;
    view.addHeadBar();
    view.setTitle(row.title);
    view.setHpVisible(false);
    this.name = row.name;
    this.bodyId = row.displayID;
    this.dir = DOWN_RIGHT;
    this.show();
    this.setNameColor('#00e200');
  }

  override get motion(): number {
    return 0;
  }
  override set motion(_motion: number) {
    // Whatever motion is asked for, 0 is stored, so shared actor code can't make the NPC walk.
    super.motion = 0;
  }

  override startAi(): void {
    // Replaces the inherited start, so isAiStarted keeps the false from the constructor.
    this.changeState(ActorState.IDLE);
  }

  override checkClick(x: number, y: number): boolean {
    const isHit = super.checkClick(x, y);
    if (isHit) this.greet();
    return isHit;
  }

  private greet(): void {
    const talk = Data.getTalk(this.row.plot);
    if (talk) this.actorView?.addChatPop(talk.speakText);
    void gameGlobal.sound?.playSound(this.row.soundId);
  }

  /** Whether the NPC has something for the player. */
  initMark(): void {
    // Without a sign the NPC isn't registered and its mark is never set from here.
    if (!this.row.sign) return;
    NpcFunctionRegistry.registNpcId(this.row.sign, this.row.idx);
    this.updateMark();
  }
  updateMark(): void {
    (this.actorView as NpcView | null)?.setMark(NpcFunctionRegistry.checkState(this.row.sign));
  }
}
