import { Tween } from '#engine';
import { SceneMap } from '../../scene/map/SceneMap';
import { BattleEvent, battleEvents } from '../../shell/battleEvents';

const fadeMs = 500;

/** The world goes dark on the way to the next scene. It comes back with whatever battle begins. */
export function fadeSceneOut(then: () => void): void {
  const map = SceneMap.shared;
  if (!map) {
    then();
    return;
  }
  battleEvents.once(BattleEvent.BATTLE_BEGIN, map, fadeSceneIn);
  Tween.to(map, { alpha: 0 }, fadeMs, { replace: true, complete: then });
}

/** Also when no battle has come. */
export function fadeSceneIn(): void {
  if (SceneMap.shared) Tween.to(SceneMap.shared, { alpha: 1 }, fadeMs, { replace: true });
}
