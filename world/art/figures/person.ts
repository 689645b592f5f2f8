/*
 * Builds a person as one solid from a look, which stays the same, and a pose, which changes by
 * frame. The constructor chains matrices from the ground over the hips to the chest, and head,
 * arms, cape and wings hang on the chest while legs and skirt hang on the hips. In these frames y
 * points up, z forward and x to the figure's left. Each part adds its shapes to the shared solid,
 * mostly with materials from one cache, and the layer decides which parts are added, though the
 * joints are placed alike for every layer.
 */
import { darken } from './colors';
import { chain, type Matrix, move, stretch, turnX, turnY, turnZ, type Vector } from './solid/Matrix';
import { type Material, Solid } from './solid/Solid';
import { ball, lathe, limb, plate, surface, tube } from './solid/shapes';
import { type WeaponKind, weapons } from './weapons';

/** Degrees: forward and outward at the joint, then the bend of elbow or knee. */
export type Limb = readonly [forward: number, outward: number, bend: number];

export interface PersonPose {
  /** Points that the hips rise or sink. */
  rise: number;
  /** Degrees that the upper body leans forward and turns to its left. */
  lean: number;
  /**
   * The head turns back by 0.6 of this, so at a twist of 30 it ends only 12 degrees off the hips'
   * direction.
   */
  twist: number;
  /**
   * Degrees that the head tips forward, on top of the lean it inherits from the chest.
   */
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
  /**
   * One full cycle runs from 0 to 1, so a looping motion has to advance it by a whole number.
   */
  wave: number;
}

export interface PersonLook {
  /** 1 is 120 points from sole to crown. */
  height?: number;
  /**
   * Widens the body and also moves shoulders and hip joints outward, which slim does not.
   */
  bulk?: number;
  /** Thinner without another place of the joints, so that gear fits men and women. */
  slim?: number;
  /**
   * Scales the head together with face, hair and hat; 1.14 if not given.
   */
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
  /**
   * Shows on the lapels if there is no armour, and on hem and cuffs only if neither trim nor
   * armour is given.
   */
  lining?: string;
  skirt?: number;
  trousers?: string;
  boots?: string;
  armour?: string;
  /**
   * Giving a trim also changes which colour hem and cuffs take, even if it equals the usual one;
   * see trimOrLining.
   */
  trim?: string;
  cape?: string;
  wings?: string;
  weapon?: WeaponKind;
  weaponColor?: string;
  /**
   * Held in the left hand and drawn with the layer "shield", whatever kind of weapon it is.
   */
  offhand?: WeaponKind;
  /** A snake's tail in place of legs. */
  serpent?: string;
  /** Floats: the legs hang, the skirt ends in mist. */
  ghost?: boolean;
  /**
   * Goes into the materials that paint makes; a few details such as the mouth and the eyes set
   * their own.
   */
  glow?: number;
}

const usual = {
  skirt: 0.5,
  trim: '#e2b04a',
  boots: '#4a3226',
  trousers: '#5b4a44',
  lining: '#f0e6d2',
} as const;

/** Which parts are drawn: the whole figure, or only what lies over a body that is drawn elsewhere. */
export type Layer = 'all' | 'body' | 'weapon' | 'wings' | 'shield';

export function buildPerson(look: PersonLook, pose: PersonPose, turn: Matrix, layer: Layer = 'all'): Solid {
  return new Person(look, pose, turn, layer).solid;
}

/**
 * Complete as soon as it is constructed. Fields and parameter properties are set before the
 * constructor's body runs, so the methods that it calls can rely on them.
 */
class Person {
  readonly solid = new Solid();
  /**
   * Keyed by colour and shine alone, because glow and alpha are the same for the whole figure.
   */
  private readonly materials = new Map<string, Material>();

  constructor(
    private readonly look: PersonLook,
    private readonly pose: PersonPose,
    turn: Matrix,
    private readonly layer: Layer,
  ) {
    const { height = 1 } = look;
    // The fall turns around the point between the soles, since the hips are raised only
    // afterwards; scaling and the outer turn then take the fallen figure as a whole.
    const ground = chain(turn, stretch(height), turnX(pose.fall));
    // With straight legs and no rise the middle of a foot lies at 50 - 1 - 22 - 22.5 = 4.5 above
    // the ground. Changing the length of a leg means changing the 50 too.
    const hips = chain(ground, move(0, 50 + pose.rise));
    // Twist and lean start here, above the hips, so they leave legs and skirt where they are.
    const chest = chain(hips, turnY(pose.twist), turnX(-pose.lean), move(0, 8));
    const shows = (part: Layer): boolean => layer === 'all' || layer === part;
    if (shows('body')) {
      this.addLegs(hips);
      this.addTorso(hips, chest);
      this.addHead(chain(chest, move(0, 31), turnX(-pose.nod), turnY(-pose.twist * 0.6)));
      if (look.cape) this.addCape(chest, look.cape);
    }
    if (shows('wings') && look.wings) this.addWings(chest, look.wings);
    // Called for every layer, because the hand's place is needed even if only the weapon is drawn;
    // addArm itself leaves out what the layer does not show.
    this.addArm(chest, -1, pose.rightArm, look.weapon);
    this.addArm(chest, 1, pose.leftArm, look.offhand);
  }

