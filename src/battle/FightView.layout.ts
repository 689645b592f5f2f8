/*
 * Gives FightView a dialog layout with nothing in it.
 */
import { dialog } from '../base/layout';

export default {
  FightView: dialog({}, []),
};
