import type { UIComponent } from '#engine';
import { NoticeView } from '../../base/alerts/NoticeView';
import { gameGlobal } from '../../shell/gameGlobal';

const title = '行会合并战';
const durationMs = 20_000;

/** Another guild fights for the right to take in the player's own. */
export class GuildAbsorbNoticeView extends NoticeView {
  /** Without a container it lies on the pop-up layer. */
  setData(container?: UIComponent): void {
    this.show({ title, text: title, face: 'fight/img_tunbiz.d.png', durationMs }, container);
  }

  protected act(): void {
    gameGlobal.manager.fight.tryEnterGuildAbsorbBattle();
  }
}
