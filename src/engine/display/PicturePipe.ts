import {
  type BatchableElement,
  ExtensionType,
  type InstructionSet,
  type Renderer,
  type RenderPipe,
  type Texture,
} from 'pixi.js';

export const picturePipe = 'pictures';

/** What draws pictures brings its part in Pixi's batches along: to look it up costs as much as to move it. */
export interface BatchDrawing {
  readonly part: BatchableElement;
  readonly texture: Texture;
  /** Set by whatever changes more than place and colour. */
  readonly didViewUpdate: boolean;
  /** The part has as many points as it has room for in the batch. */
  readonly fits: boolean;
  updatePart(): void;
}

export class PicturePipe implements RenderPipe<BatchDrawing> {
  static readonly extension = { type: ExtensionType.WebGLPipes, name: picturePipe } as const;

  constructor(private readonly renderer: Renderer) {}

  addRenderable(drawing: BatchDrawing, instructions: InstructionSet): void {
    if (drawing.didViewUpdate) drawing.updatePart();
    this.renderer.renderPipes.batch.addToBatch(drawing.part, instructions);
  }

  updateRenderable(drawing: BatchDrawing): void {
    const { part } = drawing;
    if (drawing.didViewUpdate) drawing.updatePart();
    part._batcher.updateElement(part);
  }

  /** True when the batches have to be made anew. */
  validateRenderable({ part, texture, fits }: BatchDrawing): boolean {
    return !fits || !part._batcher.checkAndUpdateTexture(part, texture);
  }

  destroy(): void {}
}
