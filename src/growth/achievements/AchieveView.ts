/*
 * Shows level, points and combat above the list of achievements. A load asks the server and draws
 * everything; after a claim or an upgrade the manager's data is already up to date, so drawing
 * from it is enough. Drawing also sets the badges on the buttons, and the click handlers read
 * these to decide what a click means. The handlers look at destroyed after their waits, because
 * the player may have closed the screen by then.
 */
import { Data } from '#data';
import type { Label, ProgressBar } from '#engine';
import type { pb } from '#pb';
import type { Button } from '../../base/component/Button';
import type { List } from '../../base/component/List';
import { keepFresh } from '../../base/keepFresh';
import { LatestOnly } from '../../base/LatestOnly';
import { View } from '../../base/View';
import { GuideTargetId } from '../../core/guide/guideTargets';
import { openScreen } from '../../core/link/openScreen';
import { reopenAfter } from '../../core/reopenAfter';
import type { CommonCombatView } from '../../items/widgets/CommonCombatView';
import { GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { queueMessage } from '../../shell/messages';
import { formatBigNumber } from '../../shell/text/numberTexts';
import { ui } from '../../shell/ui';
import type { AchieveCellView } from './AchieveCellView';

/** The level that achievements have brought, and what can be achieved next. */
export class AchieveView extends View {
  override _modelEvents = [GameEvent.CONDITION_CHANGED];
  declare viewCombat: CommonCombatView;
  declare lblLevel: Label;
  declare barPoints: ProgressBar;
  declare lblPoints: Label;
  declare btnUpLv: Button;
  declare lblTop: Label;
  declare lstAchieve: List;

  private readonly latest = new LatestOnly(this);

  protected override onCreate(): void {
    // The guide points at the button inside a row, and gets null while that row has no cell.
    gameGlobal.manager.guide.registCompFun(GuideTargetId.ACHIEVE_LIST, this, (index) => {
      return (this.lstAchieve.getCell(index) as AchieveCellView | null)?.btnLink ?? null;
    });
    keepFresh(this, () => this.load());
  }

  /** The role fights on below the screen. */
  async onConditionChanged(): Promise<void> {
    // The manager is asked first, so that a change which completes nothing in the list costs no
    // request to the server.
    const hasNews = await gameGlobal.manager.achieve.hasNews().catch(() => false); // else the next deed looks
    if (hasNews && !this.destroyed) await this.load().catch(ui.reportFailure);
  }

  protected async onBtnUpLvClick(): Promise<void> {
    // The badge is set by drawHeader exactly when the points suffice, so it serves as the answer
    // here.
    if (!this.btnUpLv.badge) {
      queueMessage('成就点不足');
      return;
    }
    if (!(await gameGlobal.manager.achieve.reqUpLv())) return;
    queueMessage('升级成功');
    if (!this.destroyed) await this.drawHeader();
  }

  protected async onBtnDetailsClick(): Promise<void> {
    const { achieve } = gameGlobal.manager;
    // Without data or with a level below 0 the tower adds nothing, so the dialog opens with an
    // empty set and no request is sent.
    const properties =
      (achieve.data?.achieveTowerLvl ?? -1) < 0 ? new Map() : await achieve.reqAchieveProps();
    if (this.destroyed) return;
    void openScreen('CommonPropDlg', 'popup', {
      params: [Object.fromEntries(properties)],
    });
  }

  protected async onLstAchieveCellChildClick(_event: unknown, index: number): Promise<void> {
    const { achieve, link } = gameGlobal.manager;
    // Taken before the waits, since the list may be sorted anew while they last and the index
    // would then mean another entry.
    const { achieveId, achieveType } = this.lstAchieve.getItem(index) as pb.AchieveItem;
    const cell = this.lstAchieve.getCell(index) as AchieveCellView | null;
    // A badge on the row's button means that it is done: claim it. Otherwise the click leads to
    // where it can be done.
    if (cell?.btnLink.badge) {
      if (!(await achieve.reqAchieveReward(achieveType)) || this.destroyed) return;
      this.lstAchieve.data = achieve.data?.achieveList ?? [];
      await this.drawHeader();
      return;
    }
    const goal = await Data.getAchieveAsync(achieveId);
    if (!goal || this.destroyed) return;
    await reopenAfter(link.doLinkTo(goal.redirects), () => openScreen('AchieveDlg'));
  }

  private async load(): Promise<void> {
    const { achieve } = gameGlobal.manager;
    await achieve.reqLoadAchieve();
    // A reload is drawn as a whole or not at all.
    if (this.destroyed || !achieve.data) return;
    this.viewCombat.value = achieve.data.achieveCombat;
    this.lstAchieve.data = achieve.data.achieveList;
    await this.drawHeader();
  }

  private async drawHeader(): Promise<void> {
    const { data } = gameGlobal.manager.achieve;
    if (!data || data.achieveTowerLvl < 0) return;
    const { achieveTowerLvl: level, achievePoint: points, achieveCombat } = data;
    // If the rows don't come, row is undefined too and the header stays as it was.
    const rows = await this.latest.of(Data.getAchieveTowerAsync([level, level + 1]));
    const [row, next] = rows ?? [];
    if (!row) return;
    // At a price of 60, 45 points fill the bar to 0.75 and leave the button grey, while 60 fill it
    // and light the button.
    const canRise = points >= row.upCion;
    this.viewCombat.tweenCombat = achieveCombat;
    this.lblLevel.text = `成就等级:${level}级`;
    // The label and the button share one corner, so exactly one of them is shown.
    this.lblTop.visible = !next;
    this.btnUpLv.visible = Boolean(next);
    this.btnUpLv.gray = !canRise;
    this.btnUpLv.badge = canRise;
    // At the top there is no goal left, so the points stand alone.
    const goal = next ? `/${formatBigNumber(row.upCion)}` : '';
    this.lblPoints.text = `${formatBigNumber(points)}${goal}`;
    // Enough points give a full bar without dividing, which also covers a price of 0.
    this.barPoints.value = canRise ? 1 : points / row.upCion;
  }
}
