import { serverSeconds } from '../../shell/time/serverTime';

const minute = 60;
const hour = 60 * minute;
const day = 24 * hour;

/** How long ago something was that happened at `unixSeconds`. */
export function guildHumanizeTime(unixSeconds: number): string {
  const seconds = serverSeconds() - unixSeconds;
  if (seconds < 5 * minute) return '刚刚';
  if (seconds < hour) return `${Math.floor(seconds / minute)}分钟前`;
  if (seconds < day) return `${Math.floor(seconds / hour)}小时前`;
  return seconds < 7 * day ? `${Math.floor(seconds / day)}天前` : '7天以上';
}

/** By the type of the push about the own membership. */
export const membershipTips: Readonly<Record<number, string>> = {
  1: '加入行会',
  2: '退出行会',
  4: '您已被踢出行会',
};

/** Sunday first. */
export const weekdayNames = ['日', '一', '二', '三', '四', '五', '六'] as const;
