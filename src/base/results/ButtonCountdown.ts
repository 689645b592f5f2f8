/*
 * Gives each button that has a `timer` a label and a row of remaining seconds. One shared loop
 * lowers all rows each second and rewrites the labels, until the first row reaches zero or the
 * dialog calls `stop`.
 */
import { Label, runCallback, timers } from '#engine';
import type { BaseDialog } from '../BaseDialog';
import { confirmed } from '../DialogResult';
import { type DialogButton, defaultLabelSize } from './dialogButton';

/** Counts the seconds of a dialog's buttons under it; the first that runs out acts and closes the dialog. */
export class ButtonCountdown {
  private readonly rows: { label: Label; description: DialogButton; seconds: number }[];

  constructor(
    private readonly dialog: BaseDialog,
    buttons: readonly DialogButton[],
  ) {
    // A timer of 2.9 starts at 2 and ends on the second tick; 0 or none gets no row.
    this.rows = buttons
      .filter(({ timer }) => timer)
      .map((description) => ({
        label: dialog.addChild(createLabel(description)),
        description,
        seconds: Math.floor(description.timer!),
      }));
    this.write();
    if (this.rows.length) timers.loop(1000, this, this.tick);
  }

  stop(): void {
    timers.clearAll(this);
  }

  private tick(): void {
    for (const row of this.rows) row.seconds--;
    this.write();
    // If two end in the same tick, the earlier button wins.
    const ended = this.rows.find(({ seconds }) => seconds <= 0);
    if (!ended) return;
    this.stop();
    runCallback(ended.description.click);
    this.dialog.close(confirmed);
  }

  private write(): void {
    for (const { label, description, seconds } of this.rows)
      label.text = `${seconds}${description.desc ?? ''}`;
  }
}

function createLabel({ labelSize = defaultLabelSize }: DialogButton): Label {
  return Object.assign(new Label(), { fontSize: labelSize, color: '#dddddd', centerX: 0, bottom: -60 });
}
