import { Data } from '#data';
import { timers, type UIComponent } from '#engine';
import type { BaseDialog } from '../../base/BaseDialog';
import { isSeen } from '../../base/onStage';
import { deviceStorage } from '../../shell/deviceStorage';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { ui } from '../../shell/ui';
import { GuideDlg } from './GuideDlg';
import { GuideSpecialDlg } from './GuideSpecialDlg';
import { type GuideTrigger, startsGuide, TriggerKind } from './guideTriggers';
import { ModuleFlags } from './moduleFlags';

/** An element that steps may point at. */
export interface GuideTargetRegistration {
  comp: UIComponent | null;
  /** Finds elements inside lists. */
  getComp: ((itemIndex: number) => UIComponent | null) | null;
  /** Takes the overlay in place of the element's dialog. */
  popLayer: UIComponent | null;
  dlg: BaseDialog | null;
}

/** A step on the screen, or on its way there. */
interface ShownStep {
  index: number;
  dialog: BaseDialog | null;
}

const speechBox = 1;
const speechShadeAlpha = 0.6;
/** What opens when a dialog closes may hold the next element. */
const afterDialogMs = 400;
const taskKinds: readonly number[] = [
  TriggerKind.NEW_TASK,
  TriggerKind.TASK_REACHED,
  TriggerKind.TASK_REACHED_TOO,
];
/** Guides that run once for each role. */
const singleKinds: readonly number[] = [TriggerKind.VIEW_OPENED, TriggerKind.FIGHT];

/**
 * Leads the player from element to element. A guide is idle, shows a step, or waits (`isHung`) for the element
 * of its next one; a new guide replaces the running one.
 */
export class GuideManager {
  /** False hides every target. */
  enabled = true;
  isHung = false;
  curRunningGuide: GuideTrigger | null = null;
  /** Of the next step. */
  curGuideStepIndex = 0;
  curGuideDlg: GuideDlg | null = null;
  /** Of a step outside of any guide, such as the reminder of an idle player. */
  curWeakGuideDlg: GuideDlg | null = null;
  /** Ends with the words that somebody is saying. */
  speech: Promise<unknown> | null = null;

  readonly guideCompRegistList = new Map<number, GuideTargetRegistration>();
  readonly guideQueue: GuideTrigger[] = [];
  /** Overlays by the element that they point at. */
  readonly recordGuideDlgs = new Map<number, GuideDlg>();
  readonly moduleOpenGuide = new ModuleFlags();
  readonly rewardGuide: number[] = [];
  plotIdxs: Set<number> | null = null;

  private shown: ShownStep | null = null;
  private openingWeak: Promise<GuideDlg> | null = null;

  constructor() {
    eventBus.on(GameEvent.GUIDE_ENABLED, this, this.onGuideEnabled);
    eventBus.on(GameEvent.GUIDE_DISABLED, this, this.onGuideDisabled);
    eventBus.on(GameEvent.OPEN_VIEW, this, this.onOpenView);
    eventBus.on(GameEvent.GUIDE_FIGHT, this, this.onGuideFight);
    eventBus.on(GameEvent.MODULE_OPEN_ANI_PLAYOVER, this, this.onModuleShown);
  }

  // ---------------------------------------------------------------- elements

  registerComp(id: number, comp: UIComponent, popLayer: UIComponent | null = null): void {
    this.register(id, { comp, getComp: null, popLayer, dlg: ui.getParentDialog(comp) ?? null });
  }

  registCompFun(id: number, view: UIComponent, getComp: (itemIndex: number) => UIComponent | null): void {
    this.register(id, { comp: null, getComp, popLayer: null, dlg: ui.getParentDialog(view) ?? null });
  }

  unregistComp(id: number): void {
    this.guideCompRegistList.delete(id);
  }

