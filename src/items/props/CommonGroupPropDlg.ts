/*
 * Shows several titled sets of properties in one list. The constructor turns the sets into lines
 * of text, and `onCreate` hands them to the list and fits the dialog to their height.
 */
import { BaseDialog } from '../../base/BaseDialog';
import type { RichList } from '../../base/component/richList/RichList';
import { fitHeight, listProps } from './CommonPropDlg';
import type { PropGroup } from './GroupPropCellView';
import type { Amounts } from './propTexts';

/** Several sets of properties, each under its title. */
export class CommonGroupPropDlg extends BaseDialog {
  declare lstProps: RichList;

  private readonly groups: PropGroup[];

  constructor(...groups: [title: string, properties: Amounts][]) {
    super();
    this.groups = groups.map(([title, properties]) => ({ title, rows: listProps(properties) }));
  }

  protected override onCreate(): void {
    const { lstProps } = this;
    lstProps.data = this.groups;
    // The layout has to run first, as `contentHeight` is read right after it.
    lstProps.validateDisplayListNow();
    fitHeight(this, lstProps, lstProps.contentHeight);
  }
}
