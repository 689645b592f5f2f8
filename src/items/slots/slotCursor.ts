import { ani, type Part, type Props } from '../../base/layout';

/** Runs round the icon of the chosen place; its origin is the middle. */
export const slotCursor = (place: Props = {}): Part =>
  ani({
    var: 'aniSelect',
    skin: 'ani.d/forge/xuanzhong.json',
    anchorX: 0.5,
    anchorY: 0.5,
    visible: false,
    mouseEnabled: false,
    ...place,
  });
