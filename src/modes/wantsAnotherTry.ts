import { playerConfirms } from '../shell/messages';

/** A day's fights are limited; a further one costs ingots. */
export const wantsAnotherTry = (ingots: number): Promise<boolean> =>
  playerConfirms(`是否花费<span style='color:#16df53'>${ingots}元宝</span>购买1次挑战次数？`);
