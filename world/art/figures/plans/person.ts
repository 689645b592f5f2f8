/*
 * Builds a human-like figure as one Solid from a look (sizes, colours, gear) and a pose (angles
 * and offsets). buildPerson makes a Person, whose constructor does the whole work: it chains
 * matrices from the ground to hips, chest and neck and hands them to the add methods, which hang
 * shapes on them. A joint starts from its parent's matrix, so a lean or twist of the chest carries
 * arms, cape and wings along. The layer picks which parts go into the Solid, while hips and chest
 * are worked out the same way for each layer. The figure's right is side -1 and negative x; its
 * front is positive z.
 */
import { darken } from '../../paint/basics/color';
import { chain, type Matrix, move, stretch, turnX, turnY, turnZ, type Vector } from '../solid/Matrix';
import { type Material, Solid } from '../solid/Solid';
import { ball, lathe, limb, plate, surface, tube } from '../solid/shapes';
import { Head } from './Head';
import { Paints } from './Paints';
import { type WeaponKind, weapons } from './weapons';

/** Degrees: forward and outward at the joint, then the bend of elbow or knee. */
export type Limb = readonly [forward: number, outward: number, bend: number];

export interface PersonPose {
  /** Points that the hips rise or sink. */
  rise: number;
  /** Degrees that the upper body leans forward and turns to its left. */
  lean: number;
  twist: number;
  nod: number;
  rightArm: Limb;
  leftArm: Limb;
  rightLeg: Limb;
  leftLeg: Limb;
  /** Degrees that the weapon is turned in the hand; 0 points forward. */
  grip: number;
  /** Degrees that the whole figure falls backward. */
  fall: number;
  /** How far cloth and hair stream backward (0 hangs), and where their waves are (0 to 1). */
  stream: number;
  wave: number;
}

export interface PersonLook {
  /** 1 is 120 points from sole to crown. */
  height?: number;
  bulk?: number;
  /** Thinner without another place of the joints, so that gear fits men and women. */
  slim?: number;
  headSize?: number;
  skin: string;
  head?: 'face' | 'skull' | 'mask' | 'none';
  eyes?: string;
  hair?: string;
  hairStyle?: 'topknot' | 'long' | 'buns' | 'wild' | 'bald' | 'tail';
  beard?: string;
  hat?: 'helmet' | 'plume' | 'straw' | 'official' | 'crown' | 'hood' | 'flower' | 'leaves' | 'horns' | 'cap';
  hatColor?: string;
  /** Robe or jacket; the skirt ends at the knees (0.5) or the feet (1). */
  cloth: string;
  lining?: string;
  /**
   * At 0 or less no skirt is drawn. Below the usual 0.5 the thighs take the colour of the trousers
   * instead of the cloth.
   */
  skirt?: number;
  trousers?: string;
  boots?: string;
  armour?: string;
  trim?: string;
  cape?: string;
  wings?: string;
  /** A war wheel that turns behind the back. */
  wheel?: string;
  weapon?: WeaponKind;
  weaponColor?: string;
  offhand?: WeaponKind;
  /** A snake's tail in place of legs. */
  serpent?: string;
  /** Floats: the legs hang, the skirt ends in mist. */
  ghost?: boolean;
  glow?: number;
}

const usual = {
  skirt: 0.5,
  boots: '#4a3226',
  trousers: '#5b4a44',
  lining: '#f0e6d2',
} as const;

const wheelBlades = 8;
const wheelRim = lathe([2, 22, 2.6, 27, 0, 29, -2.6, 27, -2, 22, 2, 22]);
const wheelSpoke = plate([-1.6, 5, -1.6, 24, 1.6, 24, 1.6, 5], 2);
/** It leans the way the wheel turns. */
const wheelFlame = plate([-6, 27, -3, 36, 6, 46, 5, 36, 6, 27], 2.4);

/** Which parts are drawn: the whole figure, or only what lies over a body that is drawn elsewhere. */
export type Layer = 'all' | 'body' | 'weapon' | 'wings' | 'shield';

/**
 * To lay a weapon or wings over a body drawn elsewhere, pass the same look, pose and turn for
 * both. The joints are worked out from them again in each layer, and another height, bulk or twist
 * would move the part off the body.
 */
export function buildPerson(look: PersonLook, pose: PersonPose, turn: Matrix, layer: Layer = 'all'): Solid {
  return new Person(look, pose, turn, layer).solid;
}

class Person {
  readonly solid = new Solid();
  private readonly paints: Paints;

