/*
 * Describes the fruit shop and the row its list repeats, tied to `SampleDlg` and `SampleCellView`
 * by name and by the `var` fields. The tab labels stand in the order of `stock`, so the third tab
 * is the one without goods.
 */
import { dialog, label, view } from '../base/layout';
import { column, fill, framedList, fullPanel, picture, smallButton, tabBar, texts } from '../base/theme';

/**
 * In a row the name runs from x 24 to 304 and ends in an ellipsis if longer, which keeps it clear
 * of the price at 320.
 */
export default {
  SampleDlg: dialog({}, [
    fullPanel({ title: '果铺' }),
    column({}, [
      tabBar({ var: 'tabKind', labels: '鲜果,干果,蜜饯', selectedIndex: 0, x: 24, top: 112 }),
      framedList({
        var: 'lstFruit',
        cell: 'SampleCellView',
        on: 'cellChildClick',
        empty: '今日已售罄',
        left: 24,
        right: 24,
        top: 192,
        bottom: 176,
      }),
      label({ var: 'lblTime', ...texts.small, centerX: 0, bottom: 136 }),
    ]),
  ]),

  SampleCellView: view({ width: 656, height: 88 }, [
    picture('common/img_heidi.png', { ...fill, alpha: 0.5 }),
    label({ var: 'lblName', ...texts.text, overflow: 'ellipsis', x: 24, width: 280, centerY: 0 }),
    label({ var: 'lblPrice', ...texts.value, x: 320, centerY: 0 }),
    smallButton({ var: 'btnBuy', label: '购买', right: 8, centerY: 0 }),
  ]),
};
