/*
 * Loads the list of carts while the view is awake and hands it to the scene, which draws and moves
 * them. Waking clears the scene and starts the first load and a repeating one; the answer comes
 * back as an event and either builds the road or renews it. The list of prey slides over the road
 * on demand, and while it is there the repeated load pauses. Sleeping stops the timer and clears
 * the road.
 */
import { type Box, type Label, Tween } from '#engine';
import type { AniView } from '../../../base/component/AniView';
import type { Button } from '../../../base/component/Button';
import { View } from '../../../base/View';
import { BattleEvent, battleEvents } from '../../../shell/battleEvents';
import { eventBus, GameEvent } from '../../../shell/eventBus';
import { gameGlobal } from '../../../shell/gameGlobal';
import { EscortRobListView } from './EscortRobListView';
import { EscortSceneView } from './EscortSceneView';

/** Others come and go while one looks. */
const renewAfterMs = 20_000;
/**
 * The list starts at y 705, just below its window, and slides to 0; the scrollRect of the same
 * size cuts off what is still outside.
 */
const list = { width: 590, height: 705, slideMs: 300 } as const;

/** All carts on the road, and a list of those that one can rob. */
export class EscortRobView extends View {
  override _modelEvents = [
    {
      dispatcher: eventBus,
      events: [
        GameEvent.ESCORT_INFO_LOAD,
        GameEvent.ESCORT_LIST_LOAD,
        GameEvent.ESCORT_REMOVE_CAR,
        GameEvent.ESCORT_SPEED_UPDATE,
        GameEvent.NET_RECONNECTED,
      ],
    },
    { dispatcher: battleEvents, events: [BattleEvent.BATTLE_BEGIN] },
  ];
  declare boxRoad: Box;
  declare boxList: Box;
  declare btnCarList: Button;
  declare lblRemainCount: Label;
  declare aniUp: AniView;
  declare aniDown: AniView;

  private readonly scene = new EscortSceneView();
  private listView: EscortRobListView | null = null;

  protected override onCreate(): void {
    this.boxRoad.addChild(this.scene);
    this.boxList.scrollRect = { x: 0, y: 0, width: list.width, height: list.height };
    this.onEscortInfoLoad();
  }

  awaken(): void {
    // An empty scene makes the next answer build the road anew, with its opening move to the
    // target cart, instead of renewing what is there.
    this.scene.clearAll();
    this.load();
    this.timerLoop(renewAfterMs, this.renew);
  }

  sleep(): void {
    this.clearTimer(this.renew);
    this.scene.clearAll();
  }

  /** Nothing may change its place below the finger that chooses from the list. */
  private renew(): void {
    // A list that has a parent is on screen or still sliding, so both cases hold the load back.
    if (this.displayed && !this.listView?.parent) this.load();
  }

  private load(): void {
    gameGlobal.manager.escort.reqEscortListInfo().catch(() => {}); // the next connection brings it
  }

  onNetReconnected(): void {
    if (this.displayed) this.awaken();
  }

  /** He is back from a robbery that was refused: the cart isn't what it seemed. */
  onBattleBegin(): void {
    if (this.displayed) this.load();
  }

  /** A new day brings new tries. */
  onEscortInfoLoad(): void {
    const tries = gameGlobal.manager.escort.robsToday;
    this.lblRemainCount.text = tries ? `${tries.left}/${tries.total}次` : '';
  }

  onEscortListUp(): void {
    const { escort } = gameGlobal.manager;
    // Building resets the place of the road; renewing leaves it where the player has moved it.
    if (this.scene.isEmpty) this.scene.refreshView(escort.getLineMap());
    else this.scene.renewView(escort.getLineMap());
    // Inside spAni the animation is shifted against the road and so keeps its place in the window.
    this.scene.mapView.spAni.addChild(this.aniUp);
    for (const animation of [this.aniUp, this.aniDown]) {
      animation.visible = escort.isDoubleTime;
      if (escort.isDoubleTime) animation.play();
      else animation.stop();
    }
  }

  onEscortRemoveCar(userId: number): void {
    this.scene.removeActorObj(userId);
  }

  onEscortSpeedUpdate(userId: number): void {
    this.scene.escortSpeedUpdate(userId);
  }

  protected onBtnCarListClick(): void {
    // Made at the first tap and kept for later ones. Its parent tells whether it is open.
    const view = (this.listView ??= new EscortRobListView());
    if (!view.parent) {
      this.btnCarList.label = '关闭列表';
      this.boxList.addChild(view).y = list.height;
      view.initView();
      this.boxList.visible = true;
      Tween.to(view, { y: 0 }, list.slideMs, { replace: true });
      return;
    }
    // The list stays attached until the slide has ended. A tap during the slide therefore starts
    // the closing again and doesn't open a second time.
    const complete = (): void => {
      view.removeSelf();
      this.boxList.visible = false;
      this.btnCarList.label = '镖车列表';
    };
    Tween.to(view, { y: list.height }, list.slideMs, { replace: true, complete });
  }

  override destroy(destroyChildren = true): void {
    if (this.destroyed) return;
    this.scene.destroy();
    // A closed list is no child of this view, so destroying the children wouldn't reach it.
    this.listView?.destroy();
    super.destroy(destroyChildren);
  }
}
