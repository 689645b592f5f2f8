import { Path2D } from '@napi-rs/canvas';
import { type Context, linear, type Stops, scoped } from '../../paint/basics/surface';

/** Of a figure's picture. */
export const middle = 280;

interface Ink {
  /** One colour, or colours from top to bottom of the shape. */
  fill?: string | Stops;
  /** Where the colours begin and end; given for colours. */
  from?: number;
  to?: number;
  line?: string;
  width?: number;
}

/** Draws SVG paths the way cartoons are painted: fill, soft shades inside of it, then the line. */
export class Brush {
  constructor(private readonly context: Context) {}

  shape(
    path: string,
    { fill, from = 0, to = 1, line, width = 2 }: Ink,
    shades?: (brush: Brush) => void,
  ): this {
    const { context } = this;
    const outline = new Path2D(path);
    scoped(context, () => {
      context.lineJoin = context.lineCap = 'round';
      if (fill) {
        context.fillStyle = typeof fill === 'string' ? fill : linear(context, [0, from, 0, to], fill);
        context.fill(outline);
      }
      if (shades) {
        scoped(context, () => {
          context.clip(outline);
          shades(this);
        });
      }
      if (line) {
        context.strokeStyle = line;
        context.lineWidth = width;
        context.stroke(outline);
      }
    });
    return this;
  }

  /** A soft-edged patch of light or shadow. */
  soft(path: string, color: string, blur: number, alpha = 1): this {
    const { context } = this;
    scoped(context, () => {
      context.filter = `blur(${blur}px)`;
      context.globalAlpha = alpha;
      context.fillStyle = color;
      context.fill(new Path2D(path));
    });
    return this;
  }

  line(path: string, color: string, width: number, alpha = 1): this {
    const { context } = this;
    scoped(context, () => {
      context.lineJoin = context.lineCap = 'round';
      context.globalAlpha = alpha;
      context.strokeStyle = color;
      context.lineWidth = width;
      context.stroke(new Path2D(path));
    });
    return this;
  }

  /** Gold with a dark edge and a light ridge. */
  gold(path: string, width: number): this {
    return this.line(path, '#5a3414', width + 2.4)
      .line(path, '#c98a2e', width)
      .line(path, '#f6d27a', width * 0.55)
      .line(path, '#fff3c4', width * 0.18);
  }

  ellipse(x: number, y: number, radiusX: number, radiusY: number, ink: Ink): this {
    return this.shape(
      `M${x - radiusX},${y} a${radiusX},${radiusY} 0 1,0 ${radiusX * 2},0 a${radiusX},${radiusY} 0 1,0 ${-radiusX * 2},0 Z`,
      ink,
    );
  }

  mirrored(draw: (brush: Brush, side: 1 | -1) => unknown, axis = 0): this {
    for (const side of [1, -1] as const) {
      scoped(this.context, () => {
        this.context.translate(axis, 0);
        this.context.scale(side, 1);
        this.context.translate(-axis, 0);
        draw(this, side);
      });
    }
    return this;
  }

  /** Draws what is given for the right of a figure's picture on that side of it. */
  onSide(side: 1 | -1, draw: (brush: Brush) => void): this {
    return this.mirrored((mirrored, at) => at === side && draw(mirrored), middle);
  }

  at(x: number, y: number, scale: number, draw: (brush: Brush) => void): this {
    scoped(this.context, () => {
      this.context.translate(x, y);
      this.context.scale(scale, scale);
      draw(this);
    });
    return this;
  }
}
