/*
 * Adds neck, skull, face, hair and hat to a solid that the caller owns. `add` is the way in: it
 * derives one matrix for the middle of the head, and face, hair and hat are all placed against
 * that, so they grow with `headSize` together. Loose hair also reads `stream` and `wave` from the
 * pose, which makes it move with the body. Nearly all colours pass through the shared `Paints`; a
 * few face parts have materials of their own.
 */
import { darken } from '../../paint/basics/color';
import { chain, type Matrix, move, stretch, turnX, turnY, turnZ, type Vector } from '../solid/Matrix';
import type { Material, Solid } from '../solid/Solid';
import { ball, lathe, surface, tube } from '../solid/shapes';
import { hats } from './hats';
import type { Paints } from './Paints';
import type { PersonLook, PersonPose } from './person';

/** Face, hair and hat of a person. */
export class Head {
  constructor(
    private readonly solid: Solid,
    private readonly look: PersonLook,
    private readonly pose: PersonPose,
    private readonly paints: Paints,
  ) {}

  add(neck: Matrix): void {
    const { look } = this;
    const { headSize = 1.14, skin, head = 'face' } = look;
    this.solid.add(
      lathe([6, 3.6, 0, 4, -4, 5], 1, 8),
      this.paints.of(head === 'skull' ? '#cbbd9c' : skin),
      neck,
    );
    // A headless person keeps the neck but gets no hair or hat either. The return also narrows
    // `head` to the three kinds that `addFace` accepts.
    if (head === 'none') return;
    // The offset grows with `headSize` so that a bigger head rises instead of sinking into the
    // neck: at 1.14 the centre lies 16.96 up.
    const middle = chain(neck, move(0, 14 * headSize + 1), stretch(headSize));
    const skull = surface(
      16,
      10,
      (u, v) => {
        // `v` runs from crown to chin and `u` round the head, starting at the face, which looks
        // along +z.
        const [angle, ring] = [u * Math.PI * 2, Math.sin(v * Math.PI)];
        const y = Math.cos(v * Math.PI);
        // The chin is narrow, the back of the head round.
        const chin = y < 0 ? 1 + y * 0.28 : 1;
        // Halfway down, y = -0.5 gives a chin factor of 0.86 and a half-width of about 9.1,
        // against 10.6 at the same height above the middle.
        return [
          Math.sin(angle) * ring * 12.2 * chin,
          y * 13.2,
          Math.cos(angle) * ring * 12 * (y < 0 ? chin * 1.04 : 1),
        ];
      },
      true,
    );
    // The spread makes a copy, so the fixed glow does not leak into the material that `Paints`
    // shares with other parts.
    this.solid.add(skull, { ...this.paints.of(skin, head === 'mask' ? 0.5 : 0), glow: 0.68 }, middle);
    this.addFace(middle, head);
    this.addHair(middle);
    const { hat, hatColor = look.armour ?? '#8a2f2a' } = look;
    const { solid, paints, pose } = this;
    if (hat) hats[hat]({ solid, head: middle, paints, color: hatColor, stream: pose.stream });
  }

  /**
   * A mask gets no eyes, brows or mouth, and a skull gets dark sockets with small eyes set further
   * forward. A beard is added to any of the three kinds.
   */
  private addFace(head: Matrix, kind: 'face' | 'skull' | 'mask'): void {
    const { eyes = '#2b1c1a', skin, beard } = this.look;
    const isSkull = kind === 'skull';
    for (const side of [-1, 1]) {
      const eye = chain(head, move(side * 4.9, -1.8, 10.6), turnY(side * 20));
      if (isSkull) this.solid.add(ball(3, 3.2, 1.6, 8), { color: '#1d1416' }, eye);
      if (kind !== 'mask') {
        this.solid.add(
          ball(isSkull ? 1.2 : 1.9, isSkull ? 1.2 : 2.9, 1.3, 8),
          this.eyeMaterial(eyes),
          chain(eye, move(0, 0, isSkull ? 1.4 : 0)),
        );
        // The glint is shifted by -0.5 on both eyes, not mirrored by `side`, so the two seem lit
        // from the same direction.
        if (!isSkull)
          this.solid.add(
            ball(0.7, 0.8, 0.5, 6),
            { color: '#ffffff', glow: 1 },
            chain(eye, move(-0.5, 1.1, 1.3)),
          );
      }
      if (kind === 'face') {
        this.solid.add(
          ball(2.6, 0.7, 0.8, 6),
          this.paints.of(darken(this.look.hair ?? '#2a1d1a', 0.8)),
          chain(head, move(side * 4.9, 2.6, 11), turnZ(side * -14)),
        );
      }
    }
    if (kind === 'face')
      this.solid.add(ball(1.5, 0.45, 0.5, 6), { color: darken(skin, 0.62) }, chain(head, move(0, -7.2, 10)));
    if (isSkull) this.solid.add(ball(4, 1.4, 1, 8), { color: '#3a2c28' }, chain(head, move(0, -8, 8.6)));
    if (beard) {
      // The beard narrows as it falls: 11 wide at y = -7, 3 wide at y = -24. The sine bulges its
      // middle forward.
      const hang = surface(4, 5, (u, v) => [
        (u - 0.5) * (11 - v * 8),
        -7 - v * 17,
        9.5 - v * 1 + Math.sin(u * 3.14) * 1.6,
      ]);
      this.solid.add(hang, this.paints.of(beard), head);
    }
  }

