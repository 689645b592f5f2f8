/*
 * Builds the layout of one duel side, mirrored for the enemy: frame and head, name, health bar
 * with its percentage, and an optional third line. The names given to the children are those by
 * which showDuellist and showHealth look them up, so they must change together.
 */
import { box, image, label, type Parts } from '../../base/layout';
import { centered, colors, outlined, picture, texts } from '../../base/theme';
import { ground } from '../ground';

export const duelSide = { width: 256, height: 84 };
const duelBar = { y: 32, width: 168, height: 20 };

/** One side of a duel: the enemy's bar shrinks toward the other edge. `third` names the line below the bar. */
export const duellist = (
  name: string,
  third: 'labGuildName' | 'fcCombat' | null,
  isEnemy: boolean,
): Parts => {
  // The player's bar covers 80 to 248, right of his head; the enemy's covers 8 to 176, left of
  // his. The enemy's imgHp starts at 8 + 168 = 176 because showHealth gives it a negative scale:
  // at half health it reaches from 176 back to 92.
  const barX = isEnemy ? 8 : 80;
  const line = { x: barX, width: duelBar.width, height: 24 };
  return [
    box({ var: name, ...(isEnemy ? { right: 0 } : { left: 0 }), ...duelSide, mouseEnabled: false }, [
      ground(),
      picture('common/img_frame.png', { x: isEnemy ? 180 : 4, y: 6, width: 72, height: 72 }),
      image({ name: 'imgHead', x: isEnemy ? 184 : 8, y: 10, width: 64, height: 64 }),
      label({
        ...texts.small,
        ...outlined,
        ...line,
        name: 'labName',
        color: colors.text,
        align: isEnemy ? 'right' : 'left',
        overflow: 'shrink',
        y: 4,
      }),
      third &&
        label({
          ...texts.small,
          ...outlined,
          ...line,
          name: third,
          fontSize: 18,
          align: isEnemy ? 'right' : 'left',
          overflow: 'shrink',
          y: 56,
        }),
      ground({ x: barX, ...duelBar }),
      image({
        skin: 'fight/img_red.png',
        name: 'imgHp',
        x: isEnemy ? barX + duelBar.width : barX,
        ...duelBar,
      }),
      label({
        ...texts.small,
        ...centered,
        ...outlined,
        ...line,
        name: 'labHp',
        fontSize: 18,
        color: colors.text,
        y: 30,
      }),
    ]),
  ];
};
