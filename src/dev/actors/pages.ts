/*
 * Builds the pages of the actor gallery, from a cast of figures to a crowd and portraits. A page
 * places its figures relative to the screen's corner and leaves their animation to the cast's
 * ticker. Pages that need timers start them through `every` and return what stops them; the dialog
 * calls that before it clears the map, so no timer reaches a figure that is gone.
 */
import { Data } from '#data';
import { type DisplayNode, now, timers } from '#engine';
import { ActorSkillView } from '../../scene/actor/ActorSkillView';
import { ActorType } from '../../scene/actor/ActorType';
import type { ActorView } from '../../scene/actor/ActorView';
import { AvatarView } from '../../scene/actor/AvatarView';
import { MiniTravelRoleView } from '../../scene/actor/MiniTravelRoleView';
import { MotionIds } from '../../scene/actor/motions';
import { NpcMarkState } from '../../scene/actor/NpcFunctionRegistry';
import { CombatTips, type TipActor } from '../../scene/effect/CombatTips';
import { DamageType } from '../../scene/effect/effectCodes';
import { SceneLayer } from '../../scene/types';
import { bodiesOf, type Cast } from './cast';
import { showCrowd } from './crowd';
import { playEffect } from './playEffect';

/**
 * What a page gets to draw with. The map is scrolled, so positions must start from `left` and
 * `top` to be on the screen.
 */
export interface Stage {
  /** Map pixels of the screen's corner. */
  left: number;
  top: number;
  cast: Cast;
}

/** Each shows itself and may answer what ends it. */
type Page = (stage: Stage) => (() => void) | undefined;

/**
 * Pairs a view with the type code that the combat numbers take: below, 1 goes with the role, 8
 * with the partner and 0 with monsters.
 */
const actor = (actorView: ActorView, actorType: number): TipActor => ({ actorView, actorType });

/**
 * Runs the action at once with round 0, then once per interval with 1, 2 and so on. The owner
 * object is new for each call, so the function returned stops just this loop.
 */
function every(intervalMs: number, action: (round: number) => void): () => void {
  const owner = {};
  let round = 0;
  const step = (): void => action(round++);
  step();
  timers.loop(intervalMs, owner, step);
  return () => timers.clearAll(owner);
}

const showCast: Page = ({ left, top, cast }) => {
  // A grid of four by four: column 3, row 3 is at left + 544 and top + 1010.
  const at = (column: number, row: number, dir = 4) => ({
    x: left + 40 + column * 168,
    y: top + 260 + row * 250,
    dir,
  });
  const hero = cast.role(at(0, 0), '云中君', { body: 1005, weapon: 3005, wings: 1005 });
  hero.getHeadBar()!.isMain = true;
  hero.setGuidName('青云盟');
  hero.setVipHeadIcon(7);
  hero.setEnergy(60, 100);
  hero.haloId = 1;
  hero.getHeadBar()!.setPowrIcon(1);
  hero.getHeadBar()!.setTitle('ani.d/title/1.json');
  const other = cast.role(at(1, 0, 3), '白露未晞', { body: 2003, weapon: 3003, job: 2 });
  other.setGuidName('听雪楼');
  other.setHpColor(1);
  other.setHp(6000, 10000);
  other.addLockMovieClip();
  const rider = cast.role(at(2, 0, 5), '御风而行', { body: 1009, weapon: 3009 });
  rider.flyWheelId = 1;
  const statue = cast.role(at(3, 0, 4), '石像', { body: 2010, weapon: 3010 });
  statue.setGray(true);

  // A table with fewer than four bodies leaves 0 for the rest.
  const [first = 0, second = 0, third = 0, fourth = 0] = bodiesOf('npc');
  cast.npc(at(0, 1), first, '城主', 1).setMark(NpcMarkState.ACCEPT);
  cast.npc(at(1, 1, 3), second, '铁匠', 2).setMark(NpcMarkState.FINISH);
  cast.npc(at(2, 1, 5), third, '药师').setMark(NpcMarkState.LOCK);
  cast
    .npc(at(3, 1, 5), fourth, '说书人')
    .addChatPop('话说三百年前，神殿的灯火<font color="#ffd45a">一夜尽灭</font>……');

  // The indexes below go up to 49, so the monster table needs at least fifty bodies.
  const bodies = bodiesOf('monster');
  cast.monster(at(0, 2, 3), bodies[2]!).setHp(123_456, 400_000);
  cast.monster(at(1, 2, 2), bodies[11]!).setMark(NpcMarkState.LOCK);
  const boss = cast.monster(at(2, 2, 4), bodies[49]!, 1.5);
  const burning = cast.monster(at(3, 2, 6), bodies[17]!);
  playEffect(8, burning, burning);
  burning.setRed(true);
  cast.partner(at(0, 3, 3), bodies[20]!, '伙伴').setEnergy(80, 100);
  cast.pet(at(1, 3, 3), 1000, '灵宠');
  cast.pet(at(2, 3, 5), 1003, '灵宠');
  playEffect(7, boss, boss);
  const runner = cast.role(at(2, 3, 2), '疾行', { body: 1002, weapon: 3002 });
  runner.motion = MotionIds.run;
  runner.addAfterImage();
  const start = runner.x + 60;
  // Moves 8 pixels per step and starts over after 240, which is 30 steps or about a second. From
  // left + 436 the runner gets as far as left + 668, still within the 720 of the screen.
  const endRun = every(33, (round) => runner.translateTo(start + ((round * 8) % 240), runner.y));
  const endShow = every(3000, () => hero.addChangeEquipEffect());
  return () => {
    endRun();
    endShow();
  };
};

