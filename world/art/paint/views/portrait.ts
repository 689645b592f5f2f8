import { Path2D } from '@napi-rs/canvas';
import { alpha, mix } from '../basics/color';
import { randomFrom } from '../basics/noise';
import { cloud } from '../basics/shapes';
import { type Context, linear, radial, scoped } from '../basics/surface';

type HairStyle = 'topknot' | 'loose' | 'tail' | 'crown' | 'buns' | 'high' | 'braid' | 'short';

export interface PortraitOptions {
  female: boolean;
  hair: string;
  style: HairStyle;
  eyes: string;
  robe: string;
  trim: string;
  ground: readonly [inner: string, outer: string];
  skin?: string;
  ornament?: 'flower' | 'pin' | 'band' | 'crown' | 'feather' | 'pearls';
  ornamentColor?: string;
  beard?: boolean;
  /** Painted between the brows. */
  mark?: string;
  seed?: number;
}

/** Head and shoulders on a field of 200 by 200, looking slightly to the left. */
export function paintPortrait(
  context: Context,
  width: number,
  height: number,
  options: PortraitOptions,
): void {
  const random = randomFrom((options.seed ?? 1) * 97);
  scoped(context, () => {
    context.scale(width / 200, height / 200);
    paintGround(context, options.ground, random);
    const look = { skin: '#f9dcc4', ...options };
    paintBackHair(context, look);
    paintRobe(context, look);
    paintNeck(context, look);
    paintFace(context, look);
    paintFeatures(context, look);
    paintFrontHair(context, look);
    paintOrnament(context, look);
    // Light from above, shade below.
    context.fillStyle = linear(context, [0, 0, 0, 200], {
      0: 'rgba(255, 244, 214, 0.12)',
      0.5: 'rgba(255, 244, 214, 0)',
      1: 'rgba(20, 8, 20, 0.2)',
    });
    context.fillRect(0, 0, 200, 200);
  });
}

type Look = PortraitOptions & { skin: string };

function paintGround(
  context: Context,
  [inner, outer]: readonly [string, string],
  random: () => number,
): void {
  context.fillStyle = radial(context, 100, 84, 150, { 0: inner, 0.55: mix(inner, outer, 0.6), 1: outer });
  context.fillRect(0, 0, 200, 200);
  for (let i = 0; i < 22; i++) {
    const size = 2 + random() * 9;
    context.fillStyle = `rgba(255, 250, 226, ${0.05 + random() * 0.13})`;
    context.beginPath();
    context.arc(random() * 200, random() * 170, size, 0, Math.PI * 2);
    context.fill();
  }
}

function shape(context: Context, path: string, fill: string | CanvasGradient): void {
  context.fillStyle = fill;
  context.fill(new Path2D(path));
}

function hairColor(context: Context, color: string, top = 20, bottom = 180): CanvasGradient {
  return linear(context, [0, top, 0, bottom], {
    0: mix(color, '#ffffff', 0.2),
    0.3: color,
    1: mix(color, '#000000', 0.5),
  });
}

function paintBackHair(context: Context, { hair, style }: Look): void {
  const dark = linear(context, [0, 40, 0, 200], {
    0: mix(hair, '#000000', 0.25),
    1: mix(hair, '#000000', 0.62),
  });
  shape(context, 'M50 74 C44 104 46 134 58 166 L144 166 C156 134 158 104 150 74 C144 26 56 26 50 74 Z', dark);
  if (style === 'topknot' || style === 'high') {
    shape(context, 'M84 34 C74 14 88 2 102 4 C118 2 128 16 118 34 Z', hairColor(context, hair, 0, 40));
  }
  if (style === 'high') {
    shape(
      context,
      'M112 14 C150 10 172 44 166 96 C164 128 172 150 180 164 C150 150 142 116 144 84 C144 54 132 34 112 30 Z',
      dark,
    );
  }
  if (style === 'buns') {
    for (const x of [56, 144]) {
      context.fillStyle = radial(context, x - 5, 24, 26, {
        0: mix(hair, '#ffffff', 0.28),
        0.6: hair,
        1: mix(hair, '#000000', 0.5),
      });
      context.beginPath();
      context.arc(x, 32, 19, 0, Math.PI * 2);
      context.fill();
    }
  }
}

