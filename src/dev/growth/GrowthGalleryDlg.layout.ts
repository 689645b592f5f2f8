/*
 * Stacks six shared growth views under a titled panel; each `var` must match the field that the
 * dialog class declares and fills in `onCreate`.
 */
import { dialog, embed } from '../../base/layout';
import { column, fullPanel } from '../../base/theme';

export default {
  GrowthGalleryDlg: dialog({}, [
    fullPanel({ title: '养成组件' }),
    column({}, [
      embed('GrowPanel', { var: 'viewStep', x: 24, top: 112 }),
      embed('GrowPanel', { var: 'viewLocked', x: 24, top: 344 }),
      embed('GrowPanel', { var: 'viewTop', x: 24, top: 560 }),
      embed('PreviewArrows', { var: 'viewArrows', x: 24, top: 640 }),
      embed('SkillRow', { var: 'viewSkill', x: 32, top: 752, width: 656 }),
      embed('StageCellView', { var: 'viewStage', x: 32, top: 880 }),
    ]),
  ]),
};
