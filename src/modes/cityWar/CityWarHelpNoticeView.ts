import { Data } from '#data';
import type { pb } from '#pb';
import { NoticeView } from '../../base/alerts/NoticeView';
import { CityWarBattle } from '../../battle/scenes/CityWarBattle';
import { isInWorld } from '../../core/link/castleSiege';
import { BattleEvent, battleEvents } from '../../shell/battleEvents';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { queueMessage } from '../../shell/messages';
import { ui } from '../../shell/ui';
import { BoardDlg } from '../board/BoardDlg';
import { CityAttackType } from './cityWarCodes';

/** A notice about a fight that is over goes by itself. */
const staleMs = 10_000;

/** Says that a city is attacked, and leads there: to defend it, or back to the player's own attack. There is one at a time. */
export class CityWarHelpNoticeView extends NoticeView {
  override _modelEvents = [
    { dispatcher: eventBus, events: [GameEvent.CITY_WAR_STARTUS_CHNAGE] },
    { dispatcher: battleEvents, events: [BattleEvent.BATTLE_BEGIN] },
  ];
  /** The fight that the notice is about; null until it shows one. */
  private fight: pb.MineFightStatusNtf | null = null;
  private isOver = false;

  /** Another player's city never takes the place of the own one. */
  tell(fight: pb.MineFightStatusNtf): void {
    if (mayTell(fight) && !(this.fight && isOwn(this.fight) && !isOwn(fight))) {
      this.fight = fight;
      this.isOver = false;
      this.chkPop.selected = !gameGlobal.manager.cityWar.isShowTips;
      const { name = '', avatar = '' } = (isAttacker(fight) ? fight.ownerUser : fight.startUser) ?? {};
      this.clearTimer(this.close);
      this.show({ title: titleOf(fight), text: name, face: avatar });
    } else if (!this.fight) {
      this.close();
    }
  }

  /** Seen over the home screen and the region map only. */
  protected override get isAtPlace(): boolean {
    return super.isAtPlace || ui.getTopDialog() instanceof BoardDlg;
  }

  protected act(): void {
    const { fight } = this;
    if (!fight || this.isOver) {
      queueMessage('战斗已结束');
      return;
    }
    const { mineIndex: mineIndx, attackType, isLeaguge, ownerUser } = fight;
    const { id = 0, name: userName = '', guildId = 0 } = ownerUser ?? {};
    const mineName = Data.getMineMap(mineIndx)?.mineName ?? '';
    const info = { mineName, userName, mineIndx, guildId, isLeaguge };
    gameGlobal.manager.cityWar.startCityWarFight(info, attackType, id);
  }

  protected override onChkPopChange(): void {
    gameGlobal.manager.cityWar.isShowTips = !this.chkPop.selected;
  }

  protected onCityWarStartusChnage({ mineIndex, status }: pb.MineFightStatusNtf): void {
    if (mineIndex !== this.fight?.mineIndex || status === 1) return;
    this.isOver = true;
    this.timerOnce(staleMs, this.close);
  }

  /** Who logs in hears of a fight before he is in the world. */
  protected onBattleBegin(): void {
    if (!isInWorld()) this.close();
  }
}

const isMe = (user?: pb.BriefUserInfo): boolean => user?.id === gameGlobal.manager.player.me.userId;
/** Told only to who was cut off from it. */
const isAttacker = ({ startUser }: pb.MineFightStatusNtf): boolean => isMe(startUser);
const isOwn = (fight: pb.MineFightStatusNtf): boolean => isMe(fight.ownerUser) || isAttacker(fight);

function mayTell(fight: pb.MineFightStatusNtf): boolean {
  const { player, cityWar } = gameGlobal.manager;
  if (!player.me.guildId) return false;
  return isOwn(fight) || (cityWar.isShowTips && !(gameGlobal.curBattle instanceof CityWarBattle));
}

function titleOf({ isLeaguge, attackType }: pb.MineFightStatusNtf): string {
  if (isLeaguge === 1) return '守 城';
  return attackType === CityAttackType.rob ? '掠 夺' : '攻 城';
}
