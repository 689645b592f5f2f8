/*
 * Turns a row of the skill-effect table into started clips. `playEffect` gathers the row's offset
 * and angle and the caller's settings in one `Play`, branches on the row's type, and the create
 * methods read that object to make, place and start their clips, which then run and end by
 * themselves. If the actor that a branch needs is null, nothing is shown. Angles are in degrees, 0
 * to the right and growing clockwise, as y runs downward.
 */
import type { Data } from '#data';
import type { DisplayNode, Point } from '#engine';
import { CELL_WIDTH } from '../map/cells';
import { DIR_DX, DIR_DY } from '../map/directions';
import type { SceneFigure } from '../types';
import type { EffectParams } from './EffectParams';
import { EffectType } from './effectCodes';
import { FlyEffectClip } from './FlyEffectClip';
import { noSkill, Place } from './SkillEffectClip';
import { SplashEffectClip } from './SplashEffectClip';

/** A row's `subType`, for flying effects and for those on the launcher. */
const Flight = { FAN: 1, RING: 2 } as const;
const twins = 3;
/** A row's `direction`. */
const Turn = { WITH_LAUNCHER: 1, TOWARD_TARGET: 2 } as const;
/** The skill's target type for effects that play on the target after all. */
const friendly = 3;

/** Degrees beside the aim. */
const FlyAngles = [-30, -10, 10, 30];
const fan = { x: 20, y: -50, lead: 50, distance: 600 };
const ring = { x: 50, y: -10, count: 8, distance: 500 };
const shotMs = 840;
/** Until its actor gives it up. */
const endlessMs = 1e9;
const degrees = 180 / Math.PI;

/** What all clips of one play have in common. */
interface Play {
  row: Data.SkillEffect;
  params: EffectParams;
  playRatio: number;
  flightMs: number;
  skillId: number;
  container: DisplayNode | null;
  /** Degrees. */
  angle: number;
  offsetX: number;
  offsetY: number;
}

/** Shows a row of the skill-effect table: on an actor, around it, or on its way to another. */
export class EffectFactory {
  /**
   * `flightTime` is that of a single projectile in ms. A `hitEffect` on a target follows no rules of the skill.
   * Clips go into the container, if there is one, and else onto the map.
   */
  static playEffect(
    row: Data.SkillEffect | null | undefined,
    params: EffectParams,
    playRatio = 1,
    flightTime = 0,
    skillId = noSkill,
    hitEffect = false,
    container: DisplayNode | null = null,
  ): void {
    if (!row) return;
    const { curFromActor: launcher, curTargetActor: target, launcherDir, targetType } = params;
    const [offsetX = 0, offsetY = 0] = row.effectOffset ?? [];
    // Splash clips are placed from the lower end of the model, so these two z-orders take half the
    // target's height off again. With a target 120 high and a row offset of 10, the sum is 10 - 60
    // = -50, and the splash adds 60: the clip lies 10 below the body centre. All other cases lie 5
    // below the lower end, plus the row's offset.
    const isAtBody = (row.zorder === 1 || row.zorder === 3) && target;
    const play: Play = {
      row,
      params,
      playRatio,
      flightMs: flightTime,
      skillId,
      container,
      angle: row.direction === Turn.TOWARD_TARGET ? angleBetween(launcher, target) : 0,
      offsetX,
      offsetY: offsetY + (isAtBody ? -target.modelHeight / 2 : 5),
    };
    switch (row.type) {
      case EffectType.ON_TARGET: {
        // Changes the shared `play` before the clip is made from it; later the clip would already
        // have its rules.
        if (hitEffect) play.skillId = noSkill;
        EffectFactory.createSplashEffect(play, target, launcherDir ?? launcher?.dir ?? 0);
        break;
      }
      case EffectType.ON_LAUNCHER: {
        // The target replaces the launcher only if there is one; the direction then falls back to
        // that of the chosen actor as well.
        const actor = targetType === friendly && target ? target : launcher;
        const clip = EffectFactory.createSplashEffect(play, actor, launcherDir ?? actor?.dir ?? 0);
        if (!clip || row.subType !== twins) break;
        const twin = EffectFactory.createSplashEffect(play, actor, launcherDir ?? actor?.dir ?? 0);
        // The second clip is the mirror image of the first, so that the pair opens to both sides
        // of the actor.
        if (twin) twin.scaleX = -clip.scaleX;
        break;
      }
      case EffectType.FLYING:
        if (row.subType === Flight.FAN) EffectFactory.createSpecialEffect(play);
        else if (row.subType === Flight.RING) EffectFactory.createEightDirEffect(play);
        else EffectFactory.createFlyEffect(play);
        break;
      case EffectType.LOOPING:
        EffectFactory.createBuffEffect(play);
        break;
    }
  }