  constructor(
    private readonly look: PersonLook,
    private readonly pose: PersonPose,
    turn: Matrix,
    private readonly layer: Layer,
  ) {
    this.paints = new Paints(look);
    const { height = 1 } = look;
    // The fall turns about the ground point under the figure, because the hips are moved up only
    // afterwards. With a large fall, rise therefore shifts the body along its lying length: at
    // fall 88 and rise -40 the hips are 10 points from that pivot, almost level with it.
    const ground = chain(turn, stretch(height), turnX(pose.fall));
    const hips = chain(ground, move(0, 50 + pose.rise));
    // Twist comes before lean, so the body leans toward where the chest faces, not the hips. The
    // minus is needed because a positive turnX swings a hanging leg forward, which tips what
    // stands upright backward.
    const chest = chain(hips, turnY(pose.twist), turnX(-pose.lean), move(0, 8));
    const shows = (part: Layer): boolean => layer === 'all' || layer === part;
    if (shows('body')) {
      this.addLegs(hips);
      this.addTorso(hips, chest);
      // The head takes back 60 percent of the twist, so the face stays closer to the way the hips
      // point: at twist 44 it is 17.6 degrees off.
      const neck = chain(chest, move(0, 31), turnX(-pose.nod), turnY(-pose.twist * 0.6));
      new Head(this.solid, look, pose, this.paints).add(neck);
      if (look.cape) this.addCape(chest, look.cape);
    }
    if (shows('wings') && look.wings) this.addWings(chest, look.wings);
    if (shows('wings') && look.wheel) this.addWheel(chest, look.wheel);
    this.addArm(chest, -1, pose.rightArm, look.weapon);
    this.addArm(chest, 1, pose.leftArm, look.offhand);
  }

  /**
   * Scales the girth of limbs and clothes, while the places of the joints use bulk alone. With
   * bulk 1.2 and slim 0.9 the hip joints lie at 6.5 * 1.2 = 7.8, but a thigh gets 6.4 * 1.08 =
   * 6.9.
   */
  private get thick(): number {
    const { bulk = 1, slim = 1 } = this.look;
    return bulk * slim;
  }

  private addLegs(hips: Matrix): void {
    const {
      trousers = usual.trousers,
      boots = usual.boots,
      ghost,
      serpent,
      bulk = 1,
      skirt,
      cloth,
    } = this.look;
    const { thick } = this;
    // Under a long skirt nobody sees where the trousers begin.
    const thighs = this.paints.of((skirt ?? usual.skirt) < usual.skirt ? trousers : cloth);
    if (serpent) this.addTail(hips, serpent);
    if (ghost || serpent) return;
    for (const [side, [forward, outward, bend]] of [
      [-1, this.pose.rightLeg],
      [1, this.pose.leftLeg],
    ] as const) {
      const thigh = chain(hips, move(side * 6.5 * bulk, -1), turnZ(-side * outward), turnX(forward));
      // The knee folds backward, hence the minus; the elbow in addArm folds forward. The shin's
      // tilt is thus forward minus bend, which addSkirt counts on.
      const shin = chain(thigh, move(0, -22), turnX(-bend));
      this.solid.add(limb(22, 6.4 * thick, 5.6 * thick), thighs, thigh);
      this.solid.add(limb(18, 5.8 * thick, 4.6 * thick, 0.6), this.paints.of(boots, 0.25), shin);
      this.solid.add(
        lathe([1, 5.6, 0, 7, -3, 6.6, -4, 5.6], 1, 12, thick),
        this.paints.trim,
        chain(shin, move(0, -3)),
      );
      this.solid.add(
        ball(4.8 * thick, 3.6, 8),
        this.paints.of(boots, 0.25),
        chain(shin, move(0, -22.5, 3.5), turnX(bend * 0.35 - forward * 0.4)),
      );
    }
  }

  private addTail(hips: Matrix, color: string): void {
    const { rise, wave } = this.pose;
    const path: Vector[] = [];
    const radii: number[] = [];
    for (let step = 0; step <= 16; step++) {
      const v = step / 16;
      // The tail is at its lowest from v = 1 / 2.6, about 0.38. There its middle line is 44 + rise
      // below hips that stand at 50 + rise, so it keeps 6 points above the ground whatever the
      // rise.
      const down = Math.min(1, v * 2.6);
      const behind = Math.max(0, v - 0.3) * 78;
      path.push([
        Math.sin(v * 9 + wave * 6.28) * 15 * v,
        -(44 + rise) * down,
        -behind + (1 - down) * 2 + down * 8 * (1 - v),
      ]);
      radii.push(11 * (1 - v ** 2.2 * 0.9));
    }
    this.solid.add(tube(path, radii, 12), this.paints.of(color, 0.5), hips);
    // The pale belly is thinner but 3.4 further forward, so it shows in front where the tail
    // hangs: at radius 11 it reaches 3.4 + 8.58 = 11.98, just past the tail itself.
    this.solid.add(
      tube(
        path.map(([x, y, z]) => [x, y, z + 3.4]),
        radii.map((radius) => radius * 0.78),
        10,
      ),
      this.paints.of('#e9dfae', 0.2),
      hips,
    );
  }