  /**
   * Expects `#rrggbb`, since it cuts out red and blue by position. The default eye colour has red
   * 43 and blue 26, so it stays without glow.
   */
  private eyeMaterial(color: string): Material {
    const isBright =
      Number.parseInt(color.slice(1, 3), 16) > 150 || Number.parseInt(color.slice(5, 7), 16) > 170;
    return { color, glow: isBright ? 1 : 0 };
  }

  private addHair(head: Matrix): void {
    const { hair, hairStyle = 'topknot' } = this.look;
    if (!hair || hairStyle === 'bald') return;
    const material = this.paints.of(hair, 0.35);
    // A cap that leaves the face free.
    const cap = surface(18, 7, (u, v) => {
      const angle = u * Math.PI * 2;
      const front = Math.max(0, Math.cos(angle));
      // `low` is how far down the cap reaches, as a share of the way from crown to chin. At the
      // face it is 0.32, ending at y = 7.8 above the brows; at the back it is 0.70, ending at
      // about -8.6.
      const low = 0.62 - front * 0.3 + (1 - front) * 0.08;
      const ring = Math.sin(v * low * Math.PI);
      return [
        Math.sin(angle) * ring * 13.4,
        Math.cos(v * low * Math.PI) * 14.6,
        Math.cos(angle) * ring * 13.2 - 0.5,
      ];
    });
    this.solid.add(cap, material, head);
    // Every style but 'bald' gets these two locks beside the face.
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
        lathe([2, 3.6, 1.4, 4.8, -1.4, 4.8, -2, 3.6], 1, 10),
        this.paints.trim,
        chain(head, move(0, 13.6, -2.6)),
      );
      this.addStrand(head, material, [0, 6, -12], 24, 5.5);
    } else if (hairStyle === 'tail') {
      this.solid.add(
        lathe([2, 3, 1, 4.4, -1.6, 4.4, -2, 3], 1, 10),
        this.paints.trim,
        chain(head, move(0, 11, -9), turnX(55)),
      );
      this.addStrand(head, material, [0, 12, -11], 42, 6.5);
    } else if (hairStyle === 'long' || hairStyle === 'wild') {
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
        // Outer strands start further forward, following the round of the head: x = 0 starts at z
        // = -10, x = 7 at -6.5.
        this.addStrand(head, material, [x!, 4, -10 + Math.abs(x!) * 0.5], length!, 6);
      }
    } else if (hairStyle === 'buns') {
      for (const side of [-1, 1]) {
        this.solid.add(ball(5, 5, 5), material, chain(head, move(side * 9, 12.5, -2)));
        this.solid.add(
          ball(2, 2, 2, 6),
          this.paints.of('#d9485f', 0.6),
          chain(head, move(side * 9, 12.5, 3.6)),
        );
        this.addStrand(head, material, [side * 8, 0, -8], 34, 4.6);
      }
      this.addStrand(head, material, [0, 2, -11], 36, 7);
    }
  }

  /** Hangs down and streams backward with the motion. */
  private addStrand(head: Matrix, material: Material, from: Vector, length: number, radius: number): void {
    // With `stream` 0 a strand of 40 drops the full 40 and drifts back 2. With `stream` 1 it drops
    // 26 and trails 26 behind.
    const { stream, wave } = this.pose;
    const steps = 6;
    const path: Vector[] = [];
    const radii: number[] = [];
    for (let step = 0; step <= steps; step++) {
      const v = step / steps;
      // The factor `v` keeps the root still while the tip swings by up to 3. The share of
      // `from[0]` puts neighbouring strands slightly out of step.
      const swing = Math.sin((wave + v * 0.45 + from[0] * 0.02) * Math.PI * 2) * v * 3;
      path.push([
        from[0] * (1 + v * 0.25) + swing,
        from[1] - length * v * (1 - stream * 0.35 * v),
        from[2] - v * (2 + stream * length * 0.6 * v),
      ]);
      // Only the root falls under 0.15, as the next step is already at 0.167; the tip ends at a
      // tenth of the radius.
      radii.push(radius * (v < 0.15 ? 0.75 : 1 - v ** 3 * 0.9));
    }
    this.solid.add(tube(path, radii, 7), material, head);
  }
}