  private static createSplashEffect(
    play: Play,
    actor: SceneFigure | null,
    launcherDir: number,
  ): SplashEffectClip | null {
    if (!actor) return null;
    const { row, params, playRatio, skillId, container, angle, offsetX, offsetY } = play;
    const clip = SplashEffectClip.create(
      skillId,
      playRatio,
      row.idx,
      params.effectIndex,
      directionOf(play),
      launcherDir,
    );
    // The same condition as in the clip's `start`: a clip that is added to the actor itself asks
    // for the centre with `true`, the others without.
    const { x, y } = actor.getBodyCenter(row.zorder === Place.WITH_ACTOR);
    clip.rotation = angle;
    clip.local(x + offsetX, y + actor.modelHeight / 2 + offsetY);
    clip.start(actor, row.zorder, 0, container);
    return clip;
  }

  /** Moves with the target until the target gives it up. */
  private static createBuffEffect(play: Play): SplashEffectClip | null {
    const { row, params, playRatio, skillId, angle, offsetX, offsetY } = play;
    const target = params.curTargetActor;
    if (!target) return null;
    const clip = SplashEffectClip.create(skillId, playRatio, row.idx, params.effectIndex, directionOf(play));
    // On its own, -1 would hold the last frame. The frames go round because `start` also gets a
    // duration: while an end time is set, a finished pass begins again at frame 1.
    clip.loopCount = -1;
    clip.local((target.bodyPart?.x ?? 0) + offsetX, (target.bodyPart?.y ?? 0) + offsetY);
    // Only there it moves along and can be found again.
    clip.start(target, Place.WITH_ACTOR, endlessMs);
    clip.rotation = angle;
    return clip;
  }

  private static createFlyEffect(play: Play): void {
    const { row, params, container, flightMs } = play;
    const { curFromActor: launcher, curTargetActor, distance } = params;
    if (!launcher) return;
    // A launcher that aims at itself would give a flight of no length, so it counts as having no
    // target and the projectile flies `distance` ahead.
    const target = curTargetActor === launcher ? null : curTargetActor;
    const dx = DIR_DX[launcher.dir] ?? 0;
    const dy = DIR_DY[launcher.dir] ?? 0;
    const isAtFeet = row.zorder === 2 || row.zorder === 4;
    const start = launcher.getBodyCenter();
    // Begins half a cell ahead of the launcher. Without a target the end is reckoned from this
    // moved point, so the full `distance` is still flown.
    start.x += (dx * CELL_WIDTH) / 2;
    const end = target?.getBodyCenter() ?? { x: start.x + dx * distance, y: start.y + dy * distance };
    // Both ends go down by half a model height, each by that of its own actor; without a target
    // the launcher's height serves for both, which keeps the flight parallel to its direction.
    if (isAtFeet) {
      start.y += launcher.modelHeight / 2;
      end.y += (target ?? launcher).modelHeight / 2;
    }
    const clip = createProjectile(play, start);
    // On a level flight the picture is not turned but mirrored if it goes left, so it never stands
    // on its head. From (0, 0) to (100, 100) it turns by 45 degrees.
    const turns = row.direction === Turn.TOWARD_TARGET && end.y !== start.y;
    clip.rotation = turns ? Math.atan2(end.y - start.y, end.x - start.x) * degrees : 0;
    if (!turns && end.x <= start.x) clip.scaleX = -Math.abs(clip.scaleX);
    clip.to(end, flightMs);
    clip.start(null, row.zorder, 0, container);
  }

