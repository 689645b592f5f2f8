import type { UIComponent } from '#engine';
import { NoticeView } from '../../base/alerts/NoticeView';
import { battleOfKind } from '../../net/handlers/PushedBattle';
import { BattleEvent, battleEvents } from '../../shell/battleEvents';
import { gameGlobal } from '../../shell/gameGlobal';

const title = '行会合并战';
const durationMs = 20_000;

/** Another guild fights for the right to take in the player's own. */
export class GuildAbsorbNoticeView extends NoticeView {
  override _modelEvents = [{ dispatcher: battleEvents, events: [BattleEvent.BATTLE_BEGIN] }];

  /** Without a container it lies on the pop-up layer. */
  setData(container?: UIComponent): void {
    if (battleOfKind('GuildAbsorbBattle')) this.close();
    else this.show({ title, text: title, face: 'fight/img_tunbiz.d.png', durationMs }, container);
  }

  /** Whoever was cut off from the war hears of it again, and is led back by himself. */
  protected onBattleBegin(): void {
    if (battleOfKind('GuildAbsorbBattle')) this.close();
  }

  protected act(): void {
    gameGlobal.manager.fight.tryEnterGuildAbsorbBattle();
  }
}