  /**
   * Returns a shared object, so a caller that needs another value must copy it, as addHead does
   * for the glow of the skull.
   */
  private paint(color: string, shine = 0): Material {
    const key = `${color}${shine}`;
    let material = this.materials.get(key);
    if (!material) {
      const { ghost, glow = 0 } = this.look;
      material = { color, shine, glow, alpha: ghost ? 0.86 : 1 };
      this.materials.set(key, material);
    }
    return material;
  }

  /**
   * Factor for radii. Distances between joints use bulk alone: with bulk 1.2 and slim 0.9 the
   * limbs are 1.08 times as thick, but the shoulders stand 1.2 times as far out.
   */
  private get thick(): number {
    const { bulk = 1, slim = 1 } = this.look;
    return bulk * slim;
  }

  private get trim(): Material {
    return this.paint(this.look.trim ?? usual.trim, 0.9);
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
    const thighs = this.paint((skirt ?? usual.skirt) < usual.skirt ? trousers : cloth);
    if (serpent) this.addTail(hips, serpent);
    // Comes after the tail, so a ghost that is also a serpent keeps its tail and loses only the
    // legs.
    if (ghost || serpent) return;
    // The side is -1 for the right and 1 for the left; it mirrors both the offset in x and the
    // outward turn.
    for (const [side, [forward, outward, bend]] of [
      [-1, this.pose.rightLeg],
      [1, this.pose.leftLeg],
    ] as const) {
      const thigh = chain(hips, move(side * 6.5 * bulk, -1), turnZ(-side * outward), turnX(forward));
      // A knee bends backward, hence the minus, while an elbow bends forward. With 62 forward and
      // a bend of 74 the shin stands at -12 degrees, slightly behind the vertical.
      const shin = chain(thigh, move(0, -22), turnX(-bend));
      this.solid.add(limb(22, 6.4 * thick, 5.6 * thick), thighs, thigh);
      this.solid.add(limb(18, 5.8 * thick, 4.6 * thick, 0.6), this.paint(boots, 0.25), shin);
      this.solid.add(
        lathe(
          [
            [1, 5.6],
            [0, 7],
            [-3, 6.6],
            [-4, 5.6],
          ].map(([y, r]) => [y!, r! * thick]),
        ),
        this.trim,
        chain(shin, move(0, -3)),
      );
      // The foot makes up for part of the leg's angle: 62 forward and a bend of 74 tilt it by 25.9
      // - 24.8 = 1.1 degrees against the shin.
      this.solid.add(
        ball(4.8 * thick, 3.6, 8),
        this.paint(boots, 0.25),
        chain(shin, move(0, -22.5, 3.5), turnX(bend * 0.35 - forward * 0.4)),
      );
    }
  }

  /**
   * The path sinks from the hips to the ground and then runs out behind in growing curves.
   * Subtracting the rise keeps the lying part at 50 - 44 = 6 above the ground while the hips move.
   */
  private addTail(hips: Matrix, color: string): void {
    const { rise, wave } = this.pose;
    const path: Vector[] = [];
    const radii: number[] = [];
    for (let step = 0; step <= 16; step++) {
      const v = step / 16;
      // Reaches 1 at v of about 0.38. The way backward already begins at 0.3, which rounds the
      // corner between the two.
      const down = Math.min(1, v * 2.6);
      const behind = Math.max(0, v - 0.3) * 78;
      path.push([
        Math.sin(v * 9 + wave * 6.28) * 15 * v,
        -(44 + rise) * down,
        -behind + (1 - down) * 2 + down * 8 * (1 - v),
      ]);
      radii.push(11 * (1 - v ** 2.2 * 0.9));
    }
    this.solid.add(tube(path, radii, 12), this.paint(color, 0.5), hips);
    // The pale belly is a thinner tube set forward: at the hips it reaches 8.58 + 3.4 = 11.98 and
    // so shows in front of the tail's 11.
    this.solid.add(
      tube(
        path.map(([x, y, z]) => [x, y, z + 3.4]),
        radii.map((radius) => radius * 0.78),
        10,
      ),
      this.paint('#e9dfae', 0.2),
      hips,
    );
  }

