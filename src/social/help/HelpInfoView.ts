import { Data } from '#data';
import type { HtmlText } from '#engine';
import { View } from '../../base/View';

/** A help text, as large as what it says. */
export class HelpInfoView extends View {
  declare divInfo: HtmlText;

  protected override onCreate(): void {
    Object.assign(this.divInfo.style, { color: '#c2b795', fontSize: 24, leading: 26 });
  }

  /** Resolves with the row whose text is shown. */
  setData(id: number): Promise<Data.HelpText | undefined> | undefined {
    return id ? this.load(id) : undefined;
  }

  private async load(id: number): Promise<Data.HelpText | undefined> {
    const row = await Data.getHelpTextAsync(id);
    if (!row || this.destroyed) return undefined;
    this.setString(row.content);
    return row;
  }

  setString(text: string): void {
    this.divInfo.innerHTML = text;
    this.size(this.divInfo.contentWidth, this.divInfo.contentHeight);
  }
}
