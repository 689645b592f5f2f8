import { list, view } from '../../base/layout';
import type { SkinRecord } from '../../base/SkinRecord';
import { popPanel, primaryButton } from '../../base/theme';

/** Layout of a `LoginRoleFigureDlg`; `cell` names its portraits. */
export const figureChoice = (cell: string): SkinRecord =>
  view({ width: 592, height: 680 }, [
    popPanel({ title: '选择头像', width: 592 }),
    list({
      var: 'lstIcons',
      x: 40,
      y: 120,
      width: 512,
      height: 408,
      repeatX: 4,
      spaceX: 16,
      spaceY: 16,
      cell,
      on: ['render', 'cellClick'],
    }),
    primaryButton({ var: 'btnConfirm', label: '确定', x: 184, y: 560 }),
  ]);
