import type { Box, ImageBase, Label } from '#engine';
import { FightViewDlg } from '../../battle/FightViewDlg';
import type { ArenaOpponent } from '../../battle/scenes/ArenaBattle';
import type { Actor, RoleActor } from '../../battle/types';
import { BattleEvent, battleEvents } from '../../shell/battleEvents';
import { gameGlobal } from '../../shell/gameGlobal';
import { stripServerPrefix } from '../../shell/text/names';
import { formatBigNumber } from '../../shell/text/numberTexts';

/** Both fighters and their health, over the fight. */
export class ArenaFightDlg extends FightViewDlg {
  override _modelEvents = [
    { dispatcher: battleEvents, events: [BattleEvent.BATTLE_STOP, BattleEvent.UPDATE_ACTOR_HP] },
  ];
  declare boxMyself: Box;
  declare boxEnemy: Box;

  constructor(private readonly enemy: ArenaOpponent) {
    super();
  }

  protected override onCreate(): void {
    const { nickName, avatarUrl, major } = gameGlobal.manager.player.me;
    const { name = '', avatar = '', combat = 0 } = this.enemy;
    fill(this.boxMyself, { name: nickName, avatar: avatarUrl, combat: major.combat });
    fill(this.boxEnemy, { name, avatar, combat: Number(combat) });
    showHealth(this.boxMyself, 1, 1);
    showHealth(this.boxEnemy, 1, -1);
  }

  onUpdateActorHp(actor: Actor): void {
    const { userId } = actor as RoleActor;
    const share = actor.maxHp > 0 ? actor.hp / actor.maxHp : 0;
    if (userId === gameGlobal.manager.player.me.userId) showHealth(this.boxMyself, share, 1);
    else if (userId === this.enemy.id) showHealth(this.boxEnemy, share, -1);
  }
  onBattleStop(): void {}
}

function fill(side: Box, { name, avatar, combat }: { name: string; avatar: string; combat: number }): void {
  (side.getChildByName('imgHead') as ImageBase).skin = avatar;
  (side.getChildByName('labName') as Label).text = stripServerPrefix(name);
  (side.getChildByName('fcCombat') as Label).text = formatBigNumber(combat);
}

function showHealth(side: Box, share: number, direction: 1 | -1): void {
  (side.getChildByName('imgHp') as ImageBase).scaleX = share * direction;
  (side.getChildByName('labHp') as Label).text = `${Math.round(share * 100)}%`;
}