function paintRobe(context: Context, { robe, trim, female }: Look): void {
  const cloth = linear(context, [0, 140, 0, 200], {
    0: mix(robe, '#ffffff', 0.16),
    1: mix(robe, '#000000', 0.4),
  });
  shape(
    context,
    female
      ? 'M22 200 C28 172 56 162 80 152 L120 152 C144 162 172 172 178 200 Z'
      : 'M6 200 C12 168 48 160 76 150 L124 150 C152 160 188 168 194 200 Z',
    cloth,
  );
  context.strokeStyle = alpha(mix(trim, '#ffffff', 0.2), 0.5);
  context.lineCap = 'round';
  for (const side of [-1, 1]) {
    scoped(context, () => {
      context.translate(101 + side * 54, 184);
      context.scale(side, 1);
      cloud(context, 0, 0, 30);
    });
  }
  // Crossed collars, the left one on top.
  shape(context, 'M116 146 L129 152 L106 200 L84 200 Z', mix(trim, '#000000', 0.22));
  shape(context, 'M116 146 L121 148 L96 200 L84 200 Z', mix(trim, '#000000', 0.45));
  shape(context, 'M84 146 L70 152 L100 200 L122 200 Z', trim);
  shape(context, 'M84 146 L79 148 L111 200 L122 200 Z', mix(trim, '#ffffff', 0.35));
  context.strokeStyle = 'rgba(30, 10, 10, 0.35)';
  context.lineWidth = 1;
  context.beginPath();
  context.moveTo(84, 146);
  context.lineTo(122, 200);
  context.moveTo(70, 152);
  context.lineTo(100, 200);
  context.stroke();
}

function paintNeck(context: Context, { skin }: Look): void {
  shape(
    context,
    'M84 122 L84 150 L101 178 L117 150 L116 122 Z',
    linear(context, [0, 122, 0, 172], {
      0: mix(skin, '#a04a3c', 0.48),
      0.45: mix(skin, '#c87860', 0.26),
      1: skin,
    }),
  );
}

const faces = {
  female:
    'M58 78 C56 104 64 126 84 142 C92 148 100 149 107 143 C128 128 141 106 142 78 C142 46 60 46 58 78 Z',
  male: 'M57 78 C55 104 60 124 78 141 C88 150 104 151 114 143 C134 128 143 104 143 78 C143 44 59 44 57 78 Z',
};

function paintFace(context: Context, { skin, female }: Look): void {
  // Ears
  for (const [x, turn] of [
    [57, 0.1],
    [143, -0.1],
  ] as const) {
    context.fillStyle = mix(skin, '#c8705c', 0.25);
    context.beginPath();
    context.ellipse(x, 94, 6, 11, turn, 0, Math.PI * 2);
    context.fill();
  }
  const outline = female ? faces.female : faces.male;
  shape(
    context,
    outline,
    radial(context, 88, 82, 78, { 0: mix(skin, '#ffffff', 0.42), 0.6: skin, 1: mix(skin, '#c4705a', 0.42) }),
  );
  scoped(context, () => {
    context.clip(new Path2D(outline));
    const blush = female ? 0.34 : 0.16;
    for (const x of [72, 124]) {
      context.fillStyle = radial(context, x, 112, 17, {
        0: `rgba(244, 110, 100, ${blush})`,
        1: 'rgba(244, 110, 100, 0)',
      });
      context.fillRect(x - 20, 90, 40, 44);
    }
    // The hair throws a shadow on the brow.
    context.fillStyle = linear(context, [0, 50, 0, 84], {
      0: 'rgba(120, 50, 50, 0.55)',
      1: 'rgba(120, 50, 50, 0)',
    });
    context.fillRect(40, 40, 120, 46);
  });
}