  private addTorso(hips: Matrix, chest: Matrix): void {
    const { look } = this;
    const { cloth, armour, lining = usual.lining } = look;
    // Hangs on the hips, not on the chest, so that it does not swing out when the body leans.
    this.addSkirt(hips);
    const wide = this.thick;
    // Pairs of height and radius from the neck down. The last one lies below the chest's origin to
    // keep the waist closed.
    const body = [
      [29, 4],
      [27, 9],
      [23, 13.5],
      [15, 13],
      [7, 10.8],
      [0, 10.2],
      [-6, 11],
    ].map(([y, r]) => [y!, r! * wide] as const);
    this.solid.add(lathe(body, 0.72, 16), this.paint(cloth), chest);
    // Collar and lapels cross over the chest.
    for (const side of armour ? [] : [-1, 1]) {
      // x runs from one side at the neck to the other near the waist, so the two lapels cross. The
      // depth grows with the body, or the cloth would swallow them on broad figures.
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
      this.solid.add(lapel, this.paint(lining), chest);
    }
    if (armour) this.addArmour(chest, armour, wide);
    const belt = [
      [3, 10.6],
      [2.4, 11.7],
      [-2.4, 12],
      [-3, 11],
    ].map(([y, r]) => [y!, r! * wide] as const);
    // Covers the seam between body and skirt: its middle is 8 - 2 = 6 above the hips, so it spans
    // 3 to 9, and the skirt begins at 3.
    this.solid.add(
      lathe(belt, 0.76, 16),
      this.paint(darken(look.armour ?? cloth, 0.55), 0.3),
      chain(chest, move(0, -2)),
    );
    this.solid.add(ball(3.6, 3.2, 1.6, 8), this.trim, chain(chest, move(0, -2, 9 * wide)));
  }

  private addArmour(chest: Matrix, color: string, wide: number): void {
    const steel = this.paint(color, 0.75);
    // Wider than the body at the same heights, 14 against 13 at height 15, so that the cloth does
    // not show through.
    const cuirass = [
      [24, 10],
      [22, 14.4],
      [15, 14],
      [8, 12.2],
      [5, 11.4],
    ].map(([y, r]) => [y!, r! * wide] as const);
    this.solid.add(lathe(cuirass, 0.76, 16), steel, chest);
    this.solid.add(
      lathe(
        [
          [1.2, 11.2],
          [0.6, 12.6],
          [-0.9, 12.6],
          [-1.4, 11.2],
        ].map(([y, r]) => [y!, r! * wide]),
        0.77,
        16,
      ),
      this.trim,
      chain(chest, move(0, 6)),
    );
    this.solid.add(ball(4.4, 4.4, 1.8, 8), this.trim, chain(chest, move(0, 16, 10.4 * wide)));
    this.solid.add(ball(2.4, 2.4, 1.6, 8), this.paint('#c43d32', 0.8), chain(chest, move(0, 16, 12 * wide)));
  }

