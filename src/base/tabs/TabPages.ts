import type { UIComponent } from '#engine';
import type { BaseDialog } from '../BaseDialog';
import type { ViewStack } from '../component/ViewStack';

/** What a page of a tab dialog may offer. */
type Page = UIComponent & {
  _optimal?: boolean;
  /** Only the first page shown hears it. */
  initByOpenParam?(initdata: unknown): void;
  startOptimal?(): void;
};

/** Shows the pages of a tab dialog and tells them when they may go to work. */
export class TabPages {
  private firstShown = false;

  constructor(
    private readonly dialog: BaseDialog,
    private readonly stack: ViewStack,
    private readonly initdata: unknown,
  ) {}

  async show(index: number): Promise<void> {
    this.stack.selectedIndex = index;
    const isFirst = !this.firstShown;
    this.firstShown = true;
    const selection = this.stack.promisedSelection().catch(() => null); // the stack has told of it
    const page = (await selection) as Page | null;
    if (!page || page.destroyed) return;
    if (this.dialog.show) startOptimal(page);
    if (isFirst) page.initByOpenParam?.(this.initdata);
  }

  /** The dialog has opened: pages made before it may share their layers now. */
  startAll(): void {
    for (let index = 0; index < this.stack.length; index++) {
      const page = this.stack.getItem(index)?.instance;
      if (page) startOptimal(page);
    }
  }
}

function startOptimal(page: Page): void {
  if (page.destroyed || page._optimal) return;
  page._optimal = true;
  page.startOptimal?.();
}