function paintFeatures(context: Context, look: Look): void {
  const { female, eyes, hair, skin, mark, beard } = look;
  const line = mix(hair, '#1a0c10', 0.7);
  for (const side of [-1, 1]) {
    // The far eye is a little narrower.
    const x = side < 0 ? 77 : 120;
    const narrow = side < 0 ? 0.94 : 1;
    scoped(context, () => {
      context.translate(x, 99);
      context.scale(narrow * side * (female ? 1 : 0.96), female ? 1 : 0.8);
      paintEye(context, eyes, line, female);
    });
    scoped(context, () => {
      context.translate(x, female ? 80 : 82);
      context.scale(side * narrow, 1);
      shape(
        context,
        female
          ? 'M-12 2.4 C-6 -2.4 6 -4.4 15 0.4 C6 -1.6 -5 0.4 -12 2.4 Z'
          : 'M-13 2.6 C-6 -1.6 6 -5.4 17 -1.8 C8 -1.6 -3 1.2 -12.4 4.8 Z',
        mix(hair, '#1a0c10', 0.45),
      );
    });
  }
  // Nose and mouth
  context.strokeStyle = mix(skin, '#8a3c34', 0.5);
  context.lineCap = 'round';
  context.lineWidth = 1.5;
  context.beginPath();
  context.moveTo(96, 108);
  context.quadraticCurveTo(93.4, 114, 95.4, 117.4);
  context.quadraticCurveTo(97.4, 118.6, 99.6, 117.6);
  context.stroke();
  context.fillStyle = 'rgba(255, 255, 255, 0.5)';
  context.beginPath();
  context.ellipse(98.6, 108, 1.4, 5.4, 0.08, 0, Math.PI * 2);
  context.fill();
  if (female) {
    shape(
      context,
      'M88.6 128.4 C92 125.6 95.6 125.4 97.4 126.8 C99.4 125.4 103 125.8 106 128.4 C102 129.6 93 129.8 88.6 128.4 Z',
      '#c83c48',
    );
    shape(context, 'M88.6 128.4 C93 129.8 102 129.6 106 128.4 C103 133.4 92.4 133.6 88.6 128.4 Z', '#ea6a70');
    context.fillStyle = 'rgba(255, 255, 255, 0.55)';
    context.beginPath();
    context.ellipse(97.6, 130.6, 3.4, 0.8, 0, 0, Math.PI * 2);
    context.fill();
  } else {
    context.strokeStyle = '#8c3c34';
    context.lineWidth = 1.8;
    context.beginPath();
    context.moveTo(87, 128.6);
    context.quadraticCurveTo(97, 131, 108, 127.4);
    context.stroke();
    context.strokeStyle = 'rgba(160, 76, 62, 0.5)';
    context.lineWidth = 1.6;
    context.beginPath();
    context.moveTo(92.6, 134.4);
    context.quadraticCurveTo(97.6, 135.8, 102.6, 134);
    context.stroke();
  }
  if (beard) {
    const shade = alpha(mix(hair, '#000000', 0.2), 0.92);
    shape(
      context,
      'M84 125.4 C90 121.4 95 122.4 97.4 124 C100 122.4 105 121.2 111 124.8 C117 130 116 138 119 142 C110 137 112 129.6 97.6 126.6 C84 129.6 84 138 76 142 C79 136 78 130 84 125.4 Z',
      shade,
    );
    shape(
      context,
      'M89 137 C94 135.4 101 135.4 106 137 C108 148 102 162 97.4 170 C92 162 87 148 89 137 Z',
      shade,
    );
  }
  if (mark) {
    shape(context, 'M97.6 66 C101 70.4 101 74 97.6 78.6 C94.2 74 94.2 70.4 97.6 66 Z', mark);
  }
}

