/*
 * Shows a texture, found by its path, as a plain picture or a nine-slice mesh. Setting `skin`
 * takes the texture from the loader at once if it is ready, otherwise a wish waits for it; both
 * ways lead to setTexture, which redraws, passes on a changed size and raises the loaded event. An
 * image holds at most one wish and one picture: a new skin ends the earlier wish, and a new
 * picture destroys the earlier one.
 */
import type { Container } from 'pixi.js';
import { NodeEvent } from '../display/NodeEvent';
import { PictureMesh } from '../display/PictureMesh';
import { Picture } from '../display/pictures';
import { type Borders, slicePicture } from '../display/slicePicture';
import { UIComponent } from '../display/UIComponent';
import { loader } from '../resources/Loader';
import { Texture } from '../resources/Texture';
import { Wish } from '../resources/Wish';

/**
 * Shared by images without a grid; the sizeGrid setter replaces the object and never changes it.
 */
const noBorders: Borders = { top: 0, right: 0, bottom: 0, left: 0 };
/** A former picture bridges so much time, lest it flickers. Then its words or its hero would stand for another's. */
const bridgeMs = 200;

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
  private wish: Wish<Texture> | null = null;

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
    // Ended first, so that a late answer for the former path cannot replace the new picture.
    this.endWish();
    const ready = path ? loader.get(path) : null;
    if (ready instanceof Texture || !path) this.setTexture(ready as Texture | null);
    else this.wishFor(path);
  }

  get source(): Texture | null {
    return this.texture;
  }

  setTexture(texture: Texture | null): void {
    if (this.texture === texture || this.destroyed) return;
    // Taken before the change, because without a set size they follow the texture.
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
    // "10,20,10,20,1" gives four borders and repetition; with "10" only the top is 10, and what is
    // left out counts as 0.
    const [top = 0, right = 0, bottom = 0, left = 0, repeat = 0] = value.split(',').map(Number);
    this.borders = { top, right, bottom, left };
    this.tiled = repeat === 1;
    this.draw();
  }

  override destroy(destroyChildren = true): void {
    if (this.destroyed) return;
    this.endWish();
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

  /**
   * The whole rectangle counts, transparent parts too, but not its right and bottom edges: at a
   * width of 100, x may be 0 but not 100.
   */
  protected override drawsAt(x: number, y: number): boolean {
    if (this.texture && x >= 0 && y >= 0 && x < this.width && y < this.height) return true;
    return super.drawsAt(x, y);
  }

  private wishFor(path: string): void {
    // The priority is read here once, the group only when the request is made.
    const request = { url: path, type: 'image', priority: this.priority } as const;
    this.wish = new Wish<unknown>(
      () => loader.request(request, { group: this.group }),
      (picture) => {
        this.endWish();
        // Anything but a texture leaves the image empty.
        this.setTexture(picture instanceof Texture ? picture : null);
      },
      () => this.event(NodeEvent.ERROR, path),
    );
    if (this.texture) this.timerOnce(bridgeMs, this.dropFormer, [this.texture]);
  }

  private endWish(): void {
    if (!this.wish) return;
    this.wish.end();
    this.wish = null;
    this.clearTimer(this.dropFormer);
  }

  private dropFormer(former: Texture): void {
    // Another texture may have been set directly while the wish was waiting; that one stays.
    if (this.texture === former) this.setTexture(null);
  }

  private draw(): void {
    const { texture } = this;
    if (!texture) {
      this.removePicture();
      return;
    }
    const { top, right, bottom, left } = this.borders;
    // A mesh is kept and only cut anew by fitPicture; a switch between the two kinds needs a new
    // object.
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
