import { Data } from '#data';
import type { Label } from '#engine';
import { BaseDialog } from '../../base/BaseDialog';
import { enterTreasureMap } from './treasureMaps';

/** Asks before the player follows somebody to his treasure map. */
export class EnterTreasureHuntDlg extends BaseDialog {
  declare lblNpcName: Label;

  private readonly mapIds: readonly number[];
  private readonly npcId: number;

  /** The maps, and last who leads there. */
  constructor(...ids: number[]) {
    super();
    this.mapIds = ids.slice(0, -1);
    this.npcId = ids.at(-1) ?? 0;
  }

  protected override onCreate(): void {
    this.lblNpcName.text = Data.getNPC(this.npcId)?.name ?? '';
  }

  protected async onBtnEnterClick(): Promise<void> {
    const map = await Data.getTreasureBossMapAsync(this.mapIds[0] ?? 0).catch(() => null);
    if (!map || this.destroyed) return;
    enterTreasureMap(map);
    this.close();
  }
}