/** Around its middle, with the outer corner to the right. */
function paintEye(context: Context, color: string, line: string, female: boolean): void {
  const opening = new Path2D('M-13 3 C-8 -8.6 5 -10.4 13.6 -2.4 C11 7 -3 10 -13 3 Z');
  scoped(context, () => {
    context.fillStyle = '#fffaf6';
    context.fill(opening);
    context.clip(opening);
    context.fillStyle = linear(context, [0, -10, 0, 9], {
      0: mix(color, '#000000', 0.72),
      0.5: color,
      1: mix(color, '#ffffff', 0.6),
    });
    context.beginPath();
    context.ellipse(0.4, -0.6, 7, 8.4, 0, 0, Math.PI * 2);
    context.fill();
    context.fillStyle = mix(color, '#000000', 0.85);
    context.beginPath();
    context.ellipse(0.4, -1.2, 3, 4, 0, 0, Math.PI * 2);
    context.fill();
    // The lid's shadow.
    context.fillStyle = 'rgba(40, 20, 50, 0.3)';
    context.fillRect(-16, -12, 34, 7);
    context.fillStyle = '#ffffff';
    context.beginPath();
    context.ellipse(-2.2, -4, 2.5, 2.9, 0, 0, Math.PI * 2);
    context.ellipse(3.4, 3.2, 1.3, 1.5, 0, 0, Math.PI * 2);
    context.fill();
  });
  // Upper lid with lashes, a hint of the lower one.
  shape(
    context,
    female
      ? 'M-14 3.8 C-9 -9.4 5 -12 13.8 -4 L20 -8.4 C19 -4 17 -1.4 14 0 C6 -8.4 -6 -7.4 -14 3.8 Z'
      : 'M-14 3.8 C-9 -9 5 -11.6 14 -4.4 L18.6 -5 C17 -2 15.6 -1 14 -0.4 C6 -8 -6 -7 -14 3.8 Z',
    line,
  );
  context.strokeStyle = alpha(line, 0.55);
  context.lineWidth = 1;
  context.beginPath();
  context.moveTo(-4, 7.2);
  context.quadraticCurveTo(6, 7.6, 12.4, 0.6);
  context.stroke();
  context.strokeStyle = alpha(line, 0.35);
  context.beginPath();
  context.moveTo(-9, -7.6);
  context.quadraticCurveTo(2, -14.4, 13, -8.4);
  context.stroke();
}

/** Where the hair frames the face. */
const fringes: Record<HairStyle, string> = {
  topknot:
    'M50 92 C42 40 72 20 101 20 C132 20 158 40 150 92 C148 76 141 63 128 55 C112 46 90 46 75 55 C61 64 53 76 50 92 Z',
  loose:
    'M47 100 C38 40 74 16 104 18 C142 20 162 48 152 100 C149 82 142 66 124 50 C119 63 104 74 82 82 C92 72 99 62 101 50 C86 56 62 72 47 100 Z',
  tail: 'M48 96 C40 38 72 16 102 18 C140 18 160 46 152 94 C148 80 141 68 131 58 C121 70 110 76 100 80 C106 70 110 60 110 50 C98 66 74 70 48 96 Z',
  crown: 'M49 94 C42 38 74 18 101 18 C132 18 158 38 151 94 C146 74 132 56 101 46 C70 56 55 74 49 94 Z',
  buns: 'M47 98 C39 38 74 16 102 18 C136 18 162 40 153 98 C150 84 145 74 138 65 C130 74 119 78 109 79 C112 74 114 68 114 62 C104 76 91 80 79 81 C84 75 87 68 87 61 C75 69 57 78 47 98 Z',
  high: 'M48 96 C39 36 78 14 106 18 C142 20 160 48 151 96 C148 78 139 62 124 50 C106 78 78 78 63 90 C57 94 52 96 48 96 Z',
  braid: 'M47 98 C39 36 74 16 101 18 C138 18 162 40 153 98 C148 76 136 62 101 44 C66 62 53 76 47 98 Z',
  short:
    'M46 96 C36 32 74 12 106 16 C146 18 166 50 153 96 C150 80 146 72 139 62 L133 80 L124 58 L113 80 L104 55 L91 82 L83 58 L68 86 L63 68 C55 76 50 84 46 96 Z',
};

