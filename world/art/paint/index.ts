/*
 * Gathers the painters under names and turns a plain description of a picture into a canvas.
 * `paint` looks up the painter by name and runs it on a surface of the size asked for.
 * `paintComposition` is itself one of the painters and calls `paint` for each part, so
 * compositions can be nested. Types are derived from the table, so a new entry there is at once a
 * valid `Drawing`.
 */
import { paintBust } from '../figures/bust';
import { paintClip } from '../figures/clips/clips';
import { type Canvas, type Context, surface } from './basics/surface';
import { paintGround } from './ground/index';
import { paintRoad } from './ground/road';
import * as bars from './interface/bars';
import * as buttons from './interface/buttons';
import * as controls from './interface/controls';
import * as frames from './interface/frames';
import { paintBanner } from './marks/banner';
import { paintDie } from './marks/die';
import { paintExpression } from './marks/expression';
import { paintEmblem, paintIcon } from './marks/icons';
import { paintLettering } from './marks/lettering';
import { paintLogo } from './marks/logo';
import * as medals from './marks/medals';
import { paintMenuIcon, paintTabFace } from './marks/menuIcons';
import * as signs from './marks/signs';
import { paintWheel } from './marks/wheel';
import { paintCity } from './views/city';
import { paintGate, paintInkDrop } from './views/curtain';
import * as lights from './views/lights';
import { paintPortrait } from './views/portrait';
import { paintCloudlet, paintScenery } from './views/scenery';
import { paintPedestal } from './views/terrace';

/**
 * `never` for the options lets painters with quite different options fit this one type. Together
 * with `satisfies`, the table is checked without losing the exact type of each entry.
 */
type Painter = (context: Context, width: number, height: number, options: never) => void;

/** All that can be drawn, by name. */
export const painters = {
  screen: frames.paintScreen,
  panel: frames.paintPanel,
  parchment: frames.paintParchment,
  inset: frames.paintInset,
  frame: frames.paintFrame,
  slot: frames.paintSlot,
  plate: frames.paintPlate,
  ribbon: frames.paintRibbon,
  rule: frames.paintRule,
  button: buttons.paintButton,
  tab: buttons.paintTab,
  track: bars.paintTrack,
  filling: bars.paintFilling,
  input: frames.paintInput,
  shade: frames.paintShade,
  bottomBar: frames.paintBottomBar,
  roundButton: controls.paintRoundButton,
  checkBox: controls.paintCheckBox,
  redPoint: controls.paintRedPoint,
  sign: controls.paintSign,
  lettering: paintLettering,
  icon: paintIcon,
  emblem: paintEmblem,
  qualityFrame: frames.paintQualityFrame,
  tipBand: frames.paintTipBand,
  menuIcon: paintMenuIcon,
  tabFace: paintTabFace,
  banner: paintBanner,
  wheel: paintWheel,
  city: paintCity,
  rank: medals.paintRank,
  orb: medals.paintOrb,
  trigram: medals.paintTrigram,
  health: bars.paintHealth,
  groundShadow: lights.paintGroundShadow,
  alarm: lights.paintAlarm,
  bubble: signs.paintBubble,
  cloudlet: paintCloudlet,
  pedestal: paintPedestal,
  gate: paintGate,
  inkDrop: paintInkDrop,
  logo: paintLogo,
  ageSign: signs.paintAgeSign,
  notice: signs.paintNotice,
  packet: signs.paintPacket,
  tag: signs.paintTag,
  portrait: paintPortrait,
  scenery: paintScenery,
  ground: paintGround,
  road: paintRoad,
  composition: paintComposition,
  clip: paintClip,
  bust: paintBust,
  expression: paintExpression,
  die: paintDie,
} satisfies Record<string, Painter>;

type Painters = typeof painters;
type OptionsOf<K extends keyof Painters> = Parameters<Painters[K]>[3];

/** Tells all about a picture in plain data, so that any thread can draw it and the cache can know it again. */
export type Drawing = {
  /**
   * Builds one variant per painter and joins them into a union, so the name decides which options
   * are accepted. The options may be left out by type, yet painters such as `paintButton` unpack
   * them without a default, so drawings for those must carry them.
   */
  [K in keyof Painters]: { painter: K; width: number; height: number; options?: OptionsOf<K> };
}[keyof Painters];

/**
 * The cast is needed because the compiler cannot tie the options to the painter once both come out
 * of the union.
 */
export function paint({ painter, width, height, options }: Drawing): Canvas {
  return surface(width, height, (context) => painters[painter](context, width, height, options as never));
}

interface CompositionOptions {
  parts: readonly { x: number; y: number; drawing: Drawing }[];
  /** Repeats the edges of each part once around it, so that nothing of its neighbours shows when it is scaled. */
  bleed?: boolean;
}

/** Several pictures on one. */
function paintComposition(
  context: Context,
  _width: number,
  _height: number,
  { parts, bleed }: CompositionOptions,
): void {
  // Later parts cover earlier ones where they overlap.
  for (const { x, y, drawing } of parts) {
    const picture = paint(drawing);
    // Each strip is one point wide and lies just outside the part; the corners stay empty. A part
    // at x 10 with width 20 fills 9 to 30 including strips, so a neighbour with its own strip must
    // start at 32 or later.
    if (bleed) {
      const { width, height } = picture;
      context.drawImage(picture, 0, 0, width, 1, x, y - 1, width, 1);
      context.drawImage(picture, 0, height - 1, width, 1, x, y + height, width, 1);
      context.drawImage(picture, 0, 0, 1, height, x - 1, y, 1, height);
      context.drawImage(picture, width - 1, 0, 1, height, x + width, y, 1, height);
    }
    context.drawImage(picture, x, y);
  }
}