  private addTorso(hips: Matrix, chest: Matrix): void {
    const { look } = this;
    const { cloth, armour, lining = usual.lining } = look;
    this.addSkirt(hips);
    const wide = this.thick;
    const body = [29, 4, 27, 9, 23, 13.5, 15, 13, 7, 10.8, 0, 10.2, -6, 11];
    this.solid.add(lathe(body, 0.72, 16, wide), this.paints.of(cloth), chest);
    // Collar and lapels cross over the chest.
    for (const side of armour ? [] : [-1, 1]) {
      const lapel = tube(
        [
          [side * 6, 27.5, 3],
          [side * 4, 22, 9.3 * wide],
          [-side * 3, 12, 10 * wide],
          [-side * 6, 4, 8.2 * wide],
        ],
        [1.6, 1.9, 1.8, 1.5],
        6,
      );
      this.solid.add(lapel, this.paints.of(lining), chest);
    }
    if (armour) this.addArmour(chest, armour, wide);
    const belt = [3, 10.6, 2.4, 11.7, -2.4, 12, -3, 11];
    this.solid.add(
      lathe(belt, 0.76, 16, wide),
      this.paints.of(darken(look.armour ?? cloth, 0.55), 0.3),
      chain(chest, move(0, -2)),
    );
    this.solid.add(ball(3.6, 3.2, 1.6, 8), this.paints.trim, chain(chest, move(0, -2, 9 * wide)));
  }

  private addArmour(chest: Matrix, color: string, wide: number): void {
    const steel = this.paints.of(color, 0.75);
    const cuirass = [24, 10, 22, 14.4, 15, 14, 8, 12.2, 5, 11.4];
    this.solid.add(lathe(cuirass, 0.76, 16, wide), steel, chest);
    this.solid.add(
      lathe([1.2, 11.2, 0.6, 12.6, -0.9, 12.6, -1.4, 11.2], 0.77, 16, wide),
      this.paints.trim,
      chain(chest, move(0, 6)),
    );
    this.solid.add(ball(4.4, 4.4, 1.8, 8), this.paints.trim, chain(chest, move(0, 16, 10.4 * wide)));
    this.solid.add(
      ball(2.4, 2.4, 1.6, 8),
      this.paints.of('#c43d32', 0.8),
      chain(chest, move(0, 16, 12 * wide)),
    );
  }

