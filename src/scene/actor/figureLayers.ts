import { DisplayNode, type Filter } from '#engine';

/**
 * The parts of a figure. They lie in the figure itself until something comes under or over them or changes their
 * colours: a layer costs as much as a part with every step, and most figures can do without.
 */
export class PartLayer extends DisplayNode {
  constructor(private readonly figure: DisplayNode) {
    super();
  }

  /** What the parts lie in at the moment. */
  get holder(): DisplayNode {
    return this.parent ? this : this.figure;
  }

  override get filters(): Filter[] | null {
    return super.filters;
  }
  override set filters(filters: Filter[] | null) {
    super.filters = filters;
    if (filters) this.gather();
    else this.release();
  }

  /** Before something else comes into the figure. */
  gather(): void {
    if (this.parent) return;
    for (const part of [...this.figure.children]) this.addChild(part);
    this.figure.addChild(this);
  }

  /** Once nothing needs the layer any more. */
  release(): void {
    if (!this.parent || this.filters || this.figure.numChildren > 1) return;
    this.removeSelf();
    for (const part of [...this.children]) this.figure.addChild(part);
  }
}

/** Under or over the parts, but only while it holds something. */
export class SideLayer extends DisplayNode {
  constructor(
    private readonly figure: DisplayNode,
    private readonly partLayer: PartLayer,
    private readonly side: 0 | 1,
  ) {
    super();
  }

  protected override childrenChanged(): void {
    const { figure, partLayer, side } = this;
    if (!this.numChildren) {
      this.removeSelf();
      partLayer.release();
    } else if (!this.parent) {
      partLayer.gather();
      figure.addChildAt(this, figure.getChildIndex(partLayer) + side);
    }
  }
}