/** Beside the face, down over the robe. */
const sideLocks: Record<HairStyle, readonly string[]> = {
  topknot: [
    'M53 56 C46 96 51 118 47 138 C56 126 59 102 63 60 Z',
    'M147 56 C154 96 149 118 153 138 C144 126 141 102 137 60 Z',
  ],
  loose: [
    'M50 56 C38 108 50 130 40 156 C35 172 45 184 39 200 L62 200 C68 180 55 168 61 148 C67 126 63 102 67 60 Z',
    'M150 56 C162 108 150 134 160 160 C164 174 154 186 158 200 L142 200 C137 182 148 168 142 148 C136 126 137 102 133 60 Z',
  ],
  tail: [
    'M51 56 C43 104 53 126 45 150 C58 134 62 104 66 60 Z',
    'M149 56 C159 108 147 134 158 160 C165 176 152 188 156 200 L138 200 C133 182 146 168 140 148 C135 126 138 102 134 60 Z',
  ],
  crown: [
    'M51 56 C40 108 52 132 43 158 C38 174 49 186 45 200 L64 200 C69 182 57 168 62 148 C66 126 62 102 65 60 Z',
    'M149 56 C160 108 148 132 157 158 C162 174 151 186 155 200 L136 200 C131 182 143 168 138 148 C134 126 138 102 135 60 Z',
  ],
  buns: [
    'M50 56 C41 106 52 128 45 154 C41 166 48 176 46 186 C60 170 60 110 66 60 Z',
    'M150 56 C159 106 148 128 155 154 C159 166 152 176 154 186 C140 170 140 110 134 60 Z',
  ],
  high: [
    'M50 56 C39 108 53 134 43 162 C40 174 47 184 44 194 C62 172 61 110 67 60 Z',
    'M146 56 C152 92 148 108 151 122 C142 112 140 92 137 60 Z',
  ],
  braid: [
    'M49 56 C38 110 52 134 43 160 C38 176 48 188 44 200 L66 200 C70 182 57 168 63 148 C68 126 63 102 66 60 Z',
    'M150 56 C157 104 148 126 153 148 C143 136 139 104 135 60 Z',
  ],
  short: [
    'M51 56 C45 94 50 108 48 122 C57 112 60 96 63 60 Z',
    'M149 56 C155 94 150 108 152 122 C143 112 140 96 137 60 Z',
  ],
};

function paintFrontHair(context: Context, { hair, style }: Look): void {
  const color = linear(context, [0, 18, 0, 200], {
    0: mix(hair, '#ffffff', 0.16),
    0.28: hair,
    0.6: mix(hair, '#000000', 0.28),
    1: mix(hair, '#000000', 0.5),
  });
  const paths = [...sideLocks[style], fringes[style]].map((path) => new Path2D(path));
  for (const path of paths) {
    scoped(context, () => {
      context.shadowColor = 'rgba(60, 16, 20, 0.5)';
      context.shadowBlur = 4;
      context.shadowOffsetY = 2;
      context.fillStyle = color;
      context.fill(path);
    });
    scoped(context, () => {
      context.clip(path);
      paintStrands(context, hair);
    });
    // An edge in a darker tone keeps the locks apart.
    context.strokeStyle = alpha(mix(hair, '#000000', 0.55), 0.6);
    context.lineWidth = 1.1;
    context.stroke(path);
  }
}

/** Strands run from the crown, round the head and down; light lies on them in a soft band. */
function paintStrands(context: Context, hair: string): void {
  const random = randomFrom(9);
  for (let i = 0; i < 46; i++) {
    const side = ((i + random()) / 46) * 2 - 1;
    const wave = 4 + random() * 7;
    context.lineWidth = 0.4 + random() ** 2 * 2;
    context.strokeStyle =
      i % 2
        ? alpha(mix(hair, '#000000', 0.65), 0.1 + random() * 0.2)
        : alpha(mix(hair, '#ffffff', 0.55), 0.05 + random() * 0.16);
    context.beginPath();
    context.moveTo(101 + side * 8, 16);
    context.bezierCurveTo(101 + side * 56, 22, 101 + side * 62, 66, 101 + side * 50, 100);
    context.bezierCurveTo(101 + side * 50 - wave, 130, 101 + side * 58 + wave, 150, 101 + side * 56, 200);
    context.stroke();
  }
  context.filter = 'blur(2.5px)';
  context.lineWidth = 7;
  context.strokeStyle = alpha(mix(hair, '#fff6e0', 0.8), 0.36);
  context.beginPath();
  context.ellipse(101, 72, 45, 38, 0, -Math.PI * 0.84, -Math.PI * 0.46);
  context.stroke();
  context.lineWidth = 4;
  context.beginPath();
  context.ellipse(101, 72, 45, 38, 0, -Math.PI * 0.36, -Math.PI * 0.2);
  context.stroke();
  context.filter = 'none';
}