  /**
   * The flight lasts `shotMs` whatever the distance, so a longer way means a faster projectile.
   * The picture turns only for rows that aim at the target; the path follows `angle` in either
   * case.
   */
  private static createFlyEffectDistance(
    play: Play,
    origin: Point,
    distance: number,
    angle: number,
  ): FlyEffectClip {
    const { row, container } = play;
    const clip = createProjectile(play, origin);
    clip.rotation = row.direction === Turn.TOWARD_TARGET ? angle : 0;
    clip.to(along(origin, angle, distance), shotMs);
    clip.start(null, row.zorder, 0, container);
    return clip;
  }

  /** Four projectiles toward the target, or ahead. */
  private static createSpecialEffect(play: Play): void {
    const { curFromActor: launcher, curTargetActor: target } = play.params;
    if (!launcher) return;
    // A launcher that looks to the right (direction 2) without a target has aim 0, and its four
    // projectiles leave at -30, -10, 10 and 30 degrees.
    const aim = target && target !== launcher ? angleBetween(launcher, target) : angleOfDirection(launcher);
    // All four share this origin: for aim 0 it is 20 + 50 = 70 to the right of the launcher and 50
    // above it.
    const origin = along({ x: launcher.x + fan.x, y: launcher.y + fan.y }, aim, fan.lead);
    for (const angle of FlyAngles)
      EffectFactory.createFlyEffectDistance(play, origin, fan.distance, aim + angle);
  }

  private static createEightDirEffect(play: Play): void {
    const launcher = play.params.curFromActor;
    if (!launcher) return;
    const origin = { x: launcher.x + ring.x, y: launcher.y + ring.y };
    for (let shot = 0; shot < ring.count; shot++) {
      // A full circle in steps of 45 degrees, from 0 to 315; neither the target nor the launcher's
      // direction plays a part.
      EffectFactory.createFlyEffectDistance(play, origin, ring.distance, (shot * 360) / ring.count);
    }
  }
}

/**
 * Leaves the clip placed but not started, so that the caller can still set rotation, mirroring and
 * goal. The drawn direction is fixed at 0, as projectiles are aimed by rotation.
 */
function createProjectile({ row, params, playRatio, skillId }: Play, { x, y }: Point): FlyEffectClip {
  const clip = FlyEffectClip.create(skillId, playRatio, row.idx, params.effectIndex, 0);
  clip.local(x, y);
  return clip;
}

/**
 * Rows of the other kinds use drawing 0, and a launcher that is null counts as direction 0.
 */
function directionOf({ row, params }: Play): number {
  return row.direction === Turn.WITH_LAUNCHER ? (params.curFromActor?.dir ?? 0) : 0;
}

/**
 * Direction 0 is up (-90 degrees), and each step turns 45 degrees clockwise: 2 is right (0), 4 is
 * down (90).
 */
const angleOfDirection = ({ dir }: SceneFigure): number => 45 * dir - 90;

/** Without a way between them, where the one there is looks. */
function angleBetween(from: SceneFigure | null, to: SceneFigure | null): number {
  if (from && to) return Math.atan2(to.y - from.y, to.x - from.x) * degrees;
  const actor = from ?? to;
  return actor ? angleOfDirection(actor) : 0;
}

/**
 * Dividing by `degrees` gives radians. An angle of 90 and a distance of 50 lead straight down, to
 * y + 50.
 */
function along({ x, y }: Point, angle: number, distance: number): Point {
  return { x: x + distance * Math.cos(angle / degrees), y: y + distance * Math.sin(angle / degrees) };
}