const motions = ['stand', 'walk', 'run', 'attack', 'skill', 'onhit', 'dead'] as const;

const showMotions: Page = ({ left, top, cast }) => {
  // One column for each of the eight directions, one row for each motion: 56 figures. Even rows
  // show monsters with bodies 2, 4, 6 and 8 of the table, odd rows a role.
  for (let dir = 0; dir < 8; dir++) {
    motions.forEach((name, row) => {
      const place = { x: left + 8 + dir * 88, y: top + 150 + row * 150, dir };
      const view =
        row % 2
          ? cast.role(place, '', { body: 1005, weapon: 3005, wings: 1005 })
          : cast.monster(place, bodiesOf('monster')[row + 2]!);
      view.enableHeadBar(false);
      view.motion = MotionIds[name];
    });
  }
  // The ticker keeps the figures moving, so there is no timer to stop.
  return undefined;
};

const showEffects: Page = ({ left, top, cast }) => {
  const ids = Object.keys(Data.skillEffects).map(Number);
  const pairs = ids.map((id, index) => {
    // Three pairs to a row: index 4 falls in column 1, row 1, at left + 250 and top + 355. The
    // caster bears the effect's id as its name, and the target stands 120 pixels to its right.
    const [column, row] = [index % 3, Math.floor(index / 3)];
    const place = { x: left + 20 + column * 230, y: top + 190 + row * 165 };
    const from = cast.role({ ...place, dir: 2 }, String(id), { body: 1003, weapon: 3003 });
    const to = cast.monster({ x: place.x + 120, y: place.y, dir: 6 }, bodiesOf('monster')[12]!);
    to.enableHeadBar(false);
    from.setHpVisible(false);
    return { id, from, to };
  });
  return every(1600, () => {
    for (const { id, from, to } of pairs) {
      // Takes away what the last round may have left on the target, so that a lasting effect
      // starts afresh.
      to.delBuffEffect(id);
      from.motion = MotionIds.attack;
      // Back to standing after the blow, so that the next round's attack is a change of motion
      // again.
      from.motionEndHandler = () => {
        from.motion = MotionIds.stand;
      };
      playEffect(id, from, to);
    }
  });
};

