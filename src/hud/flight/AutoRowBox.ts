import { Box, type DisplayNode } from '#engine';

/** Puts each new child behind the ones before it. */
export class AutoRowBox extends Box {
  space = 0;

  override addChild<T extends DisplayNode>(child: T): T {
    const start = this.numChildren ? this.width + this.space : 0;
    child.x = start + child.pivotX;
    child.y = child.pivotY;
    this.size(start + child.width, child.height);
    return super.addChild(child);
  }
}
