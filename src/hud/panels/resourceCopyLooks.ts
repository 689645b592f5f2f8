import { CopyType } from '../../battle/scenes/ResCopyBattle';

/** Pictures of a copy's counters by the component that shows them, on the way and at the end. */
export const resourceCopyLooks = {
  [CopyType.EXPERIENCE]: { imgType: 'jingyanqiu', imgType2: 'jingyan', imgCond: 'jishaguaiwu' },
  [CopyType.GOLD]: { imgType: 'jinbitubiao', imgType2: 'jinbi', imgCond: 'lianjishu' },
} as const;

/** Bitmap font of what a copy has brought. */
export const gainFonts = {
  [CopyType.EXPERIENCE]: 'jingyanshuzi',
  [CopyType.GOLD]: 'jinbishuzi',
} as const;