  /** A newer element under the same id stays. */
  checkAndUnregistComp(id: number, comp: UIComponent): void {
    if (this.guideCompRegistList.get(id)?.comp === comp) this.unregistComp(id);
  }

  private register(id: number, registration: GuideTargetRegistration): void {
    const { dlg } = registration;
    const isWatched = this.guideCompRegistList.get(id)?.dlg === dlg;
    this.guideCompRegistList.set(id, registration);
    if (dlg && !isWatched) void dlg.wait().then(() => this.closeGuideByDlg(id, dlg));
    if (this.curGuideDlg?.parent) this.curGuideDlg.fitStage();
    if (this.getCurrStep()?.buttonID === id) this.nextStep();
  }

  /** The dialog that held the element has closed. */
  private closeGuideByDlg(id: number, dlg: BaseDialog): void {
    const current = this.guideCompRegistList.get(id);
    // The element of another dialog took the id over and still stands.
    if (current && current.dlg !== dlg) return;
    this.unregistComp(id);
    const overlay = this.recordGuideDlgs.get(id);
    if (overlay) overlay.close();
    else timers.once(afterDialogMs, this, this.nextStep);
  }

  // ---------------------------------------------------------------- starting

  /** Starts the first guide of the kind that suits the situation. */
  trigger(kind: number, args: readonly number[] = []): boolean {
    if (gameGlobal.debug?.guide === false) return false;
    const situation = {
      args,
      task: gameGlobal.manager.task.mainlineTask,
      hasRun: (id: number) => {
        this.readGuideInfo();
        return this.isModuleOpened(id);
      },
    };
    for (const id of listTriggers()) {
      const row = Data.getGuideTrigger(id);
      if (row?.trigger === kind && startsGuide(row, situation)) return this.addGuide(row);
    }
    return false;
  }

  showTriggerGuide(id: number): boolean {
    const row = Data.getGuideTrigger(id);
    return row ? this.addGuide(row) : false;
  }

  playGuideById(id: number): boolean {
    return this.showTriggerGuide(id);
  }

  addGuide(row: GuideTrigger): boolean {
    if (row === this.curRunningGuide || this.guideQueue.includes(row)) return false;
    this.closeWeakGuide();
    this.closeCurrGuide();
    eventBus.event(GameEvent.GUIDE_TRIGGER, row);
    this.guideQueue.push(row);
    this.nextGuide();
    return true;
  }

  private nextGuide(): void {
    if (this.getCurrStep()) return;
    const row = this.guideQueue.shift();
    if (!row) return;
    this.setTriggerFlag(row);
    this.curRunningGuide = row;
    this.curGuideStepIndex = 0;
    this.nextStep();
  }

  // ---------------------------------------------------------------- steps

  /** The step that comes next; null when no guide is in progress. */
  getCurrStep(): Data.GuideStep | null {
    const id = this.curRunningGuide?.step?.[this.curGuideStepIndex];
    return id === undefined ? null : Data.getGuideStep(id);
  }

  checkGuideFinish(): boolean {
    return this.getCurrStep() === null;
  }

  nextStep(): void {
    const guide = this.curRunningGuide;
    if (!guide?.step) return;
    if (this.curGuideStepIndex >= guide.step.length) {
      if (!this.shown) this.finishGuide();
      return;
    }
    gameGlobal.manager.system.sendGuideLogRpt(guide.id, this.curGuideStepIndex + 1);
    if (!this.shown) this.showGuideByStep(guide.step[this.curGuideStepIndex]!, true);
  }

