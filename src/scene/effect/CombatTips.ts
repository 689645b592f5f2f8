/*
 * Starts the numbers and pictures that float off an actor's body centre. `blood` picks a style and
 * leaves the rest to `popUp`, which waits for the font before it looks for the actor's view and
 * starts one of two flights. The other two entry points place their tip at once, so they need a
 * view when they are called.
 */
import { Ease, type Point } from '#engine';
import { formatWanYi } from '../../shell/text/numberTexts';
import type { SceneFigure } from '../types';
import { BitmapFontNumber } from './BitmapFontNumber';
import { ClipFontNumber } from './ClipFontNumber';
import { DamageType } from './effectCodes';
import { type HurtData, hurtStyle } from './hurtStyle';
import { TipImage } from './TipImage';

/** An actor as its tips see it. */
export interface TipActor {
  readonly actorType: number | undefined;
  readonly actorView: SceneFigure | null;
}

const raceCharacters = '0123456789+-.万亿';

/** Numbers and words that float up from fighters. */
export class CombatTips {
  /** Damage is below 0, healing above. */
  static blood(
    target: TipActor,
    attacker: TipActor | null | undefined,
    value: number,
    damageType: number = DamageType.NORMAL,
    skill?: { readonly idx: number } | null,
  ): void {
    // Rounds down, not toward zero: -0.5 still shows as 1 damage, while 0.5 becomes 0 and shows
    // nothing.
    const whole = Math.floor(value);
    if (!whole) return;
    const style = hurtStyle(whole, damageType, target.actorType, attacker?.actorType, skill?.idx);
    void popUp(target, signed(whole), style, damageType === DamageType.CUT ? -30 : 0);
  }

  /** Rises over the actor; with `isBelow` from its legs, with `pops` it jumps up in place. */
  static createBmpTips(
    actor: TipActor,
    path: string,
    scale = 0.7,
    durationMs = 500,
    isBelow = false,
    pops = false,
  ): TipImage | null {
    const view = actor.actorView;
    if (!view) return null;
    const tip = TipImage.create(path);
    const { x, y } = view.getBodyCenter();
    const { modelHeight } = view;
    tip.x = x;
    // With a model 100 high and a picture 40 high at scale 0.7, the tip stands 50 + (14 + 15) = 79
    // above the body centre.
    tip.y = y + modelHeight * (isBelow ? 0.35 : -0.5) - (tip.imageHeight * scale * 0.5 + 15);
    tip.scaleX = tip.scaleY = pops ? 3 * scale : scale;
    if (pops) {
      // Starts at three times the wanted scale and shrinks to 0.8 of it; here `durationMs` is the
      // length of the fade, not of the movement.
      tip.start({ moveMs: 300, scale: 0.8 * scale, ease: Ease.backInOut, fadeAtMs: 700, fadeMs: durationMs });
    } else {
      tip.start({ moveMs: durationMs, y: isBelow ? -modelHeight : -60, fadeAtMs: durationMs });
    }
    return tip;
  }

  /** A racer became faster or slower. */
  static onFlyTipForTortoiseRace(actor: TipActor, value: number): void {
    const whole = Math.floor(value);
    const view = actor.actorView;
    if (!whole || !view) return;
    const isFaster = whole > 0;
    const color = isFaster ? 'green' : 'red';
    const tip = ClipFontNumber.create(raceCharacters);
    tip.setFontData(`tortoiseRace/${color}Num.png`, 1, `tortoiseRace/txt_sudu_${color}.png`);
    // Need not wait for the files: the tip keeps the text and lays it out when they have come.
    tip.text = signed(whole);
    tip.scaleX = tip.scaleY = isFaster ? 1 : 0.6;
    const { x, y } = view.getBodyCenter();
    tip.x = x;
    tip.y = y - 14;
    tip.start({ delayMs: 100, moveMs: 1200, y: isFaster ? -91 : 89, ease: Ease.quarticOut, fadeAtMs: 1200 });
  }
}

function signed(value: number): string {
  return (value > 0 ? '+' : '-') + formatWanYi(Math.abs(value));
}

/**
 * Shared by all calls of `popUp`. That works because it is filled and read with no `await` in
 * between.
 */
const place: Point = { x: 0, y: 0 };

async function popUp(target: TipActor, text: string, style: HurtData, offsetY: number): Promise<void> {
  const tip = BitmapFontNumber.create(style.fontRes);
  await tip.setFontData(style.scaleNum, style.imageRes, style.imageScale, style.fontOffsetX);
  // Read only after the wait, since the actor can lose its view while the files load; the tip is
  // then stopped without having been shown a text.
  const view = target.actorView;
  if (!view) {
    tip.stop();
    return;
  }
  tip.text = text;
  view.getBodyCenter(false, place);
  tip.x = place.x;
  tip.y = place.y + offsetY;
  // A style with a font offset is what marks a skill number here; an offset of 0 takes the flight
  // for common damage.
  if (style.fontOffsetX) dropSkill(tip);
  else dropDamage(tip);
}

/** Flies to the side, so that the next number does not hide it. */
function dropDamage(tip: BitmapFontNumber): void {
  // The width is known only once the text has been laid out, so this must follow the setting of
  // `text`.
  tip.pivotX = Math.trunc(tip.width / 2);
  tip.x += 20;
  tip.y -= 30;
  const aside = 60 + Math.random() * 40;
  tip.start({ moveMs: 530 + Math.random() * 150, x: aside, y: -60, fadeAtMs: 600, fadeMs: 200 });
}

function dropSkill(tip: BitmapFontNumber): void {
  tip.pivotX = 0.6 * tip.width;
  tip.x -= 30;
  tip.y -= 10;
  tip.scaleX = tip.scaleY = 2;
  tip.start({ moveMs: 300, x: 10, y: -80, scale: 0.9, fadeAtMs: 900, fadeMs: 200 });
}
