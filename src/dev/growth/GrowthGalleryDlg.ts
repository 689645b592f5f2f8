/*
 * Feeds the shared growth views with fixed samples, so they can be seen without any progress of a
 * player. The dialog fills its embedded views once, in `onCreate`, and the first panel's action
 * opens the success dialog. That dialog and the skill tip are subclasses whose constructors take
 * no arguments and pass sample data to their base class.
 */
import { Data } from '#data';
import { BaseDialog } from '../../base/BaseDialog';
import type { GrowPanel } from '../../growth/shared/GrowPanel';
import type { PreviewArrows } from '../../growth/shared/PreviewArrows';
import type { SkillRow } from '../../growth/shared/SkillRow';
import { SkillTip } from '../../growth/shared/SkillTip';
import type { ShownStage, StageCellView } from '../../growth/shared/StageCellView';
import { SuccessDlg } from '../../growth/shared/SuccessDlg';
import { propId } from '../../shell/constants/propId';
import { ui } from '../../shell/ui';

/**
 * The same two objects go to the first panel and to the stage view.
 */
const costs = [new Data.ItemInfo([16, 500]), new Data.ItemInfo([2001, 12])];
const weaker = {
  [propId.health]: 200,
  [propId.attackLow]: 20,
  [propId.attackHigh]: 30,
  [propId.criticalDamage]: 300,
};
/**
 * Has the same four keys as `weaker`, with each value higher, so every property has a counterpart
 * to compare with: health goes from 200 to 260, a gain of 60.
 */
const stronger = {
  [propId.health]: 260,
  [propId.attackLow]: 24,
  [propId.attackHigh]: 34,
  [propId.criticalDamage]: 350,
};

/** The pieces that the screens of growth share. */
export class GrowthGalleryDlg extends BaseDialog {
  declare viewStep: GrowPanel;
  declare viewLocked: GrowPanel;
  declare viewTop: GrowPanel;
  declare viewArrows: PreviewArrows;
  declare viewSkill: SkillRow;
  declare viewStage: StageCellView;

  protected override onCreate(): void {
    // `popup` receives the class, not an instance, so `GrowthGallerySuccessDlg` has to bring its
    // own data.
    this.viewStep.show({ label: '升星', costs, take: () => ui.popup(GrowthGallerySuccessDlg) });
    this.viewLocked.show({ label: '升阶', condition: '需要达到200级', take: () => {} });
    this.viewTop.show(null);
    this.viewArrows.count = 3;
    this.viewArrows.index = 1;
    this.viewArrows.setBadges(false, true);
    this.viewSkill.show(1003002);
    // `reached` is one below `stage`, so this is the stage that comes next.
    const stage: ShownStage = {
      stage: 3,
      reached: 2,
      name: '三转',
      picture: 'fight/img_zhuansheng3.png',
      roleLevel: 58,
      costs,
      properties: stronger,
      label: '转生',
    };
    this.viewStage.updateData(stage);
  }
}

export class GrowthGallerySuccessDlg extends SuccessDlg {
  constructor() {
    super({
      title: '升星成功',
      picture: 'fight/img_zhuansheng3.png',
      name: '三星',
      properties: weaker,
      next: stronger,
    });
  }
}

export class GrowthGallerySkillTip extends SkillTip {
  constructor() {
    super(1003002);
  }
}
