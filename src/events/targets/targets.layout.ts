/*
 * Describes the row that TargetRowView fills: the `var` names here are the fields that class
 * declares. The picture and the stage label take the same square, and a row leaves blank whichever
 * it does not bring. The claim button and the taken mark start hidden.
 */
import { html, image, label, view } from '../../base/layout';
import { centered, colors, fill, iconRow, picture, smallButton, texts } from '../../base/theme';

/**
 * The text runs to 108 + 532 = 640, so it keeps the same 16 from the right edge as the button.
 */
const row = { width: 656, height: 136 } as const;
const iconScale = 0.75;

export default {
  TargetRowView: view({ ...row }, [
    picture('common/img_neikuang.png', fill),
    picture('common/img_heidi.png', { x: 12, y: 28, width: 80, height: 80 }),
    image({ var: 'imgIcon', x: 12, y: 28, width: 80, height: 80 }),
    label({
      var: 'lblStage',
      ...texts.title,
      ...centered,
      color: colors.gold,
      x: 12,
      y: 28,
      width: 80,
      height: 80,
    }),
    html({ var: 'divText', x: 108, y: 14, width: 532, height: 32 }),
    iconRow({ x: 104, y: 50, scale: iconScale, width: 376, height: 104 }),
    smallButton({ var: 'btnGet', right: 16, y: 52, visible: false }),
    image({ var: 'imgTaken', skin: 'common/img_yilingqu.png', right: 16, y: 60, visible: false }),
  ]),
};
