/*
 * Opens a dialog for each curiosity of the last summon and waits until it is closed before it
 * opens the next. `stop` closes the open card and sets a flag that ends the loop in `start`.
 */
import { Data } from '#data';
import type { BaseDialog } from '../../base/BaseDialog';
import { gameGlobal } from '../../shell/gameGlobal';
import { ui } from '../../shell/ui';
import { ArtifactSummonResultDlg } from './ArtifactSummonResultDlg';

/** Shows the curiosities of a summon, a card after the other. */
export class ArtifactSummonResultPlayer {
  private card: BaseDialog | null = null;
  private isStopped = false;

  async start(times: number): Promise<void> {
    this.isStopped = false;
    const results = gameGlobal.manager.artifactSummon.getResultItemList() ?? [];
    for (const { idx } of results.slice(0, times)) {
      const opening = ui.popup(ArtifactSummonResultDlg, { params: [Data.getItem(idx)!] });
      this.card = await opening.catch(() => null); // the player has been told
      // `stop` may have been called while this card was still opening and could not be closed yet,
      // so it is repeated now.
      if (this.isStopped) this.stop();
      await this.card?.wait();
      if (this.isStopped || !this.card) return;
    }
  }

  stop(): void {
    this.isStopped = true;
    this.card?.close();
  }
}
