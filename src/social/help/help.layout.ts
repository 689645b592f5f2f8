/*
 * Lays out the help dialog and the text view by coordinates; each `var` names a field through
 * which a view class reaches that part.
 */
import { dialog, html, panel, view } from '../../base/layout';
import { iconButton, popPanel } from '../../base/theme';

/**
 * Dialog and frame share it, and the button follows from it: x is 640 - 84 = 556.
 */
const width = 640;

export default {
  /** As high as its text, which scrolls from 850 points on. */
  HelpDlg: dialog({ width, height: 320 }, [
    popPanel({ width, titleSkin: 'strong.d/title/0.png', close: false }),
    iconButton('common/btn_guanbi.png', { var: 'btnOk', x: width - 84, y: 12 }),
    panel({ var: 'boxHelp', x: 40, y: 112, width: 560, height: 168, vScrollBarSkin: '' }, []),
  ]),

  HelpInfoView: view({ width: 552 }, [html({ var: 'divInfo', width: 552 })]),
};
