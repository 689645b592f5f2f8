import { pb } from '#pb';
import type { Feature } from '../feature';
import type { Player } from '../player';
import { type Actor, MonsterActor, PlayerActor, RobotActor } from '../scene/actors';
import type { Scene } from '../scene/Scene';
import { sendMail } from '../social/mail';
import { lost, won } from './prize';

const outcomes = {
  lost: { news: '断线时处于下风，此战判负', letter: '当时您处于下风，此战按失败处理。' },
  off: { news: '战斗因断线中止，此战不计', letter: '当时您未落下风，此战不计。' },
} as const;
/** How the fight ended from which he was cut off, until he comes back. */
const newsOf = () => ({ text: '' });

export const duels: Feature = {
  entered(player) {
    const news = player.part(newsOf);
    if (news.text) player.push(new pb.ErrorMsgNtf({ message: news.text }));
    news.text = '';
  },
};

const isFoe = (actor: Actor): boolean => actor instanceof MonsterActor || actor instanceof RobotActor;

/**
 * One player against those who wait for him. It is decided once, by his fall or by that of the last foe; his
 * helpers may fall. `end` is for other reasons, such as the time.
 */
export function duel(scene: Scene, player: Player, decided: (result: number) => void) {
  let isOver = false;
  const end = (result: number): void => {
    if (isOver) return;
    isOver = true;
    scene.endFor(player, () => decided(result));
  };
  const fallen = (victim: Actor): void => {
    const isLast = ![...scene.actors.values()].some((actor) => actor !== victim && isFoe(actor));
    if (victim instanceof PlayerActor) end(lost);
    else if (isFoe(victim) && isLast) end(won);
  };
  const isLosing = (): boolean => {
    const foes = [...scene.actors.values()].filter((actor) => isFoe(actor) && actor.isAlive);
    const own = scene.players.get(player.userId);
    return own !== undefined && foes.some((foe) => foe.hp / foe.maxHp > own.hp / own.maxHp);
  };
  /** Without a connection nobody fights on: lost for whoever was worse off, else as if it had never begun. */
  const cutOff = (giveBack: () => void): void => {
    if (isOver) return;
    const counts = isLosing();
    if (counts) end(lost);
    else giveBack();
    isOver = true;
    const { news, letter } = counts ? outcomes.lost : outcomes.off;
    player.part(newsOf).text = news;
    sendMail(player, '战斗中断', `您在战斗中断开了连接。${letter}`);
  };
  return { end, fallen, cutOff, isOver: () => isOver };
}
