/*
 * Shows the enemy on a sight with combat value, price and possible rewards, and offers two ways
 * on. Fighting hands the enemy to the manager; paying asks the server and closes the dialog only
 * if it agrees. Name and figure follow later, once the monster's data has loaded.
 */
import { Data, gameConf } from '#data';
import type { Label } from '#engine';
import type { pb } from '#pb';
import { BaseDialog } from '../../base/BaseDialog';
import type { List } from '../../base/component/List';
import { screenMotion } from '../../items/figure/dress';
import type { WgtAvatarView } from '../../items/figure/WgtAvatarView';
import type { ItemIconView } from '../../items/icons/ItemIconView';
import { ActorType } from '../../scene/actor/ActorType';
import { CurrencyId, getOwnedCount } from '../../shell/costs';
import { gameGlobal } from '../../shell/gameGlobal';
import { fitRepeatListWidth } from '../../shell/listLayout';
import { queueErrorMessage } from '../../shell/messages';
import { formatBigNumber } from '../../shell/text/numberTexts';

/** Who bars the way: to be fought, or to be paid off. */
export class CopyTravelIntoFightComfirmDlg extends BaseDialog {
  declare showActor: WgtAvatarView;
  declare lblName: Label;
  declare fntConbat: Label;
  declare fcCost: Label;
  declare lstAward: List;

  private readonly skipPrice: number;

  constructor(
    private readonly sight: number,
    private readonly enemy: pb.TrigramsEnemyInfo,
  ) {
    super();
    // A sight without a row costs nothing, so the check in onBtn_buyClick then lets any player
    // through.
    this.skipPrice = Data.getTrigramsConfig(sight)?.skipPrice ?? 0;
  }

  protected override onCreate(): void {
    // Scaled first and rounded down after, so the formatter gets a whole number.
    const combat = Math.floor(Number(this.enemy.combat) * gameConf.monsterDataRangeCoefficient);
    this.fntConbat.text = formatBigNumber(combat);
    this.fcCost.text = String(this.skipPrice);
    this.showActor.type = ActorType.BOSS;
    void this.showEnemy();
    const { lstAward } = this;
    const awards = gameGlobal.manager.copyTravel.dataLoadCopy?.AwardItems.get(this.sight);
    // Rewards are listed by kind: items 16, 16 and 20 become 16 and 20. One icon may thus stand
    // for several entries, and its count is hidden when rendered.
    const ids = new Set(awards?.items.map(({ index }) => index));
    lstAward.data = [...ids];
    fitRepeatListWidth(lstAward.data, lstAward, lstAward.cellWidth);
  }

  private async showEnemy(): Promise<void> {
    const { monsterId, level } = this.enemy;
    const monster = await Data.getMonsterAsync(monsterId).catch(() => null);
    // The dialog may be closed before the monster arrives.
    if (!monster || this.destroyed) return;
    this.showActor.show(monster.displayID, 0, 0, 0, 1, 0, screenMotion);
    this.lblName.text = `Lv.${level} ${monster.name}`;
  }

  protected onLstAwardRender({ viewitem }: ItemIconView, index: number): void {
    viewitem.showItem(this.lstAward.getItem(index) as number);
    viewitem.showCount = false;
  }

  protected onBtn_doClick(): void {
    gameGlobal.manager.copyTravel.reqIntoFight(this.enemy);
  }

  protected async onBtn_buyClick(): Promise<void> {
    // Spares a request that can't be paid; too little money or a refusal leaves the dialog open.
    if (getOwnedCount(CurrencyId.INGOT) < this.skipPrice) queueErrorMessage('元宝不足');
    else if (await gameGlobal.manager.copyTravel.reqPassFight()) this.close();
  }
}