const showNumbers: Page = ({ left, top, cast }) => {
  const at = (column: number, row: number) => ({ x: left + 60 + column * 210, y: top + 240 + row * 240 });
  const me = actor(cast.role(at(0, 0), '自己', { body: 1005 }), 1);
  const mate = actor(cast.partner(at(1, 0), bodiesOf('monster')[20]!, '伙伴'), 8);
  const foe = (column: number, row: number): TipActor =>
    actor(cast.monster(at(column, row), bodiesOf('monster')[0]!), 0);
  // The first two places of the grid belong to role and partner, so foe 0 starts at place 2 and
  // foe 10 stands in column 0, row 4. The eleven names below take the foes in this order, one for
  // each kind of number.
  const foes = Array.from({ length: 11 }, (_, index) => foe((index + 2) % 3, Math.floor((index + 2) / 3)));
  const [normal, critical, block, cut, partnerHit, partnerCritical, named, dodge, press, fast, slow] = foes;
  return every(1400, (round) => {
    // The index runs from 1005 to 1009 and then starts again, for the number that names a skill.
    const skill = { idx: 1005 + (round % 5) };
    // The first figure is the one the number belongs to, the second its cause. Damage is negative;
    // the partner's 150 without a cause is a gain.
    CombatTips.blood(me, foes[0], -1234);
    CombatTips.blood(mate, null, 150);
    CombatTips.blood(normal!, me, -8642);
    CombatTips.blood(critical!, me, -123_456, DamageType.CRITICAL);
    CombatTips.blood(block!, me, -77, DamageType.BLOCK);
    CombatTips.blood(cut!, me, -500);
    CombatTips.blood(cut!, me, -88, DamageType.CUT);
    CombatTips.blood(partnerHit!, mate, -321);
    CombatTips.blood(partnerCritical!, mate, -9999, DamageType.CRITICAL);
    CombatTips.blood(named!, me, -65_432, DamageType.NORMAL, skill);
    CombatTips.createBmpTips(dodge!, 'tips/text_dodge_d.png');
    CombatTips.createBmpTips(press!, 'tips/text_press_d.png', 0.7, 500, true, true);
    CombatTips.onFlyTipForTortoiseRace(fast!, 35);
    CombatTips.onFlyTipForTortoiseRace(slow!, -20);
    normal!.actorView && (normal!.actorView as ActorView).playHitEffect();
    (me.actorView as ActorView).setHp(50 + (round % 5) * 10, 100 + (now() % 2));
  });
};

/** As in screens: portraits, the figures of the travel board, and skills one after another. */
const showPortraits: Page = ({ left, top, cast }) => {
  const layer = cast.map.getLayer(SceneLayer.TOP)!;
  // Adds a node straight to the map's top layer, outside the cast, and returns it with its own
  // type so that the calls can be chained.
  const place = <Node extends DisplayNode>(node: Node, x: number, y: number, scale = 1): Node =>
    layer.addChild(Object.assign(node, { x: left + x, y: top + y, scaleX: scale, scaleY: scale }));
  place(new AvatarView(), 130, 420, 1.6).show(1005, 3005, 1005, 0, 1, 0, MotionIds.show);
  place(new AvatarView(), 360, 420, 1.6).show(2008, 3008, 0, 1, 1, 0, MotionIds.show);
  const mate = place(new AvatarView(), 590, 420, 1.6);
  // Set before `show`, because the body that follows is from the monster table and not a role's.
  mate.type = ActorType.PARTNER;
  mate.show(bodiesOf('monster')[20]!, 0, 0, 0, 1, 0, MotionIds.show);

  const traveller = place(new MiniTravelRoleView(ActorType.ROLE), 130, 640);
  traveller.bodyId = 1003;
  traveller.addHeadBar(layer);
  traveller.setName('行者');
  // Moves to the spot where it already stands: `place` assigned x and y before there was a head
  // bar.
  traveller.translateTo(traveller.x, traveller.y);
  traveller.play();

  const preview = place(new ActorSkillView(), 330, 800);
  preview.show(1007, 3007);
  const skills = [1002, 1003, 1004, 1006, 1007, 1009];
  let next = 0;
  // Hands itself on as the callback, so the end of one skill starts the next; the remainder leads
  // from the sixth back to the first.
  const perform = (): void => preview.playSkill(skills[next++ % skills.length]!, perform);
  perform();
  return undefined;
};

/**
 * The order is that of the tab labels in the dialog's layout, as the selected index picks the
 * page. A new page needs a label at the same position.
 */
export const pages: readonly Page[] = [
  showCast,
  showMotions,
  showEffects,
  showNumbers,
  showCrowd,
  showPortraits,
];
