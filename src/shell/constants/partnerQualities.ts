/**
 * Gives each partner quality from 1 to 14 its name, colour, outline and picture. A caller looks up
 * the row by number; 0 or 15 gives undefined.
 */
export interface PartnerQuality {
  quality: string;
  color: string;
  /** Empty: no outline. */
  strokeColor: string;
  /**
   * Null from 10 up, so a caller needs another way to show the quality there, such as the text in
   * `quality`.
   */
  img: string | null;
}

/**
 * Numbers go up by steps, not by name: 3 is 史诗, 4 is 史诗+1, and from 9 on 神话 runs up to +5 at 14.
 */
export const partnerQualities: Readonly<Record<number, PartnerQuality>> = {
  1: { quality: '稀有', color: '#0090ff', strokeColor: '#222256', img: 'partnerDetails/img_xiyou.png' },
  2: {
    quality: '稀有+1',
    color: '#0090ff',
    strokeColor: '#222256',
    img: 'partnerDetails/img_xiyoujiayi.png',
  },
  3: { quality: '史诗', color: '#d14dfa', strokeColor: '#4c256b', img: 'partnerDetails/img_shishi.png' },
  4: {
    quality: '史诗+1',
    color: '#d14dfa',
    strokeColor: '#4c256b',
    img: 'partnerDetails/img_shishijiayi.png',
  },
  5: { quality: '传说', color: '#ffc600', strokeColor: '#613b1b', img: 'partnerDetails/img_chuanshuo.png' },
  6: {
    quality: '传说+1',
    color: '#ffc600',
    strokeColor: '#613b1b',
    img: 'partnerDetails/img_chuanshuojiayi.png',
  },
  7: { quality: '太古', color: '#ffc600', strokeColor: '', img: 'partnerDetails/img_taigu.png' },
  8: { quality: '太古+1', color: '#ffc600', strokeColor: '', img: 'partnerDetails/img_taigujiayi.png' },
  9: { quality: '神话', color: '#ffc600', strokeColor: '', img: 'partnerDetails/img_shenhua.png' },
  10: { quality: '神话+1', color: '#ffc600', strokeColor: '', img: null },
  11: { quality: '神话+2', color: '#ffc600', strokeColor: '', img: null },
  12: { quality: '神话+3', color: '#ffc600', strokeColor: '', img: null },
  13: { quality: '神话+4', color: '#ffc600', strokeColor: '', img: null },
  14: { quality: '神话+5', color: '#ffc600', strokeColor: '', img: null },
};
