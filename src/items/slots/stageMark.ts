import { label } from '../../base/layout';
import { colors, outlined } from '../../base/theme';

/** "10阶" in the corner of an icon, small enough to leave the piece to be seen. */
export const stageMark = label({
  var: 'lblStage',
  fontSize: 18,
  color: colors.text,
  ...outlined,
  x: 7,
  y: 4,
});
