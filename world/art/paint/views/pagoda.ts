import { type Context, linear, radial, scoped } from '../basics/surface';

/** A tower of storeys, each with a curved roof and lit windows. (x, y) is the middle of its foot. */
export function paintPagoda(context: Context, x: number, y: number, height: number, tiers = 5): void {
  const storey = height / (tiers + 1.2);
  scoped(context, () => {
    context.translate(x, y);
    context.fillStyle = radial(context, 0, -height * 0.45, height * 0.8, {
      0: 'rgba(255, 186, 92, 0.5)',
      1: 'rgba(255, 170, 80, 0)',
    });
    context.fillRect(-height, -height * 1.4, height * 2, height * 1.9);
    // Terrace
    const foot = storey * 1.5;
    context.fillStyle = linear(context, [0, -storey * 0.3, 0, storey * 0.3], { 0: '#8c6a58', 1: '#35242a' });
    context.fillRect(-foot, -storey * 0.16, foot * 2, storey * 0.4);
    context.fillStyle = '#b08a6a';
    context.fillRect(-foot * 1.06, -storey * 0.2, foot * 2.12, storey * 0.1);
    for (let tier = 0; tier < tiers; tier++) {
      const share = tier / tiers;
      const half = storey * (1.06 - share * 0.52);
      const floor = -tier * storey - storey * 0.16;
      paintStorey(context, half, floor, storey);
    }
    const top = -tiers * storey - storey * 0.16;
    context.fillStyle = linear(context, [-4, 0, 4, 0], { 0: '#ffe3a0', 1: '#a8702c' });
    context.beginPath();
    context.moveTo(-storey * 0.07, top + storey * 0.1);
    context.lineTo(0, top - storey * 0.9);
    context.lineTo(storey * 0.07, top + storey * 0.1);
    context.fill();
    for (const ball of [0.12, 0.36, 0.56]) {
      context.beginPath();
      context.arc(0, top - storey * ball, storey * (0.1 - ball * 0.08), 0, Math.PI * 2);
      context.fill();
    }
  });
}

function paintStorey(context: Context, half: number, floor: number, storey: number): void {
  const wall = storey * 0.56;
  context.fillStyle = linear(context, [-half, 0, half, 0], { 0: '#5c1f1c', 0.4: '#a23c2a', 1: '#3f1418' });
  context.fillRect(-half * 0.8, floor - wall, half * 1.6, wall);
  const windows = half > storey * 0.8 ? 5 : 3;
  for (let i = 0; i < windows; i++) {
    const step = (half * 1.5) / windows;
    const left = -half * 0.75 + i * step + step * 0.16;
    scoped(context, () => {
      context.shadowColor = '#ffb048';
      context.shadowBlur = storey * 0.14;
      context.fillStyle = linear(context, [0, floor - wall, 0, floor], { 0: '#fff0b4', 1: '#f59a3a' });
      context.fillRect(left, floor - wall * 0.72, step * 0.68, wall * 0.6);
    });
    context.strokeStyle = 'rgba(92, 30, 16, 0.8)';
    context.lineWidth = Math.max(0.6, storey * 0.012);
    context.beginPath();
    for (const share of [0.33, 0.67]) {
      context.moveTo(left + step * 0.68 * share, floor - wall * 0.72);
      context.lineTo(left + step * 0.68 * share, floor - wall * 0.12);
    }
    context.moveTo(left, floor - wall * 0.42);
    context.lineTo(left + step * 0.68, floor - wall * 0.42);
    context.stroke();
  }
  context.fillStyle = '#d8a45a';
  context.fillRect(-half * 0.86, floor - wall * 0.1, half * 1.72, storey * 0.035);

  // The roof, whose corners turn up.
  const eaves = floor - wall * 0.94;
  const ridge = floor - storey * 0.98;
  const wide = half * 1.42;
  const roof = (): void => {
    context.beginPath();
    context.moveTo(-wide, eaves - storey * 0.16);
    context.quadraticCurveTo(-half * 0.9, eaves + storey * 0.02, 0, eaves + storey * 0.05);
    context.quadraticCurveTo(half * 0.9, eaves + storey * 0.02, wide, eaves - storey * 0.16);
    context.quadraticCurveTo(half * 0.86, eaves - storey * 0.1, half * 0.62, ridge);
    context.lineTo(-half * 0.62, ridge);
    context.quadraticCurveTo(-half * 0.86, eaves - storey * 0.1, -wide, eaves - storey * 0.16);
    context.closePath();
  };
  roof();
  context.fillStyle = linear(context, [0, ridge, 0, eaves + storey * 0.05], {
    0: '#6d8a92',
    0.5: '#365260',
    1: '#1a2a38',
  });
  context.fill();
  scoped(context, () => {
    roof();
    context.clip();
    context.strokeStyle = 'rgba(10, 20, 30, 0.35)';
    context.lineWidth = Math.max(0.6, storey * 0.02);
    context.beginPath();
    for (let i = -9; i <= 9; i++) {
      context.moveTo((i / 9) * half * 0.62, ridge);
      context.quadraticCurveTo(
        (i / 9) * half * 0.8,
        eaves - storey * 0.1,
        (i / 9) * wide,
        eaves + storey * 0.08,
      );
    }
    context.stroke();
  });
  context.strokeStyle = '#f0c47a';
  context.lineWidth = Math.max(0.8, storey * 0.03);
  context.beginPath();
  context.moveTo(-wide, eaves - storey * 0.16);
  context.quadraticCurveTo(-half * 0.9, eaves + storey * 0.02, 0, eaves + storey * 0.05);
  context.quadraticCurveTo(half * 0.9, eaves + storey * 0.02, wide, eaves - storey * 0.16);
  context.stroke();
}
