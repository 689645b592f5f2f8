/*
 * Lays out one centred row of two labels, which the view's code fills through their var names.
 */
import { hbox, label, view } from '../../base/layout';
import { texts } from '../../base/theme';

export default {
  ConditionProcessView: view({ width: 480, height: 32 }, [
    hbox({ centerX: 0, centerY: 0, height: 32, space: 8, align: 'middle' }, [
      label({ var: 'lblDec', ...texts.text }),
      label({ var: 'lblProcess', ...texts.text }),
    ]),
  ]),
};
