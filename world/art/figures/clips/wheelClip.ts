/*
 * Builds the eight solids of a flying mount and hands them to solidClip without a shadow. The id
 * chooses a row, and the row's kind chooses the builder, which gets the phase and the direction's
 * turn. Each builder's movement must close after phase 1, since the clip starts again at phase 0.
 */
import { turnTo } from '../plans/Figure';
import { weapons } from '../plans/weapons';
import { type Wheel, wheels } from '../rows/mounts';
import { chain, type Matrix, move, stretch, turnX, turnY } from '../solid/Matrix';
import { Solid } from '../solid/Solid';
import { ball, lathe, plate } from '../solid/shapes';
import type { Clip } from './Clip';
import { solidClip } from './figureClips';

const pattern = /^fight\.d\/flyWheel\/(\d+)\/(\d)$/;
const frames = 8;
const framesPerSecond = 12;

/** What a role stands on while it flies; the origin is under its soles. */
export function wheelClip(path: string): Clip | null {
  const [, id, direction] = pattern.exec(path) ?? [];
  if (!id) return null;
  // Ids count from 1 and wrap round after the last row. Id 0 gives the index -1 or 0, and the
  // fallback then yields the first row.
  const wheel = wheels[(Number(id) - 1) % wheels.length] ?? wheels[0]!;
  const turn = turnTo(Number(direction));
  const solids = Array.from({ length: frames }, (_, frame) => build[wheel.kind](wheel, frame / frames, turn));
  return solidClip(solids, framesPerSecond, 0);
}

const build: Record<Wheel['kind'], (wheel: Wheel, phase: number, turn: Matrix) => Solid> = {
  wheel({ color, trim }, phase) {
    const solid = new Solid();
    // A quarter turn is enough for a whole loop, because the four spokes stand 90 degrees apart
    // and look the same after it.
    const place = chain(move(0, -5), turnY(phase * 90));
    const rim = lathe([3, 20, 3, 25, 0, 27, -3, 25, -3, 20]);
    solid.add(rim, { color: trim, shine: 0.9 }, place);
    solid.add(ball(9, 4, 9), { color: trim, shine: 0.9 }, place);
    for (let spoke = 0; spoke < 4; spoke++) {
      const arm = chain(place, turnY(spoke * 90), turnX(90));
      solid.add(plate([-3, 5, -5, 20, 0, 38, 5, 20, 3, 5], 3), { color, glow: 0.6, shine: 0.5 }, arm);
    }
    return solid;
  },

  sword({ color, trim }, phase, turn) {
    const solid = new Solid();
    // Read from the last step to the first: the sword is scaled, laid flat, shifted back while it
    // bobs by 1.5, and only then turned, so the shift follows the direction.
    const place = chain(
      turn,
      move(0, -4 + Math.sin(phase * Math.PI * 2) * 1.5, -34),
      turnX(90),
      stretch(1.35),
    );
    weapons.sword((shape, part, at) => {
      const material = part === 'blade' ? { color, shine: 0.95, glow: 0.3 } : { color: trim, shine: 0.8 };
      solid.on(place)(shape, material, at);
    });
    return solid;
  },

  cloud({ color, trim }, phase) {
    const solid = new Solid();
    for (let puff = 0; puff < 11; puff++) {
      const angle = (puff / 11) * Math.PI * 2;
      // Odd puffs are small and far out, even ones large and near the middle, which makes the
      // outline uneven.
      const away = puff % 2 ? 22 : 13;
      // Each puff swells by 1.5 once in a loop; puff / 5 shifts its phase so that neighbours do
      // not swell together.
      const size = (puff % 2 ? 9 : 13) + Math.sin((phase + puff / 5) * Math.PI * 2) * 1.5;
      const place = move(Math.sin(angle) * away * 1.3, -size * 0.7, Math.cos(angle) * away);
      solid.add(ball(size * 1.2, size * 0.7, size), { color: puff % 3 ? color : trim, glow: 0.35 }, place);
    }
    return solid;
  },
};
