import type { ImageBase } from '#engine';
import { BaseDialog } from '../../base/BaseDialog';
import { gameGlobal } from '../../shell/gameGlobal';
import { taskReadyAt } from './taskAtNpc';

/** A master shows four skills; they fly to whoever has come for them as his task. */
export class SkillNpcDlg extends BaseDialog {
  declare img1: ImageBase;
  declare img2: ImageBase;
  declare img3: ImageBase;
  declare img4: ImageBase;

  private readonly npcId: number;

  constructor(...link: number[]) {
    super();
    this.npcId = link.at(-1) ?? 0;
    this.once(BaseDialog.CLOSE, this, this.teach); // as long as the images have a place on the stage
  }

  private teach(): void {
    const { fight, task: tasks } = gameGlobal.manager;
    const task = this.ready ? taskReadyAt(this.npcId) : null;
    if (!task) return;
    for (const image of [this.img1, this.img2, this.img3, this.img4]) {
      const { width, height } = image;
      const { x, y } = image.localToGlobal({ x: width / 2, y: height / 2 });
      fight.itemFlyToRole(image, width, height, x, y);
    }
    void tasks.reqTaskDone(task.id);
  }
}
