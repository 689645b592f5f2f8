import { box, type Parts, view } from '../../base/layout';
import type { SkinRecord } from '../../base/SkinRecord';
import { fill, picture } from '../../base/theme';

const headHeight = 92;

/** Layout of a `FoldingRow`: `head` is always seen, `details` begin below it. It is laid out as if open. */
export const foldingRow = (
  { width, height }: { width: number; height: number },
  head: Parts,
  details: Parts,
): SkinRecord =>
  view({ width, height }, [
    picture('common/img_neikuang.png', { ...fill }),
    box({ var: 'boxFold', width, height: headHeight, on: 'click' }),
    picture('common/img_shouqi.png', {
      var: 'imgArrow',
      x: width - 32,
      y: headHeight / 2,
      anchorX: 0.5,
      anchorY: 0.5,
    }),
    head,
    box({ var: 'boxDetails', y: headHeight, left: 0, right: 0, visible: false, mouseThrough: true }, details),
  ]);
