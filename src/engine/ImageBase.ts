/*
 * Turns a path or a ready texture into a Pixi object that fills the component. A skin that the
 * loader already holds is shown at once, any other is requested first, and both ways end in
 * setTexture. From there draw picks the kind of object by the size grid, and fitPicture gives it
 * the component's size.
 */
import { type Container, NineSliceSprite, type Texture as PixiTexture, Sprite, TilingSprite } from 'pixi.js';
import { type LoadTicket, loader } from './Loader';
import { NodeEvent } from './NodeEvent';
import { Texture } from './Texture';
import { type Borders, TiledGrid } from './TiledGrid';
import { UIComponent } from './UIComponent';

type Picture = Sprite | NineSliceSprite | TilingSprite;

/** Picture with nine-slice; takes its natural size until a size is set. Raises "loaded" and "error". */
export class ImageBase extends UIComponent {
  /**
   * Group and priority are read when a load begins, so set them before the skin; a skin given to
   * the constructor loads with these defaults.
   */
  group = '';
  priority = 1;

  private _skin = '';
  private _sizeGrid = '';
  private borders: Borders | null = null;
  private tiled = false;
  private texture: Texture | null = null;
  private picture: Picture | TiledGrid | null = null;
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
    // A path that failed stays in _skin, so setting the same one again starts no new load.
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
    // Taken before the exchange: a natural size follows the texture, so going from 64 by 64 to 32
    // by 32 calls _sizeChanged, while a set size stays and does not.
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
    // Missing numbers count as 0. "10,20,10,20,1" gives borders that repeat, hence a TiledGrid;
    // "0,0,0,0,1" leaves no borders and gives a single TilingSprite. The borders are a new object
    // each time, by which TiledGrid.show notices the change.
    const [top = 0, right = 0, bottom = 0, left = 0, repeat = 0] = value.split(',').map(Number);
    this.borders = top || right || bottom || left ? { top, right, bottom, left } : null;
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
    return this.picture instanceof Sprite ? this.picture : super.maskView;
  }

  protected override drawsAt(x: number, y: number): boolean {
    // The whole rectangle counts, transparent pixels too: at a width of 100, x = 99 hits and x =
    // 100 does not.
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
    // A newer skin or destroy has replaced the ticket meanwhile. If "b" is set while "a" still
    // loads, the late "a" ends here and cannot cover "b".
    if (this.ticket !== ticket) return;
    this.ticket = null;
    // A failed load arrives as null and takes the former picture away.
    this.setTexture(texture instanceof Texture ? texture : null);
    if (!this.texture) this.event(NodeEvent.ERROR, path);
  }

  private draw(): void {
    const { texture } = this;
    if (!texture) {
      this.removePicture();
      return;
    }
    if (this.borders && this.tiled) {
      if (!(this.picture instanceof TiledGrid)) this.setPicture(new TiledGrid());
      (this.picture as TiledGrid).show(texture.source, this.borders);
      this.fitPicture();
      return;
    }
    const kind = this.borders ? NineSliceSprite : this.tiled ? TilingSprite : Sprite;
    if (this.picture instanceof kind) {
      this.picture.texture = texture.source;
    } else {
      const Kind = kind as new (options: { texture: PixiTexture }) => Picture;
      this.setPicture(new Kind({ texture: texture.source }));
    }
    if (this.borders && this.picture instanceof NineSliceSprite) {
      this.picture.topHeight = this.borders.top;
      this.picture.rightWidth = this.borders.right;
      this.picture.bottomHeight = this.borders.bottom;
      this.picture.leftWidth = this.borders.left;
    }
    this.fitPicture();
  }

  private fitPicture(): void {
    this.picture?.setSize(this.width, this.height);
  }

  private setPicture(picture: Picture | TiledGrid): void {
    this.removePicture();
    this.picture = picture;
    // Goes to the bottom of the node's own drawings, so an exchanged picture does not cover its
    // graphics.
    this.addDrawing(picture, true);
  }

  private removePicture(): void {
    if (!this.picture) return;
    this.removeDrawing(this.picture);
    this.picture.destroy();
    this.picture = null;
  }
}