  /** Follows the legs: the cloth lies on whichever is in front. */
  private addSkirt(hips: Matrix): void {
    const { look, pose } = this;
    const { skirt = usual.skirt, cloth, lining = usual.lining, ghost } = look;
    if (skirt <= 0) return;
    // A skirt of 0.5 is 29 long and starts 3 above the hips, so it ends 26 below them, near the
    // knees at 23. A skirt of 1 is 46 long and stops about 7 points above the ground.
    const length = 12 + skirt * (ghost ? 44 : 34);
    // Where a thigh or a shin is at a depth below the hips.
    const reach = ([forward, , bend]: Limb, below: number): number => {
      // Down to the knee the result follows the thigh, below it the shin. For forward 30 and bend
      // 20 the knee is 19.05 down, and at depth 29 the leg is 11 + 0.176 * 9.95 = 12.75 in front.
      const [thigh, shin] = [(forward * Math.PI) / 180, ((forward - bend) * Math.PI) / 180];
      const knee = 22 * Math.cos(thigh);
      if (below <= knee) return Math.tan(thigh) * below;
      // Limits the slope to 45 degrees and the length to 14, since the tangent grows without bound
      // as the shin nears level, which happens in the middle of a jump.
      return Math.sin(thigh) * 22 + Math.max(-1, Math.min(1, Math.tan(shin))) * Math.min(below - knee, 14);
    };
    // u runs around the body with 0 at the front, v from waist to hem. grow lifts a layer off the
    // cloth: the trim uses 0.9 and the sash 1.6, so the sash lies over both.
    const at = (u: number, v: number, grow = 0): Vector => {
      const angle = u * Math.PI * 2;
      const [x, z] = [Math.sin(angle), Math.cos(angle)];
      const folds = 1 + Math.sin(angle * 9 + pose.wave * 6.28) * 0.05 * v;
      const radius =
        (10.5 + (6 + skirt * 5) * v ** 0.8) * this.thick * folds * (ghost ? 1 - v * v * 0.65 : 1) + grow;
      const legs = [reach(pose.rightLeg, length * v), reach(pose.leftLeg, length * v)] as const;
      // The front is pushed out by the leg furthest forward, the back by the one furthest behind,
      // and the sides stay. With legs at 12 and -5 the front moves 12 and the back -5. Streaming
      // then pulls the cloth backward, more toward the hem.
      const pull =
        (z > 0 ? Math.max(0, ...legs) : -Math.min(0, ...legs)) *
          Math.min(1, Math.abs(z) * 1.5) *
          Math.sign(z) -
        pose.stream * 7 * v * v * (ghost ? 2 : 1);
      const hem = Math.sin(angle * 2 + pose.wave * 6.28) * 1.2 * v;
      return [x * radius, 3 - length * v + hem, z * radius * 0.85 + pull];
    };
    this.solid.add(
      surface(24, 6, (u, v) => at(u, v), true),
      this.paints.of(cloth),
      hips,
    );
    if (!ghost)
      this.solid.add(
        surface(24, 2, (u, v) => at(u, 0.9 + v * 0.11, 0.9), true),
        this.trimOrLining(lining),
        hips,
      );
    // A sash hangs in front.
    const sash = surface(3, 5, (u, v) => {
      const [, y, z] = at(0, v * 0.95, 1.6);
      return [(u - 0.5) * (6 + v * 2), y, z];
    });
    this.solid.add(sash, this.paints.of(darken(look.armour ?? cloth, 0.6)), hips);
  }

  private trimOrLining(lining: string): Material {
    return this.look.trim === undefined && this.look.armour === undefined
      ? this.paints.of(lining)
      : this.paints.trim;
  }

  private addArm(chest: Matrix, side: -1 | 1, [forward, outward, bend]: Limb, weapon?: WeaponKind): void {
    const { look, layer } = this;
    const { bulk = 1, cloth, armour, skin } = look;
    const { thick } = this;
    const shoulder = chain(chest, move(side * 14.5 * bulk, 22), turnZ(-side * outward), turnX(forward));
    const elbow = chain(shoulder, move(0, -15), turnX(bend));
    const hand = chain(elbow, move(0, -15));
    if (layer === 'all' || layer === 'body') {
      this.solid.add(limb(15, 5.4 * thick, 4.6 * thick), this.paints.of(cloth), shoulder);
      if (armour) {
        this.solid.add(
          lathe([2, 4.6, 1, 5.6, -8, 6.2, -9, 5], 1, 12, thick),
          this.paints.of(armour, 0.75),
          chain(elbow, move(0, -4)),
        );
        // Placed from the chest and not from the shoulder joint, so the pad stays put while the
        // arm swings.
        this.solid.add(
          ball(8.2 * thick, 6.4, 8 * thick),
          this.paints.of(armour, 0.75),
          chain(chest, move(side * 15.5 * bulk, 24), turnZ(side * 16)),
        );
        this.solid.add(
          ball(8.8 * thick, 2, 8.6 * thick),
          this.paints.trim,
          chain(chest, move(side * 16 * bulk, 21.6), turnZ(side * 16)),
        );
      } else {
        const sleeve = [1, 4.4, -4, 5.2, -10, 6.6, -14, 8];
        this.solid.add(lathe(sleeve, 0.9, 10, thick), this.paints.of(cloth), elbow);
        this.solid.add(
          lathe([0, 8, -1.2, 8.6, -2.4, 8], 0.9, 10, thick),
          this.trimOrLining(look.lining ?? usual.lining),
          chain(elbow, move(0, -12.6)),
        );
      }
      this.solid.add(
        limb(13, 3.4 * thick, 3 * thick),
        this.paints.of(armour ? darken(armour, 0.6) : skin),
        elbow,
      );
      this.solid.add(ball(4.1 * thick, 4.4, 3.8 * thick, 8), this.paints.of(skin), hand);
    }
    if (weapon && (layer === 'all' || layer === (side < 0 ? 'weapon' : 'shield'))) {
      // The grip counts from the forearm. At grip 0 the weapon points forward from a hanging arm,
      // but up from an arm held straight ahead. That is why the thrust goes to -86: 84 + 4 - 90 -
      // 86 = -88, almost straight ahead again.
      const put = this.solid.on(chain(hand, turnX(-90 + this.pose.grip)));
      weapons[weapon]((shape, part, place) => put(shape, this.weaponPart(part), place));
    }
  }

