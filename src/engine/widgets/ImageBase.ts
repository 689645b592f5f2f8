import type { Container } from 'pixi.js';
import { NodeEvent } from '../display/NodeEvent';
import { PictureMesh } from '../display/PictureMesh';
import { Picture } from '../display/pictures';
import { type Borders, slicePicture } from '../display/slicePicture';
import { UIComponent } from '../display/UIComponent';
import { type LoadTicket, loader } from '../resources/Loader';
import { Texture } from '../resources/Texture';

const noBorders: Borders = { top: 0, right: 0, bottom: 0, left: 0 };

/** Picture with nine-slice; takes its natural size until a size is set. Raises "loaded" and "error". */
export class ImageBase extends UIComponent {
  group = '';
  priority = 1;

  private _skin = '';
  private _sizeGrid = '';
  private borders = noBorders;
  private tiled = false;
  private texture: Texture | null = null;
  private picture: Picture | PictureMesh | null = null;
  private ticket: LoadTicket | null = null;

  constructor(skin = '') {
    super();
    if (skin) this.skin = skin;
  }

  override get componentType(): string {
    return 'Image';
  }

  get skin(): string {
    return this._skin;
  }
  set skin(value: string) {
    const path = value ?? '';
    if (this._skin === path || this.destroyed) return;
    this._skin = path;
    this.ticket?.cancel();
    this.ticket = null;
    const ready = path ? loader.get(path) : null;
    if (ready instanceof Texture || !path) this.setTexture(ready as Texture | null);
    else void this.loadSkin(path);
  }

  get source(): Texture | null {
    return this.texture;
  }

  setTexture(texture: Texture | null): void {
    if (this.texture === texture || this.destroyed) return;
    const { width, height } = this;
    this.texture = texture;
    this.draw();
    if (width !== this.width || height !== this.height) this._sizeChanged();
    if (texture) this.event(NodeEvent.LOADED);
  }

  /** "top,right,bottom,left,repeat": what lies between the borders stretches, or repeats. */
  get sizeGrid(): string {
    return this._sizeGrid;
  }
  set sizeGrid(value: string) {
    if (this._sizeGrid === value) return;
    this._sizeGrid = value;
    const [top = 0, right = 0, bottom = 0, left = 0, repeat = 0] = value.split(',').map(Number);
    this.borders = { top, right, bottom, left };
    this.tiled = repeat === 1;
    this.draw();
  }

  override destroy(destroyChildren = true): void {
    if (this.destroyed) return;
    this.ticket?.cancel();
    this.ticket = null;
    super.destroy(destroyChildren);
    this.removePicture();
    this.texture = null;
  }

  protected override _sizeChanged(): void {
    this.fitPicture();
    super._sizeChanged();
  }

  protected override measureWidth(): number {
    return this.texture?.width ?? super.measureWidth();
  }
  protected override measureHeight(): number {
    return this.texture?.height ?? super.measureHeight();
  }

  protected override get maskView(): Container {
    return this.picture instanceof Picture ? this.picture : super.maskView;
  }

  protected override drawsAt(x: number, y: number): boolean {
    if (this.texture && x >= 0 && y >= 0 && x < this.width && y < this.height) return true;
    return super.drawsAt(x, y);
  }

  /** The former picture stays until the next one is there, so that nothing flickers. */
  private async loadSkin(path: string): Promise<void> {
    const ticket = loader.request(
      { url: path, type: 'image', priority: this.priority },
      { group: this.group },
    );
    this.ticket = ticket;
    let texture: unknown = null;
    try {
      texture = await ticket.result;
    } catch {
      // Told by the event below.
    }
    if (this.ticket !== ticket) return;
    this.ticket = null;
    this.setTexture(texture instanceof Texture ? texture : null);
    if (!this.texture) this.event(NodeEvent.ERROR, path);
  }

  private draw(): void {
    const { texture } = this;
    if (!texture) {
      this.removePicture();
      return;
    }
    const { top, right, bottom, left } = this.borders;
    if (top || right || bottom || left || this.tiled) {
      if (!(this.picture instanceof PictureMesh)) this.setPicture(new PictureMesh());
    } else if (this.picture instanceof Picture) {
      this.picture.texture = texture.source;
    } else {
      this.setPicture(new Picture(texture.source));
    }
    this.fitPicture();
  }

  private fitPicture(): void {
    const { picture, texture, width, height } = this;
    if (!texture) return;
    if (picture instanceof PictureMesh)
      slicePicture(picture, texture.source, this.borders, this.tiled, width, height);
    else picture?.setSize(width, height);
  }

  private setPicture(picture: Picture | PictureMesh): void {
    this.removePicture();
    this.picture = picture;
    this.addDrawing(picture, true);
  }

  private removePicture(): void {
    if (!this.picture) return;
    this.removeDrawing(this.picture);
    this.picture.destroy();
    this.picture = null;
  }
}
