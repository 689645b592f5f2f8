/** Pictures that tell how many a player has defeated in a row; one or two of them, or a number in words. */
export interface KillPictures {
  imgKill0?: string;
  imgKill?: string;
  img_count?: string;
  /** A count in words, with the picture behind it. */
  imgSuffix?: string;
}

const picture = (name: string): string => `killEffect.d/${name}.d.png`;
/** From so many on, the end of somebody's streak is the news. */
const shutDown = 3;

export function killPictures(count: number, endedStreak: number): KillPictures {
  if (endedStreak >= shutDown) return { imgKill0: picture('img_zhongjie') };
  if (count === 100 || count === 1000) return { imgKill0: picture(`liansha_${count}`) };
  if (count > 10) return { imgSuffix: picture(count > 100 ? 'img_lianzhan' : 'img_liansha') };
  if (count >= 5) return { img_count: picture(`img_${count}`), imgKill: picture('liansha_05') };
  return { imgKill0: picture(`liansha_0${count}`) };
}