  /** `queued` steps belong to the running guide. Answers whether the step is on its way to the screen. */
  showGuideByStep(stepId: number, queued = false): boolean {
    const step = Data.getGuideStep(stepId);
    if (!step) return false;
    if (step.dialogType === speechBox) {
      this.speak(step, queued);
      return true;
    }
    const registration = this.guideCompRegistList.get(step.buttonID);
    const element = registration ? this.findElement(step) : null;
    const container = registration?.popLayer ?? (element ? ui.getParentDialog(element) : registration?.dlg);
    if (!container || container.destroyed) {
      if (queued) this.isHung = true;
      return false;
    }
    eventBus.event(GameEvent.GUIDE_STEP_RUNNING, element ?? registration?.comp);
    const { dlg, popLayer } = registration!;
    const open = () => GuideDlg.createGuide(() => this.findElement(step), dlg, step, popLayer, queued);
    if (queued) this.follow(this.startStep(), open(), step);
    else this.followWeak(open(), step);
    return true;
  }

  closeWeakGuide(): void {
    this.openingWeak = null;
    this.curWeakGuideDlg?.close();
  }

  closeCurrGuide(): void {
    const dialog = this.shown?.dialog;
    this.shown = this.curGuideDlg = null;
    this.isHung = false;
    this.curRunningGuide = null;
    this.curGuideStepIndex = 0;
    dialog?.close();
  }

  /** The guide ends with this frame. */
  skipCurrGuide(): void {
    if (!this.curRunningGuide) return;
    this.curGuideStepIndex = this.curRunningGuide.step.length;
    this.isHung = false;
    const dialog = this.shown?.dialog;
    if (dialog) dialog.callLater(dialog.close);
    else if (!this.shown) this.nextStep();
  }

  /** The player has found by himself what the hint at this element leads to. */
  endHint(element: UIComponent): void {
    const step = this.shown && Data.getGuideStep(this.curRunningGuide?.step[this.shown.index] ?? 0);
    const isHint = Boolean(step?.force) && this.guideCompRegistList.get(step!.buttonID)?.comp === element;
    if (isHint) this.shown?.dialog?.close();
  }

  private finishGuide(): void {
    this.isHung = false;
    this.curRunningGuide = null;
    this.curGuideStepIndex = 0;
    eventBus.event(GameEvent.GUIDE_FINISH);
    this.nextGuide();
  }

  private speak(step: Data.GuideStep, queued: boolean): void {
    const shown = queued ? this.startStep() : null;
    const shade = step.force ? {} : { popupNoMask: false, popupBgAlpha: speechShadeAlpha };
    const opening = ui.show(GuideSpecialDlg, {
      params: [step],
      closeOnClick: false,
      showLoad: false,
      ...shade,
    });
    const end = (): void => {
      if (this.speech === speech) this.speech = null;
    };
    const speech = opening.then((dialog) => dialog.wait()).then(end, end);
    this.speech = speech;
    opening.then(
      (dialog) => shown && this.waitForEnd(shown, dialog),
      () => shown && this.endStep(shown), // unheard, but the guide goes on
    );
  }

  private follow(shown: ShownStep, opening: Promise<GuideDlg>, { buttonID }: Data.GuideStep): void {
    opening.then(
      (overlay) => {
        if (this.shown === shown) this.curGuideDlg = overlay;
        this.record(buttonID, overlay);
        this.waitForEnd(shown, overlay);
      },
      () => {
        if (this.shown !== shown) return;
        // Its dialog went before the overlay came: the step waits for the element to return.
        this.shown = null;
        this.isHung = true;
        if (this.curGuideStepIndex === shown.index + 1) this.curGuideStepIndex = shown.index;
        else this.nextStep();
      },
    );
  }

  private followWeak(opening: Promise<GuideDlg>, { buttonID }: Data.GuideStep): void {
    this.openingWeak = opening;
    opening.then(
      (overlay) => {
        if (this.openingWeak !== opening) {
          overlay.close();
          return;
        }
        this.curWeakGuideDlg = overlay;
        this.record(buttonID, overlay);
        void overlay.wait().then(() => {
          if (this.curWeakGuideDlg === overlay) this.curWeakGuideDlg = null;
        });
      },
      () => {}, // nothing to remind of any more
    );
  }