function paintOrnament(context: Context, { ornament, ornamentColor = '#f2c75c', style }: Look): void {
  const gold = linear(context, [0, 0, 0, 60], {
    0: mix(ornamentColor, '#ffffff', 0.6),
    0.6: ornamentColor,
    1: mix(ornamentColor, '#000000', 0.45),
  });
  context.save();
  context.shadowColor = 'rgba(30, 10, 10, 0.6)';
  context.shadowBlur = 2;
  context.shadowOffsetY = 1;
  switch (ornament) {
    case 'crown':
      shape(
        context,
        'M78 34 C82 26 86 16 88 6 L96 18 L101 0 L106 18 L115 6 C116 16 119 26 123 34 C110 28 92 28 78 34 Z',
        gold,
      );
      jewel(context, 101, 24, 4.4, '#e03a3a');
      break;
    case 'pin':
      shape(context, 'M62 26 L140 12 L141 15 L63 29 Z', gold);
      jewel(context, 141, 13, 4.6, '#5cd6a8');
      if (style === 'topknot')
        shape(context, 'M82 32 C92 26 110 26 120 32 L118 38 C108 32 94 32 84 38 Z', gold);
      break;
    case 'band':
      shape(context, 'M52 70 C66 52 134 52 148 70 L147 77 C132 60 68 60 53 77 Z', gold);
      jewel(context, 100, 60, 4.8, '#4aa8e8');
      break;
    case 'flower':
      flower(context, 134, 44, 13, ornamentColor);
      flower(context, 146, 60, 8, mix(ornamentColor, '#ffffff', 0.3));
      break;
    case 'feather':
      shape(context, 'M132 50 C150 22 176 10 194 8 C188 30 166 48 138 56 Z', gold);
      jewel(context, 134, 52, 5, '#e8604a');
      break;
    case 'pearls':
      for (let i = 0; i <= 10; i++) {
        const angle = -Math.PI * (0.14 + (i / 10) * 0.72);
        jewel(
          context,
          100 + Math.cos(angle) * 44,
          74 + Math.sin(angle) * 30,
          i === 5 ? 5 : 2.6,
          i === 5 ? ornamentColor : '#fff4e6',
        );
      }
      break;
  }
  context.restore();
}

function jewel(context: Context, x: number, y: number, radius: number, color: string): void {
  context.fillStyle = radial(context, x - radius * 0.35, y - radius * 0.4, radius * 1.5, {
    0: '#ffffff',
    0.45: color,
    1: mix(color, '#000000', 0.5),
  });
  context.beginPath();
  context.arc(x, y, radius, 0, Math.PI * 2);
  context.fill();
}

function flower(context: Context, x: number, y: number, radius: number, color: string): void {
  for (let i = 0; i < 5; i++) {
    scoped(context, () => {
      context.translate(x, y);
      context.rotate((i / 5) * Math.PI * 2);
      context.fillStyle = linear(context, [0, 0, 0, -radius], {
        0: mix(color, '#a01030', 0.4),
        1: mix(color, '#ffffff', 0.45),
      });
      context.beginPath();
      context.ellipse(0, -radius * 0.56, radius * 0.44, radius * 0.54, 0, 0, Math.PI * 2);
      context.fill();
    });
  }
  jewel(context, x, y, radius * 0.24, '#ffd860');
}
