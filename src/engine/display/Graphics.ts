/*
 * Collects shapes in one Pixi graphics object, `view`, where they add up until `clear` empties it.
 * The drawing methods return the object itself, so calls can be chained.
 */
import { Graphics as PixiGraphics } from 'pixi.js';
import type { Texture } from '../resources/Texture';
import { evenOut } from './pictures';

/**
 * Pixi's arc takes radians: 90 degrees become about 1.57.
 */
const degrees = Math.PI / 180;

/** Vector drawing of a node, under its children. */
export class Graphics {
  readonly view = evenOut(new PixiGraphics());

  clear(): this {
    this.view.clear();
    return this;
  }

  rect(x: number, y: number, width: number, height: number, color: string, alpha = 1): this {
    this.view.rect(x, y, width, height).fill({ color, alpha });
    return this;
  }

  roundRect(
    x: number,
    y: number,
    width: number,
    height: number,
    radius: number,
    color: string,
    alpha = 1,
  ): this {
    this.view.roundRect(x, y, width, height, radius).fill({ color, alpha });
    return this;
  }

  circle(x: number, y: number, radius: number, color: string, alpha = 1): this {
    this.view.circle(x, y, radius).fill({ color, alpha });
    return this;
  }

  /** 0 degrees point right, angles grow clockwise. */
  pie(x: number, y: number, radius: number, startDegrees: number, endDegrees: number, color: string): this {
    // From 90 to 450 is a full turn, so a plain circle is drawn, without edges to the centre.
    if (Math.abs(endDegrees - startDegrees) >= 360) return this.circle(x, y, radius, color);
    // For a shape without an area the graphics card would draw all others once more.
    if (startDegrees === endDegrees) return this;
    // Starting at the centre gives the arc a straight edge on either side: a slice, not a cap.
    this.view
      .moveTo(x, y)
      .arc(x, y, radius, startDegrees * degrees, endDegrees * degrees)
      .closePath()
      .fill({ color });
    return this;
  }

  line(fromX: number, fromY: number, toX: number, toY: number, color: string, thickness = 1): this {
    this.view.moveTo(fromX, fromY).lineTo(toX, toY).stroke({ color, width: thickness });
    return this;
  }

  texture(texture: Texture, x = 0, y = 0, width = texture.width, height = texture.height): this {
    if (!texture.destroyed) this.view.texture(texture.source, 0xffffff, x, y, width, height);
    return this;
  }

  /**
   * Tests the bounding rectangle, not the outline: for a circle at 50, 50 with radius 40, the
   * point 12, 12 counts as inside.
   */
  contains(x: number, y: number): boolean {
    return this.view.bounds.containsPoint(x, y);
  }
}
