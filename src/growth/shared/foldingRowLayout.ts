import { box, button, type Parts, view } from '../../base/layout';
import type { SkinRecord } from '../../base/SkinRecord';
import { fill, picture } from '../../base/theme';

const headHeight = 92;

/** Layout of a `FoldingRow`: `head` is always seen, `details` begin below it. */
export const foldingRow = (width: number, head: Parts, details: Parts): SkinRecord =>
  view({ width, height: headHeight }, [
    picture('common/img_neikuang.png', { ...fill }),
    button({ var: 'btnFold', width, height: headHeight, enableScale: false, on: 'click' }),
    picture('common/img_xiala.png', {
      var: 'imgArrow',
      x: width - 32,
      y: headHeight / 2,
      anchorX: 0.5,
      anchorY: 0.5,
    }),
    head,
    box({ var: 'boxDetails', y: headHeight, left: 0, right: 0, visible: false, mouseThrough: true }, details),
  ]);