  /** Follows the legs: the cloth lies on whichever is in front. */
  private addSkirt(hips: Matrix): void {
    const { look, pose } = this;
    const { skirt = usual.skirt, cloth, lining = usual.lining, ghost } = look;
    // Leaves out hem and sash as well, since both are taken from the skirt's shape.
    if (skirt <= 0) return;
    // 0.5 gives 29 and 1 gives 46. Measured from 3 above the hips, the hems hang 26 and 43 below
    // them, just past the knee and near the foot.
    const length = 12 + skirt * (ghost ? 44 : 34);
    // Where a thigh or a shin is at a depth below the hips.
    const reach = ([forward, , bend]: Limb, below: number): number => {
      // The shin's angle from the vertical is the thigh's less the bend.
      const [thigh, shin] = [(forward * Math.PI) / 180, ((forward - bend) * Math.PI) / 180];
      const knee = 22 * Math.cos(thigh);
      if (below <= knee) return Math.tan(thigh) * below;
      // For 30 forward, a bend of 10 and a depth of 29, the knee is 19.05 down and 11 ahead, and
      // the shin adds 0.364 * 9.95, together 14.6. The limits on slope and depth keep a sharply
      // bent knee from throwing the cloth far out.
      return Math.sin(thigh) * 22 + Math.max(-1, Math.min(1, Math.tan(shin))) * Math.min(below - knee, 14);
    };
    // A point of the cloth: u runs around from the middle of the front, v from waist to hem, and
    // grow moves it outward. Hem and sash use it too, so they follow every fold.
    const at = (u: number, v: number, grow = 0): Vector => {
      const angle = u * Math.PI * 2;
      const [x, z] = [Math.sin(angle), Math.cos(angle)];
      // Nine folds that deepen toward the hem; the number must be whole for the cloth to meet
      // itself at u = 1.
      const folds = 1 + Math.sin(angle * 9 + pose.wave * 6.28) * 0.05 * v;
      const radius =
        (10.5 + (6 + skirt * 5) * v ** 0.8) * this.thick * folds * (ghost ? 1 - v * v * 0.65 : 1) + grow;
      const legs = [reach(pose.rightLeg, length * v), reach(pose.leftLeg, length * v)] as const;
      // The front half follows the leg farthest forward, the back half the one farthest back. With
      // legs at 14.6 and -8 the front moves out by 14.6 and the back by 8, while the sides, where
      // z is 0, stay.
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
      this.paint(cloth),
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
      // Takes height and depth from the middle of the skirt's front and lies 1.6 outside it, so a
      // stepping leg pushes the sash along.
      const [, y, z] = at(0, v * 0.95, 1.6);
      return [(u - 0.5) * (6 + v * 2), y, z];
    });
    this.solid.add(sash, this.paint(darken(look.armour ?? cloth, 0.6)), hips);
  }

  /**
   * A plain robe is edged with its lining. Armour alone is enough to switch to the trim, which is
   * then the usual gold.
   */
  private trimOrLining(lining: string): Material {
    return this.look.trim === undefined && this.look.armour === undefined ? this.paint(lining) : this.trim;
  }

  private addArm(chest: Matrix, side: -1 | 1, [forward, outward, bend]: Limb, weapon?: WeaponKind): void {
    const { look, layer } = this;
    const { bulk = 1, cloth, armour, skin } = look;
    const { thick } = this;
    // Shoulder, elbow and hand depend on the pose, bulk and the chest, not on the layer; that
    // keeps a separately drawn weapon in the hand of the body below it.
    const shoulder = chain(chest, move(side * 14.5 * bulk, 22), turnZ(-side * outward), turnX(forward));
    const elbow = chain(shoulder, move(0, -15), turnX(bend));
    const hand = chain(elbow, move(0, -15));
    if (layer === 'all' || layer === 'body') {
      this.solid.add(limb(15, 5.4 * thick, 4.6 * thick), this.paint(cloth), shoulder);
      if (armour) {
        // These rows run from low to high, unlike the other profiles here, so they are reversed
        // before use.
        this.solid.add(
          lathe(
            [
              [-9, 5],
              [-8, 6.2],
              [1, 5.6],
              [2, 4.6],
            ]
              .map(([y, r]) => [y!, r! * thick])
              .reverse() as [number, number][],
          ),
          this.paint(armour, 0.75),
          chain(elbow, move(0, -4)),
        );
        // The shoulder plates hang on the chest, so they stay in place when the arm is raised.
        this.solid.add(
          ball(8.2 * thick, 6.4, 8 * thick),
          this.paint(armour, 0.75),
          chain(chest, move(side * 15.5 * bulk, 24), turnZ(side * 16)),
        );
        this.solid.add(
          ball(8.8 * thick, 2, 8.6 * thick),
          this.trim,
          chain(chest, move(side * 16 * bulk, 21.6), turnZ(side * 16)),
        );
      } else {
        // Widens from 4.4 at the elbow to 8 near the hand, so the thinner forearm shows in its
        // opening.
        const sleeve = [
          [1, 4.4],
          [-4, 5.2],
          [-10, 6.6],
          [-14, 8],
        ].map(([y, r]) => [y!, r! * thick] as const);
        this.solid.add(lathe(sleeve, 0.9, 10), this.paint(cloth), elbow);
        this.solid.add(
          lathe(
            [
              [0, 8],
              [-1.2, 8.6],
              [-2.4, 8],
            ].map(([y, r]) => [y!, r! * thick]),
            0.9,
            10,
          ),
          this.trimOrLining(look.lining ?? usual.lining),
          chain(elbow, move(0, -12.6)),
        );
      }
      this.solid.add(
        limb(13, 3.4 * thick, 3 * thick),
        this.paint(armour ? darken(armour, 0.6) : skin),
        elbow,
      );
      this.solid.add(ball(4.1 * thick, 4.4, 3.8 * thick, 8), this.paint(skin), hand);
    }
    // The right hand belongs to the layer "weapon" and the left to "shield", so each can be drawn
    // as a clip of its own.
    if (weapon && (layer === 'all' || layer === (side < 0 ? 'weapon' : 'shield'))) {
      // The grip counts from the forearm: if forward and bend add up to 90 and the grip is 0, the
      // turns cancel out and the weapon is upright against the chest.
      const put = this.solid.on(chain(hand, turnX(-90 + this.pose.grip)));
      weapons[weapon]((shape, part, place) => put(shape, this.weaponPart(part), place));
    }
  }

  /**
   * Both hands share these colours, so an offhand cannot differ from the weapon.
   */
  private weaponPart(part: 'blade' | 'guard' | 'grip'): Material {
    const { weaponColor = '#dfe8f2' } = this.look;
    if (part === 'blade') return this.paint(weaponColor, 0.95);
    return part === 'guard' ? this.trim : this.paint('#5a2a22', 0.2);
  }

  // ---------------------------------------------------------------- head

  private addHead(neck: Matrix): void {
    const { look } = this;
    const { headSize = 1.14, skin, head = 'face' } = look;
    this.solid.add(
      lathe(
        [
          [6, 3.6],
          [0, 4],
          [-4, 5],
        ],
        1,
        8,
      ),
      this.paint(head === 'skull' ? '#cbbd9c' : skin),
      neck,
    );
    // A figure without a head still has its neck, but no hair or hat either.
    if (head === 'none') return;
    // The offset grows with the head, so a larger head extends upward and does not sink into the
    // chest: at 1.14 the middle is 16.96 up and the chin 15.05 below that, 1.91 above the neck's
    // origin.
    const middle = chain(neck, move(0, 14 * headSize + 1), stretch(headSize));
    const skull = surface(
      16,
      10,
      (u, v) => {
        // The ring is 0 at crown and chin and 1 at the level of the ears, which closes the skull
        // at both ends.
        const [angle, ring] = [u * Math.PI * 2, Math.sin(v * Math.PI)];
        const y = Math.cos(v * Math.PI);
        // The chin is narrow, the back of the head round.
        const chin = y < 0 ? 1 + y * 0.28 : 1;
        return [
          Math.sin(angle) * ring * 12.2 * chin,
          y * 13.2,
          Math.cos(angle) * ring * 12 * (y < 0 ? chin * 1.04 : 1),
        ];
      },
      true,
    );
    // Copies the cached material before setting the glow, which would otherwise also light up neck
    // and hands of the same skin.
    this.solid.add(skull, { ...this.paint(skin, head === 'mask' ? 0.5 : 0), glow: 0.68 }, middle);
    this.addFace(middle, head);
    this.addHair(middle);
    this.addHat(middle);
  }

  private addFace(head: Matrix, kind: 'face' | 'skull' | 'mask'): void {
    const { eyes = '#2b1c1a', skin, beard } = this.look;
    const isSkull = kind === 'skull';
    for (const side of [-1, 1]) {
      const eye = chain(head, move(side * 4.9, -1.8, 10.6), turnY(side * 20));
      // A dark socket; the small eye is then set 1.4 farther forward, or it would vanish inside.
      if (isSkull) this.solid.add(ball(3, 3.2, 1.6, 8), { color: '#1d1416' }, eye);
      if (kind !== 'mask') {
        this.solid.add(
          ball(isSkull ? 1.2 : 1.9, isSkull ? 1.2 : 2.9, 1.3, 8),
          this.eyeMaterial(eyes),
          chain(eye, move(0, 0, isSkull ? 1.4 : 0)),
        );
        if (!isSkull)
          this.solid.add(
            ball(0.7, 0.8, 0.5, 6),
            { color: '#ffffff', glow: 1 },
            chain(eye, move(-0.5, 1.1, 1.3)),
          );
      }
      // Brows take the hair's colour, with a dark one as fallback, so bald heads have them too.
      if (kind === 'face') {
        this.solid.add(
          ball(2.6, 0.7, 0.8, 6),
          this.paint(darken(this.look.hair ?? '#2a1d1a', 0.8)),
          chain(head, move(side * 4.9, 2.6, 11), turnZ(side * -14)),
        );
      }
    }
    if (kind === 'face')
      this.solid.add(ball(1.5, 0.45, 0.5, 6), { color: darken(skin, 0.62) }, chain(head, move(0, -7.2, 10)));
    if (isSkull) this.solid.add(ball(4, 1.4, 1, 8), { color: '#3a2c28' }, chain(head, move(0, -8, 8.6)));
    if (beard) {
      // Narrows from 11 to 3 points in width over a length of 17; the sine bulges the middle
      // forward.
      const hang = surface(4, 5, (u, v) => [
        (u - 0.5) * (11 - v * 8),
        -7 - v * 17,
        9.5 - v * 1 + Math.sin(u * 3.14) * 1.6,
      ]);
      this.solid.add(hang, this.paint(beard), head);
    }
  }

  /**
   * Expects "#rrggbb" and makes eyes glow if red is above 150 or blue above 170. Green does not
   * count: "#2b1c1a" stays dull and "#ff4020" glows.
   */
  private eyeMaterial(color: string): Material {
    const isBright =
      Number.parseInt(color.slice(1, 3), 16) > 150 || Number.parseInt(color.slice(5, 7), 16) > 170;
    return { color, glow: isBright ? 1 : 0 };
  }

  private addHair(head: Matrix): void {
    const { hair, hairStyle = 'topknot' } = this.look;
    if (!hair || hairStyle === 'bald') return;
    const material = this.paint(hair, 0.35);
    // A cap that leaves the face free.
    const cap = surface(18, 7, (u, v) => {
      const angle = u * Math.PI * 2;
      const front = Math.max(0, Math.cos(angle));
      // How far the cap reaches from the crown, as a share of the way to the chin: 0.32 in front,
      // which leaves the forehead free, and 0.70 at the back.
      const low = 0.62 - front * 0.3 + (1 - front) * 0.08;
      const ring = Math.sin(v * low * Math.PI);
      return [
        Math.sin(angle) * ring * 13.4,
        Math.cos(v * low * Math.PI) * 14.6,
        Math.cos(angle) * ring * 13.2 - 0.5,
      ];
    });
    this.solid.add(cap, material, head);
    for (const side of [-1, 1]) {
      this.solid.add(
        tube(
          [
            [side * 3, 12, 8.5],
            [side * 9, 7.5, 8.6],
            [side * 12, -2, 5],
            [side * 11.6, -10, 3],
          ],
          [2, 2.4, 1.9, 0.4],
          6,
        ),
        material,
        head,
      );
    }
    if (hairStyle === 'topknot') {
      this.solid.add(ball(5, 5.4, 5), material, chain(head, move(0, 17, -3)));
      this.solid.add(
        lathe(
          [
            [2, 3.6],
            [1.4, 4.8],
            [-1.4, 4.8],
            [-2, 3.6],
          ],
          1,
          10,
        ),
        this.trim,
        chain(head, move(0, 13.6, -2.6)),
      );
      this.addStrand(head, material, [0, 6, -12], 24, 5.5);
    } else if (hairStyle === 'tail') {
      this.solid.add(
        lathe(
          [
            [2, 3],
            [1, 4.4],
            [-1.6, 4.4],
            [-2, 3],
          ],
          1,
          10,
        ),
        this.trim,
        chain(head, move(0, 11, -9), turnX(55)),
      );
      this.addStrand(head, material, [0, 12, -11], 42, 6.5);
    } else if (hairStyle === 'long' || hairStyle === 'wild') {
      // Pairs of sideways place and length; "wild" adds two shorter strands farther out.
      for (const [x, length] of [
        [-7, 30],
        [0, 40],
        [7, 30],
        ...(hairStyle === 'wild'
          ? [
              [-11, 22],
              [11, 22],
            ]
          : []),
      ]) {
        // Strands farther out start farther forward, at -6.5 for x 7 against -10 in the middle,
        // which follows the round of the head.
        this.addStrand(head, material, [x!, 4, -10 + Math.abs(x!) * 0.5], length!, 6);
      }
    } else if (hairStyle === 'buns') {
      for (const side of [-1, 1]) {
        this.solid.add(ball(5, 5, 5), material, chain(head, move(side * 9, 12.5, -2)));
        this.solid.add(ball(2, 2, 2, 6), this.paint('#d9485f', 0.6), chain(head, move(side * 9, 12.5, 3.6)));
        this.addStrand(head, material, [side * 8, 0, -8], 34, 4.6);
      }
      this.addStrand(head, material, [0, 2, -11], 36, 7);
    }
  }

  /** Hangs down and streams backward with the motion. */
  private addStrand(head: Matrix, material: Material, from: Vector, length: number, radius: number): void {
    const { stream, wave } = this.pose;
    const steps = 6;
    const path: Vector[] = [];
    const radii: number[] = [];
    for (let step = 0; step <= steps; step++) {
      const v = step / steps;
      // Grows with v, so the root stays on the head. The strand's x shifts the phase a little,
      // which keeps neighbours from swinging in step.
      const swing = Math.sin((wave + v * 0.45 + from[0] * 0.02) * Math.PI * 2) * v * 3;
      // With length 42 and a stream of 0.9 the tip hangs 28.8 down and 24.7 back; with 0 it hangs
      // 42 down and 2 back.
      path.push([
        from[0] * (1 + v * 0.25) + swing,
        from[1] - length * v * (1 - stream * 0.35 * v),
        from[2] - v * (2 + stream * length * 0.6 * v),
      ]);
      // Only the first ring is narrowed to 0.75; after that the strand thins slowly to a tenth at
      // the tip.
      radii.push(radius * (v < 0.15 ? 0.75 : 1 - v ** 3 * 0.9));
    }
    this.solid.add(tube(path, radii, 7), material, head);
  }

  private addHat(head: Matrix): void {
    // Without a colour of its own a hat matches the armour, and without armour it is red.
    const { hat, hatColor = this.look.armour ?? '#8a2f2a' } = this.look;
    if (!hat) return;
    const metal = this.paint(hatColor, 0.75);
    const cloth = this.paint(hatColor);
    if (hat === 'helmet' || hat === 'plume') {
      // Built like the cap of hair but wider, 14.6 against 13.4, because the hair is still there
      // underneath. It ends at 0.4 in front and at 0.6 elsewhere.
      const shell = surface(18, 6, (u, v) => {
        const angle = u * Math.PI * 2;
        const low = 0.6 - Math.max(0, Math.cos(angle)) * 0.2;
        const ring = Math.sin(v * low * Math.PI);
        return [
          Math.sin(angle) * ring * 14.6,
          Math.cos(v * low * Math.PI) * 15.6,
          Math.cos(angle) * ring * 14.4 - 0.4,
        ];
      });
      this.solid.add(shell, metal, head);
      this.solid.add(
        lathe(
          [
            [8, 0.2],
            [4, 1.6],
            [0, 3.4],
            [-2, 4.2],
          ],
          1,
          10,
        ),
        this.trim,
        chain(head, move(0, 16)),
      );
      this.solid.add(ball(2.8, 3.2, 1.4, 8), this.trim, chain(head, move(0, 7.5, 13.6)));
      if (hat === 'plume') {
        const { stream } = this.pose;
        // The stream lifts the tip and draws it back: at 0.9 it moves from height 20 and depth -21
        // to 24.5 and -29.1.
        this.solid.add(
          tube(
            [
              [0, 22, 0],
              [0, 30, -4],
              [0, 30, -13 - stream * 6],
              [0, 20 + stream * 5, -21 - stream * 9],
            ],
            [1.4, 3.6, 4.2, 0.6],
            8,
          ),
          this.paint('#c8372d'),
          head,
        );
      }
    } else if (hat === 'straw') {
      this.solid.add(
        lathe(
          [
            [12, 0.3],
            [8, 7],
            [1, 19],
            [-1.5, 24],
            [-2.4, 23.4],
          ],
          1,
          20,
        ),
        this.paint(hatColor),
        chain(head, move(0, 8)),
      );
    } else if (hat === 'official') {
      this.solid.add(
        lathe(
          [
            [9, 0.3],
            [9, 8],
            [4, 10.5],
            [3.4, 13.6],
            [-3, 13.9],
          ],
          1,
          16,
        ),
        cloth,
        chain(head, move(0, 9, -1)),
      );
      for (const side of [-1, 1])
        this.solid.add(
          plate(
            [
              [0, 1.6],
              [side * 15, 2.6],
              [side * 17, 0],
              [side * 15, -2.6],
              [0, -1.6],
            ],
            1.2,
          ),
          cloth,
          chain(head, move(side * 10, 10, -6)),
        );
      this.solid.add(ball(2.2, 2.2, 1.2, 8), this.paint('#6fd0a0', 0.9), chain(head, move(0, 10.5, 12.8)));
    } else if (hat === 'crown') {
      this.solid.add(
        lathe(
          [
            [5, 9.8],
            [3, 9.4],
            [0, 9.8],
            [-1, 9],
          ],
          1,
          16,
        ),
        this.trim,
        chain(head, move(0, 12)),
      );
      for (let spike = 0; spike < 7; spike++) {
        // Seven spikes from -120 to 120 degrees with the fourth in front, which leaves the back
        // open.
        this.solid.add(
          lathe(
            [
              [9, 0.2],
              [4, 1.7],
              [0, 2.2],
            ],
            1,
            6,
          ),
          this.trim,
          chain(head, turnY((spike - 3) * 40), move(0, 15, 9.4), turnX(-8)),
        );
      }
      this.solid.add(ball(2.2, 2.6, 1.3, 8), this.paint('#d13b4b', 0.9), chain(head, move(0, 14.5, 10.4)));
    } else if (hat === 'hood') {
      const hood = surface(18, 7, (u, v) => {
        const angle = u * Math.PI * 2;
        // Reaches 0.36 of the way down in front and 0.74 at the back, so the face stays free.
        const low = 0.74 - Math.max(0, Math.cos(angle)) * 0.38;
        const ring = Math.sin(v * low * Math.PI);
        return [
          Math.sin(angle) * ring * 15.6,
          Math.cos(v * low * Math.PI) * 17,
          Math.cos(angle) * ring * 15.4 - 1.5,
        ];
      });
      this.solid.add(hood, cloth, head);
    } else if (hat === 'horns') {
      for (const side of [-1, 1]) {
        this.solid.add(
          tube(
            [
              [side * 8, 9, 3],
              [side * 15, 15, 4],
              [side * 17, 24, 1],
              [side * 13, 31, -3],
            ],
            [3.4, 3, 2, 0.3],
            8,
          ),
          this.paint(hatColor, 0.5),
          head,
        );
      }
    } else if (hat === 'cap') {
      this.solid.add(
        lathe(
          [
            [8, 0.2],
            [7, 7],
            [2, 12.5],
            [-2, 13.8],
          ],
          1,
          16,
        ),
        cloth,
        chain(head, move(0, 8, -1)),
      );
      this.solid.add(
        lathe(
          [
            [1, 13.4],
            [0, 14.6],
            [-2, 14.4],
          ],
          1,
          16,
        ),
        this.trim,
        chain(head, move(0, 6.6, -1)),
      );
    } else {
      // Only "flower" and "leaves" come here. A new kind of hat without a branch above would be
      // drawn as leaves.
      this.addCrest(head, hat === 'flower' ? 'petal' : 'leaf', hatColor);
    }
  }

  /** Petals or leaves around the head. */
  private addCrest(head: Matrix, kind: 'petal' | 'leaf', color: string): void {
    const blade = surface(4, 5, (u, v) => {
      // Almost a point at the base, widest at v of about 0.38 and closed from about 0.84 on; the
      // limit of 1 keeps the sine from turning negative.
      const width = Math.sin(Math.min(1, v * 1.1 + 0.08) * Math.PI) * (kind === 'petal' ? 6.5 : 4);
      return [
        (u - 0.5) * 2 * width,
        v * (kind === 'petal' ? 15 : 22),
        Math.sin(v * 2.4) * 5 - Math.abs(u - 0.5) * 3,
      ];
    });
    for (let index = 0; index < 9; index++) {
      // From -136 to 136 degrees, which leaves a gap of 88 below, where the chin is.
      const angle = (index - 4) * 34;
      const shade = index % 2 ? color : darken(color, 0.85);
      this.solid.add(
        blade,
        this.paint(shade),
        chain(head, move(0, 5, -2), turnZ(angle), move(0, 8), turnX(20)),
      );
    }
    this.solid.add(ball(3.4, 3.4, 2.4, 8), this.trim, chain(head, move(0, 14.5, 5)));
  }

  // ---------------------------------------------------------------- back

  private addCape(chest: Matrix, color: string): void {
    const { stream, wave } = this.pose;
    const { bulk = 1 } = this.look;
    const sheet = surface(10, 9, (u, v) => {
      const side = (u - 0.5) * 2;
      // Zero at the shoulders and larger below; a stream of 0.9 makes the waves 3.7 times as high.
      const ripple = Math.sin((wave + v * 0.6) * Math.PI * 2 + side * 2.4) * (1 + stream * 3) * v * 1.4;
      // The cape gets shorter as it blows back: at a stream of 0.9 its edge hangs 39.4 down in
      // place of 54.
      const down = 54 * v * (1 - stream * 0.3 * v);
      return [
        side * (13 + v * 8) * bulk,
        25 - down,
        -9.5 * bulk - v * (4 + stream * 30 * v) + ripple + Math.abs(side) ** 3 * (6 - v * 2),
      ];
    });
    this.solid.add(sheet, this.paint(color), chest);
    // Repeats the sheet's formulas for v from 0.94 to 1.01, a little wider and 0.8 farther back.
    // Both have to change together, or the border comes off the cape.
    const hem = surface(10, 1, (u, v) => {
      const side = (u - 0.5) * 2;
      const at = 0.94 + v * 0.07;
      const ripple = Math.sin((wave + at * 0.6) * Math.PI * 2 + side * 2.4) * (1 + stream * 3) * at * 1.4;
      return [
        side * (13.4 + at * 8) * bulk,
        25 - 54 * at * (1 - stream * 0.3 * at),
        -10.3 * bulk - at * (4 + stream * 30 * at) + ripple + Math.abs(side) ** 3 * (6 - at * 2),
      ];
    });
    this.solid.add(hem, this.trim, chest);
  }

  private addWings(chest: Matrix, color: string): void {
    // One beat for each cycle of the wave; the wings open between 10 and 38 degrees.
    const beat = Math.sin(this.pose.wave * Math.PI * 2) * 14;
    for (const side of [-1, 1]) {
      const root = chain(chest, move(side * 5, 18, -9), turnY(side * (24 + beat)), turnZ(side * -6));
      for (let feather = 0; feather < 7; feather++) {
        // From 52 for the lowest feather to 24.4 for the highest; below they fan out from -46 to
        // 56 degrees, mirrored by side.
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
        this.solid.add(blade, this.paint(shade, 0.3), chain(root, turnZ(side * (-46 + feather * 17))));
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
        this.trim,
        root,
      );
    }
  }
}
