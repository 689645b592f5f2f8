/*
 * Runs the talk with an NPC: it stops the main role, greets the player and shows either the way to
 * the NPC's module or the task that can be settled here. The ready task is looked up through
 * taskReadyAt at each step instead of being kept, because it may change while the dialog is open.
 * Texts load asynchronously and are written when they arrive. Destroying the dialog lets the role
 * go on, after waiting for a screen opened through the module's button.
 */
import { Data, openTypeKey } from '#data';
import type { Box, HtmlText, Label } from '#engine';
import { BaseDialog } from '../../base/BaseDialog';
import type { Button } from '../../base/component/Button';
import type { ImageView } from '../../base/component/ImageView';
import type { List } from '../../base/component/List';
import { LatestOnly } from '../../base/LatestOnly';
import { SkinPath } from '../../base/SkinPath';
import { NpcAcceptTaskTarget, NpcVisitTaskTarget } from '../../core/task/taskTargets';
import { gameGlobal } from '../../shell/gameGlobal';
import { escapeHtml } from '../../shell/text/html';
import { talkText } from './talkText';
import { taskReadyAt } from './taskAtNpc';

/** Over the thumb's half, so that the player sees whom he talks to. */
const fromMiddle = 260;
/**
 * Lines break at 620, which with the text's x of 42 leaves 42 free on the right of the 704 wide
 * dialog.
 */
const textStyle = { color: '#fff869', fontSize: 22, leading: 5, width: 620, wordWrap: true } as const;

/** An NPC greets the player, offers his trade, and takes the finished task. */
export class NpcChatDlg extends BaseDialog {
  override soundOpenOn = false;
  override moduleKey = openTypeKey.NPCtalk;
  declare lblName: Label;
  declare imgIcon: ImageView;
  declare lblTalk: HtmlText;
  declare boxFunc: Box;
  declare btnFunc: Button;
  declare btnTask: Button;
  declare boxTask: Box;
  declare lstReward: List;
  declare btnTaskFunc: Button;

  /**
   * Last number of the link; 0 if the link is empty.
   */
  private readonly npcId: number;
  /** Module behind the NPC; 0 for none. */
  private readonly moduleId: number;
  private readonly talk = new LatestOnly(this);
  /** Where the module's button has led. */
  private leadsTo: Promise<unknown> | null = null;

  /**
   * A link of [12, 345] means module 12 and NPC 345, while [345] alone names the NPC and leaves
   * the module at 0.
   */
  constructor(...link: number[]) {
    super();
    this.npcId = link.at(-1) ?? 0;
    this.moduleId = link.length > 1 ? link[0]! : 0;
  }

  protected override onCreate(): void {
    super.onCreate();
    // Its counterpart is in releaseRole, which destroy starts; without that the role would stay
    // stopped.
    gameGlobal.manager.fight.stopMainRoleAI();
    this.centerY = fromMiddle;
    Object.assign(this.lblTalk.style, textStyle);
    const npc = Data.getNPC(this.npcId);
    this.lblName.text = npc?.name ?? '';
    this.imgIcon.skin = npc ? SkinPath.getNpcIconSkin(npc.icon) : '';
    const task = taskReadyAt(this.npcId);
    this.btnTask.visible = this.boxTask.visible = task !== null;
    this.btnTask.label = task?.button ?? '';
    this.boxFunc.visible = this.btnFunc.visible = this.isModuleOpen();
    this.btnFunc.label = Data.getModuleOpen(this.moduleId)?.sys ?? '';
    // Must come after the visibilities above, since showTask hides the module's box again: both
    // boxes take the same place in the layout.
    if (task) this.showTask();
    else void this.say(npc?.plot ?? 0);
  }

  /**
   * An id without a row, such as 0, counts as closed before the manager is asked.
   */
  private isModuleOpen(): boolean {
    if (!Data.getModuleOpen(this.moduleId)) return false;
    return gameGlobal.manager.mOpen.checkModuleOpenByID(this.moduleId);
  }

  private showTask(): void {
    const task = taskReadyAt(this.npcId);
    if (!task) return;
    this.boxFunc.visible = false;
    this.boxTask.visible = true;
    const target = task.getTarget();
    // A target that is both kinds counts as a visit, so the button offers to collect (领取) and not
    // to accept (接取).
    const isOffer = target instanceof NpcAcceptTaskTarget && !(target instanceof NpcVisitTaskTarget);
    this.btnTaskFunc.label = isOffer ? '接取' : '领取';
    this.lstReward.data = task.rewardItems;
    // A note such as "1024" is the id of a talk to load; words give NaN and are shown themselves,
    // escaped because they go into innerHTML.
    const talkId = Number(task.note);
    // Some tasks bring their words along.
    if (Number.isInteger(talkId)) void this.say(talkId);
    else this.lblTalk.innerHTML = escapeHtml(task.note);
  }

  /** An unknown talk leaves the words as they are. */
  private async say(talkId: number): Promise<void> {
    // 0 is what onCreate passes for an NPC without a plot.
    if (talkId <= 0) return;
    // A failed load becomes null here, because the callers do not wait for this promise and could
    // not handle a rejection.
    const row = await this.talk.of(Data.getTaskTalkAsync(talkId).catch(() => null));
    if (row) this.lblTalk.innerHTML = talkText(row, gameGlobal.manager.player.me);
  }

  protected onBtnFuncClick(): void {
    const link = Data.getModuleOpen(this.moduleId)?.linkTo ?? [];
    if (!link.length) return;
    // Kept before closing, since releaseRole reads it to learn which screen to wait for.
    this.leadsTo = gameGlobal.manager.link.doLinkTo(link);
    this.close();
  }

  protected onBtnTaskClick(): void {
    this.showTask();
  }

  protected onBtnTaskFuncClick(): void {
    // If the task is no longer ready by the time of the click, the dialog closes without a
    // request.
    const task = taskReadyAt(this.npcId);
    this.close();
    if (task) void gameGlobal.manager.task.reqTaskDone(task.id);
  }

  override destroy(destroyChildren = true): void {
    // Keeps a second call from starting releaseRole again.
    if (this.destroyed) return;
    super.destroy(destroyChildren);
    void this.releaseRole();
  }

  /** The role stands as long as the screen is open to which the talk has led. */
  private async releaseRole(): Promise<void> {
    // A link that fails counts as no screen, so the role is still released.
    const dialog = await this.leadsTo?.catch(() => null);
    if (dialog instanceof BaseDialog) await dialog.wait();
    gameGlobal.manager.fight.checkAndRecoverMainRoleAI();
  }
}
