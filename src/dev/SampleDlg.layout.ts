import { dialog, label } from '../base/layout';
import { column, framedList, fullPanel, primaryButton, secondaryButton, tabBar, texts } from '../base/theme';

const cell = { width: 656, height: 64, parts: [label({ var: 'lblName', ...texts.text, x: 16, y: 16 })] };

export default {
  SampleDlg: dialog({}, [
    fullPanel({ title: '果铺' }),
    column({}, [
      tabBar({ var: 'tabKind', labels: '鲜果,干果', selectedIndex: 0, x: 24, y: 112 }),
      framedList({ var: 'lstFruit', cell, on: 'render', left: 24, right: 24, top: 192, bottom: 240 }),
      secondaryButton({ var: 'btnBack', label: '返回', x: 112, bottom: 136 }),
      primaryButton({ var: 'btnBuy', label: '购买', x: 384, bottom: 136 }),
    ]),
  ]),
};
