/** `result` of a dialog: its first button was pressed. */
export const confirmed = 2;
/** The second button, the close button, or a tap beside the dialog. */
export const cancelled = 1;

export interface DialogResult<T = unknown> {
  result: number;
  data?: T;
}
