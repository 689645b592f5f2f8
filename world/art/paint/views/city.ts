import { type Context, linear, radial, type Stops, scoped } from '../basics/surface';
import { house } from '../ground/house';
import { looks } from '../ground/themes';
import { paintPagoda } from './pagoda';

interface CityOptions {
  /** 1 to 5: the greater the city, the more towers it has. */
  level: number;
}

/** The measures below are those of a city of this width. */
const drawnWidth = 185;
const stone: Stops = { 0: '#cdbb9c', 0.5: '#9c8468', 1: '#5e4a3c' };

/** A walled city on its hill, from the front and above. */
export function paintCity(context: Context, width: number, height: number, { level }: CityOptions): void {
  const scale = width / drawnWidth;
  scoped(context, () => {
    context.translate(width / 2, height - 14 * scale);
    context.scale(scale, scale);
    paintHill(context);
    for (const side of [-1, 1]) {
      paintHouse(context, side * 44, -34, level + side);
      if (level > 2) paintPagoda(context, side * 58, -34, 44, 2);
    }
    paintPagoda(context, 0, -36, 46 + 7 * level, level > 3 ? 4 : 3);
    paintWall(context);
    for (const side of [-1, 1]) paintTower(context, side * 76, -4, 20, level > 1 ? 44 : 34);
    paintGate(context);
  });
}

function paintHill(context: Context): void {
  context.save();
  context.scale(1, 0.34);
  context.fillStyle = radial(context, 0, -50, 92, {
    0: '#8f7a52',
    0.82: '#6d5c3c',
    0.9: 'rgba(40, 30, 18, 0.55)',
    1: 'rgba(40, 30, 18, 0)',
  });
  context.fillRect(-92, -142, 184, 184);
  context.restore();
}

function paintHouse(context: Context, x: number, y: number, seed: number): void {
  const { picture, x: left, y: top } = house(looks.city, 150, 110, seed);
  const share = 0.34;
  context.drawImage(
    picture,
    x - left * share,
    y - top * share,
    picture.width * share,
    picture.height * share,
  );
}

function paintWall(context: Context): void {
  const top = -32;
  context.fillStyle = linear(context, [0, top, 0, 0], stone);
  context.beginPath();
  context.moveTo(-80, top);
  context.quadraticCurveTo(0, top + 12, 80, top);
  context.lineTo(80, -6);
  context.quadraticCurveTo(0, 8, -80, -6);
  context.fill();
  context.fillStyle = '#d8c8aa';
  for (let x = -76; x < 78; x += 9) {
    const sag = 6 * (1 - (x / 80) ** 2);
    context.fillRect(x, top + sag - 5, 5, 7);
  }
}

function paintTower(context: Context, x: number, y: number, width: number, height: number): void {
  context.fillStyle = linear(context, [x - width / 2, 0, x + width / 2, 0], stone);
  context.fillRect(x - width / 2, y - height, width, height);
  context.fillStyle = '#4a1c14';
  context.fillRect(x - 3, y - height + 10, 6, 9);
  paintRoof(context, x, y - height, width * 0.8, 14);
}

function paintGate(context: Context): void {
  context.fillStyle = linear(context, [0, -44, 0, 4], stone);
  context.fillRect(-25, -42, 50, 45);
  context.fillStyle = linear(context, [0, -54, 0, -40], { 0: '#7a2a1c', 1: '#b04a30' });
  context.fillRect(-21, -54, 42, 13);
  context.fillStyle = '#ffd890';
  for (const x of [-15, -4, 7]) context.fillRect(x, -51, 8, 7);
  paintRoof(context, 0, -53, 32, 15);
  context.fillStyle = linear(context, [0, -26, 0, 3], { 0: '#1c0c08', 1: '#4c2010' });
  context.beginPath();
  context.moveTo(-11, 3);
  context.lineTo(-11, -14);
  context.arc(0, -14, 11, Math.PI, 0);
  context.lineTo(11, 3);
  context.fill();
  context.strokeStyle = '#e0b460';
  context.lineWidth = 1.6;
  context.stroke();
}

/** With corners that turn up. */
function paintRoof(context: Context, x: number, eaves: number, half: number, height: number): void {
  context.fillStyle = linear(context, [0, eaves - height, 0, eaves + 3], {
    0: '#7d9aa0',
    0.5: '#3c5866',
    1: '#1c2c3a',
  });
  context.beginPath();
  context.moveTo(x - half, eaves - 4);
  context.quadraticCurveTo(x, eaves + 6, x + half, eaves - 4);
  context.quadraticCurveTo(x + half * 0.6, eaves - height * 0.5, x + half * 0.45, eaves - height);
  context.lineTo(x - half * 0.45, eaves - height);
  context.quadraticCurveTo(x - half * 0.6, eaves - height * 0.5, x - half, eaves - 4);
  context.fill();
  context.strokeStyle = '#e8c27a';
  context.lineWidth = 1.4;
  context.beginPath();
  context.moveTo(x - half * 0.48, eaves - height);
  context.lineTo(x + half * 0.48, eaves - height);
  context.stroke();
}