  private weaponPart(part: 'blade' | 'guard' | 'grip'): Material {
    const { weaponColor = '#dfe8f2' } = this.look;
    if (part === 'blade') return this.paints.of(weaponColor, 0.95);
    return part === 'guard' ? this.paints.trim : this.paints.of('#5a2a22', 0.2);
  }

  private addCape(chest: Matrix, color: string): void {
    const { stream, wave } = this.pose;
    const { bulk = 1 } = this.look;
    const sheet = surface(10, 9, (u, v) => {
      const side = (u - 0.5) * 2;
      const ripple = Math.sin((wave + v * 0.6) * Math.PI * 2 + side * 2.4) * (1 + stream * 3) * v * 1.4;
      // Streaming lifts the cloth as it blows back: at stream 0.6 the lower edge hangs 54 * 0.82 =
      // 44.3 down and lies 22 further back than the top, before ripples.
      const down = 54 * v * (1 - stream * 0.3 * v);
      return [
        side * (13 + v * 8) * bulk,
        25 - down,
        -9.5 * bulk - v * (4 + stream * 30 * v) + ripple + Math.abs(side) ** 3 * (6 - v * 2),
      ];
    });
    this.solid.add(sheet, this.paints.of(color), chest);
    const hem = surface(10, 1, (u, v) => {
      const side = (u - 0.5) * 2;
      // Repeats the sheet's formulas for v from 0.94 to 1.01, slightly wider and 0.8 * bulk
      // further back. Change both together, or the band comes off the cape.
      const at = 0.94 + v * 0.07;
      const ripple = Math.sin((wave + at * 0.6) * Math.PI * 2 + side * 2.4) * (1 + stream * 3) * at * 1.4;
      return [
        side * (13.4 + at * 8) * bulk,
        25 - 54 * at * (1 - stream * 0.3 * at),
        -10.3 * bulk - at * (4 + stream * 30 * at) + ripple + Math.abs(side) ** 3 * (6 - at * 2),
      ];
    });
    this.solid.add(hem, this.paints.trim, chest);
  }

  private addWheel(chest: Matrix, color: string): void {
    // A blade's width in one loop, so that the loop closes.
    const hub = chain(chest, move(0, 18, -16), turnX(90), turnY((this.pose.wave * 360) / wheelBlades));
    this.solid.add(wheelRim, this.paints.trim, hub);
    this.solid.add(ball(7, 3, 7), this.paints.trim, hub);
    for (let blade = 0; blade < wheelBlades; blade++) {
      const place = chain(hub, turnY((blade * 360) / wheelBlades), turnX(90));
      this.solid.add(wheelSpoke, this.paints.of(darken(color, 0.88), 0.6), place);
      this.solid.add(wheelFlame, this.paints.of(color, 0.6), place);
    }
  }

  private addWings(chest: Matrix, color: string): void {
    const beat = Math.sin(this.pose.wave * Math.PI * 2) * 14;
    for (const side of [-1, 1]) {
      const root = chain(chest, move(side * 5, 18, -9), turnY(side * (24 + beat)), turnZ(side * -6));
      for (let feather = 0; feather < 7; feather++) {
        // Feathers shorten from 52 to 24.4 and fan out from -46 to 56 degrees. Each lies half a
        // point behind the one before, which keeps overlapping ones apart.
        const length = 52 - feather * 4.6;
        const blade = surface(3, 6, (u, v) => {
          const width = Math.sin(Math.min(1, v + 0.1) * 2.6) * (6.4 - feather * 0.2);
          return [
            side * (v * length),
            (u - 0.5) * width * 1.7 + Math.sin(v * 2.2) * 8,
            -v * 4 - feather * 0.5 + Math.sin(u * 3.1),
          ];
        });
        const shade = feather % 2 ? color : darken(color, 0.88);
        this.solid.add(blade, this.paints.of(shade, 0.3), chain(root, turnZ(side * (-46 + feather * 17))));
      }
      this.solid.add(
        tube(
          [
            [0, 0, 0],
            [side * 10, 10, 1],
            [side * 22, 20, 0],
            [side * 30, 32, -2],
          ],
          [2.6, 3.2, 2.4, 0.6],
          8,
        ),
        this.paints.trim,
        root,
      );
    }
  }
}
