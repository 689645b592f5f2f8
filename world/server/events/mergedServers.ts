import { item } from '../../tables/itemIds';
import { daySeconds } from '../clock';
import { serverDay } from '../core/serverList';
import type { Feature } from '../feature';
import { Refusal } from '../handlers';
import type { Player, Stack } from '../player';
import { toItems } from './activities';

const mergedServers = 4;
/** Only servers that have emptied are merged. */
const agedDays = 90;
/** The merge is announced that long before, and its reward waits as long after it. */
const noticeDays = 3;
/** Who has just arrived has other worries. */
const settledLevel = 10;

const reward: Stack[] = [
  [item.boundIngot, 500],
  [item.gold, 200_000],
  [item.starStone, 20],
];

/** A few days after the world has begun. */
const mergedAt = ({ clock }: Player): number => clock.firstDaySeconds + noticeDays * daySeconds;

const notice = [
  "<span color='#ffe08a'>亲爱的玩家：</span>",
  '为了给大家带来更热闹的江湖，本服将与邻近的服务器合并。合服期间暂时无法登录，请提前做好准备。',
  "<span color='#ffe08a'>合服须知</span>",
  '1、合服后，同名的角色与行会可免费改名一次。',
  '2、竞技场与攻城略地的排名将重新计算，奖励通过邮件发放。',
  '3、等级、装备、元宝等全部保留。',
  '合服完成后，可在此领取一份合服好礼。',
].join('<br/>');

export const mergerNotice: Feature = {
  activities: [
    {
      id: 401,
      type: mergedServers,
      isFor: (player) =>
        player.level >= settledLevel &&
        serverDay(player) > agedDays &&
        player.clock.nowSeconds < mergedAt(player) + noticeDays * daySeconds,
      conf: (player) => ({
        startTime: 1,
        endTime: mergedAt(player) + noticeDays * daySeconds,
        title: '合服公告',
        exDescs: JSON.stringify([notice]),
        exValues: JSON.stringify([mergedAt(player)]),
        items: JSON.stringify([reward.map((stack) => toItems([stack]))]),
      }),
      redeem(player, progress) {
        const now = player.clock.nowSeconds;
        if (now < mergedAt(player)) throw new Refusal(1, '请在合服完成后领取');
        if (progress.lastTime > 0) throw new Refusal(1, '奖励已领取');
        progress.lastTime = now;
        return { gains: reward };
      },
    },
  ],
};