  private record(buttonID: number, overlay: GuideDlg): void {
    this.recordGuideDlgs.set(buttonID, overlay);
    void overlay.wait().then(() => {
      if (this.recordGuideDlgs.get(buttonID) === overlay) this.recordGuideDlgs.delete(buttonID);
    });
  }

  private startStep(): ShownStep {
    this.isHung = false;
    this.shown = { index: this.curGuideStepIndex, dialog: null };
    this.curGuideStepIndex++;
    return this.shown;
  }

  private waitForEnd(shown: ShownStep, dialog: BaseDialog): void {
    if (this.shown !== shown) {
      // Another guide has begun while it opened.
      dialog.close();
      return;
    }
    shown.dialog = dialog;
    void dialog.wait().then(() => this.endStep(shown));
  }

  private endStep(shown: ShownStep): void {
    if (this.curGuideDlg === shown.dialog) this.curGuideDlg = null;
    if (this.shown !== shown) return;
    this.shown = null;
    this.nextStep();
  }

  /** The element as it stands now, also when another has taken its place since the step began. */
  private findElement({ buttonID, buttonItemID }: Data.GuideStep): UIComponent | null {
    const registration = this.guideCompRegistList.get(buttonID);
    if (!registration || !this.enabled) return null;
    const element = registration.comp ?? callGetter(registration, buttonItemID);
    return isSeen(element) ? element : null;
  }

  // ---------------------------------------------------------------- what has run

  isModuleOpened(id: number): boolean {
    return this.moduleOpenGuide.has(id);
  }

  setModuleOpened(id: number): void {
    this.moduleOpenGuide.add(id);
  }

  readGuideInfo(): void {
    this.moduleOpenGuide.read(deviceStorage.get(moduleInfoKey()));
  }

  setTriggerFlag({ trigger, param }: GuideTrigger): void {
    const [id = 0] = param ?? [];
    if (taskKinds.includes(trigger)) {
      deviceStorage.set('guideInfo', `${gameGlobal.manager.player.openId}_${id}_${trigger}`);
    } else if (singleKinds.includes(trigger)) {
      this.setModuleOpened(id);
      deviceStorage.set(moduleInfoKey(), String(this.moduleOpenGuide));
    }
  }

  setRewardPlayed(id: number): void {
    if (!this.rewardGuide.includes(id)) this.rewardGuide.push(id);
  }

  isGuideWaitingPlot(plotId: number): boolean {
    this.plotIdxs ??= new Set(
      listTriggers()
        .map((id) => Data.getGuideTrigger(id))
        .filter((row) => row?.trigger === TriggerKind.MODULE)
        .map((row) => row!.param[0]!),
    );
    return this.plotIdxs.has(plotId);
  }

  // ---------------------------------------------------------------- events

  private onGuideEnabled(): void {
    this.enabled = true;
    if (this.curGuideDlg?.parent) this.curGuideDlg.fitStage();
  }

  private onGuideDisabled(): void {
    this.enabled = false;
  }

  private onOpenView(moduleKey: number): void {
    if (moduleKey) this.trigger(TriggerKind.VIEW_OPENED, [moduleKey]);
  }

  private onGuideFight(...values: number[]): void {
    this.trigger(TriggerKind.FIGHT, values);
  }

  private onModuleShown(moduleId: number): void {
    this.trigger(TriggerKind.MODULE_SHOWN, [moduleId]);
  }
}

function callGetter({ getComp }: GuideTargetRegistration, itemIndex: number): UIComponent | null {
  try {
    return getComp?.(itemIndex) ?? null;
  } catch {
    return null; // a list that is not filled yet
  }
}

const listTriggers = (): number[] =>
  Object.keys(Data.guideTriggers)
    .map(Number)
    .sort((a, b) => a - b);

function moduleInfoKey(): string {
  const { player } = gameGlobal.manager;
  return `moduleGuideInfo_${player.me.userId}_${player.serverIndex}`;
}
