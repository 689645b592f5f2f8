/*
 * Fills a small dialog once, on creation, from the activity row that belongs to a task's id; the
 * name comes from the caller.
 */
import { Data } from '#data';
import type { Label } from '#engine';
import { BaseDialog } from '../../base/BaseDialog';
import type { List } from '../../base/component/List';

/** When, how and for what one takes part in an activity of the day. */
export class DailyTaskTipsDlg extends BaseDialog {
  declare lblName: Label;
  declare lblTime: Label;
  declare lblForm: Label;
  declare lblLimit: Label;
  declare lblDesc: Label;
  declare lstReward: List;

  constructor(
    private readonly activityId: number,
    private readonly moduleName: string,
  ) {
    // The two parameter properties are set only after super() returns, so nothing that the base
    // constructor runs may read them.
    super();
  }

  protected override onCreate(): void {
    super.onCreate();
    this.lblName.text = this.moduleName;
    const row = Data.getDailyTaskActivity(this.activityId);
    // The name is already set by then, so without a row the dialog still has its heading.
    if (!row) return;
    this.lblTime.text = row.timeText;
    this.lblForm.text = row.name;
    this.lblLimit.text = row.limitText;
    this.lblDesc.text = row.activityText;
    this.lstReward.data = row.items;
  }
}
