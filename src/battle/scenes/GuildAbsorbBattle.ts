/*
 * Runs the fight between two guilds, which the player enters as a watcher. Names are coloured by
 * guild when actors appear, and guild figures from the server are stored before listeners are told
 * to read them. Leaving early needs a confirmation, while the end message shows the result and
 * then exits the copy.
 */
import type { pb } from '#pb';
import { confirmed } from '../../base/DialogResult';
import { BattleEvent, battleEvents } from '../../shell/battleEvents';
import { gameGlobal } from '../../shell/gameGlobal';
import { ui } from '../../shell/ui';
import type { BattleActor } from '../actor/BattleActor';
import { AddActorKind, FightType } from '../codes';
import type { AddActorCmd } from '../commands/AddActorCmd';
import { leaveCorpse } from './RejoiningScene';
import { openIfBuilt, whenClosed } from './results';
import { ServerBattleScene } from './ServerBattleScene';

const bothButtons = 3;
const colors = { friend: '#0000FF', foe: '#FF0000' };

/** Two guilds fight for which of them takes in the other. */
export class GuildAbsorbBattle extends ServerBattleScene {
  override fightType = FightType.GUILD_ABSORB;
  protected override readonly tellsDeaths = true;
  aryGuilds: pb.GuildMergeInfo[] = [];
  /** The player may belong to another one at the end. */
  private oldMyGuildId = 0;

  constructor(sceneId: number) {
    super(sceneId, true);
  }

  override init(): void {
    // Taken before the scene starts, because the result dialog needs the guild for which the
    // player fought.
    this.oldMyGuildId = gameGlobal.manager.player.me.guildId;
    super.init();
  }

  override canRandomWalk(): boolean {
    return true;
  }

  protected override executeAddActorCmd(command: AddActorCmd): BattleActor | null {
    const actor = super.executeAddActorCmd(command);
    const user = command.object?.user;
    // Actors without user data have no guild to compare and keep their name colour.
    if (!actor || !user) return actor;
    // The player's own role is a friend whatever guild id its data carries.
    const isFriend =
      command.kind === AddActorKind.MAIN_ROLE || user.guildId === gameGlobal.manager.player.me.guildId;
    actor.setNameColor(isFriend ? colors.friend : colors.foe);
    return actor;
  }

  override kill(attacker: BattleActor | null, target: BattleActor): void {
    super.kill(attacker, target);
    leaveCorpse(target);
  }
  override hurtDataNtf(
    attackerId: number,
    targetId: number,
    hp: number,
    shield: number,
    isDead: boolean,
  ): void {
    super.hurtDataNtf(attackerId, targetId, hp, shield, isDead);
    // Comes after the inherited handling, with the same ids and death flag.
    this.colorAttacker(attackerId, targetId, isDead);
  }

  onGuildMergeFightNtf({ guilds }: pb.GuildMergeFightNtf): void {
    // The event carries no data, so the guilds must be stored before it is sent.
    this.aryGuilds = guilds;
    battleEvents.event(BattleEvent.GUILD_ABSORB_FIGHTING_INFO);
  }

  override async checkComfirm(): Promise<boolean> {
    const question = '退出活动个人所获取的积分会被清除，是否确认?';
    // Any result other than the confirming one keeps the player in the fight.
    return (await ui.msgBox(question, { buttons: bothButtons })).result === confirmed;
  }

  openFightResult({ winGuildId }: pb.GuildMergeFightEndNtf): void {
    this.stopAttack();
    // The dialog receives the old guild first and the winner second, from which it can tell the
    // outcome for the player.
    const options = { params: [this.oldMyGuildId, winGuildId], closeOnClick: true };
    const opening = openIfBuilt('GuildAbsorbFightResultDlg', 'popup', options);
    void whenClosed(this, opening, () => gameGlobal.manager.fight.exitCopy());
  }
}
