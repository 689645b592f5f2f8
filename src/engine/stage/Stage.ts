import {
  Container,
  extensions,
  Filter,
  FilterPipe,
  FilterSystem,
  GraphicsContextSystem,
  GraphicsPipe,
  Texture as PixiTexture,
  RenderTexture,
  type TextureSource,
  WebGLRenderer,
} from 'pixi.js';
import type { DisplayNode } from '../display/DisplayNode';
import { NodeEvent } from '../display/NodeEvent';
import { PicturePipe } from '../display/PicturePipe';
import { evenOut, Picture } from '../display/pictures';
import { UIComponent } from '../display/UIComponent';
import { graphicsMemory } from '../resources/graphicsMemory';
import type { Texture } from '../resources/Texture';
import { textUploader } from '../text/TextPage';
import { redrawTexts } from '../text/TextTexture';
import { now } from '../time/clock';
import { startFrameLoop } from '../time/frameLoop';
import { device } from './device';
import { KeyboardLift } from './KeyboardLift';
import { graphicsOptions } from './openCanvas';
import { PointerRouter } from './PointerRouter';
import { StatisticsPanel } from './StatisticsPanel';
import { viewport } from './viewport';

export interface StageOptions {
  designWidth: number;
  designHeight: number;
  /** Element that takes the canvas. */
  container?: HTMLElement;
}

/** More device pixels than this for one page pixel cost memory and show nothing. */
const maxPixelRatio = 3;

/** The root: keeps the design size on one axis and grows on the other, centred on the page. */
export class Stage extends UIComponent {
  designWidth = 720;
  designHeight = 1280;
  /** Where the pointer was last. */
  pointerX = 0;
  pointerY = 0;
  /** The loader page opens one while the engine is on its way. */
  readonly canvas =
    (globalThis as { stageCanvas?: HTMLCanvasElement }).stageCanvas ?? document.createElement('canvas');

  /** For whoever opens a field of the page. */
  readonly keyboard = new KeyboardLift(this.canvas, () => this.fitPage());

  private readonly root = evenOut(new Container());
  private readonly router = new PointerRouter(this);
  private renderer: WebGLRenderer | null = null;
  private holder: HTMLElement = document.body;

  constructor() {
    super();
    this.size(this.designWidth, this.designHeight);
    this.root.addChild(this.view);
    this.mouseEnabled = true;
    this.setDisplayed(true);
  }

  override get componentType(): string {
    return 'Stage';
  }

  /** The page draws and takes taps. */
  get ready(): boolean {
    return this.renderer !== null;
  }

  async init({ designWidth, designHeight, container = document.body }: StageOptions): Promise<void> {
    this.designWidth = designWidth;
    this.designHeight = designHeight;
    this.holder = container;
    const position = container === document.body ? 'fixed' : 'absolute';
    this.canvas.style.cssText = `position:${position};left:0;top:0;display:block;touch-action:none;user-select:none;outline:none;-webkit-tap-highlight-color:transparent`;
    // A canvas that is wider than the page for a moment makes phones zoom out.
    const { width, height } = this.pageSize();
    container.append(this.canvas);
    extensions.add(FilterSystem, FilterPipe, GraphicsContextSystem, GraphicsPipe, PicturePipe, textUploader);
    // Else whatever is grey or tinted is drawn at one pixel a point, and its texts are blurred on every phone.
    Filter.defaultOptions.resolution = 'inherit';
    const renderer = new WebGLRenderer();
    await renderer.init({
      canvas: this.canvas,
      width,
      height,
      autoDensity: true,
      backgroundColor: 0x000000,
      ...graphicsOptions,
      skipExtensionImports: true,
      resolution: Math.min(device.pixelRatio, maxPixelRatio),
    });
    this.renderer = renderer;
    graphicsMemory.measure = () => textureBytes(renderer);
    graphicsMemory.releaseUnused = () => releaseUnused(renderer);
    this.fitPage();
    this.listenToPage();
    startFrameLoop(() => renderer.render(this.root));
  }

  /** A press became a drag: nobody is clicked. Answers false when somebody else drags with this pointer. */
  grabPointer(pointerId: number, grabber: unknown): boolean {
    return this.router.grab(pointerId, grabber);
  }

  /** It has just come, moved or got another meaning: for a moment nothing in it is clicked. */
  noteUnseen(node: DisplayNode): void {
    this.router.unseen.note(node);
  }

  /**
   * For whoever hears a click: the player has just tapped there before, whatever stands there by now. When his finger
   * came down this time, else null.
   */
  get secondTapAt(): number | null {
    return this.router.secondTapAt;
  }

  /** What stands there takes no click yet. */
  isUnseen(x: number, y: number): boolean {
    const target = this.findPointerTarget(x, y);
    return target !== null && this.router.unseen.isUnseen(x, y, target);
  }

  /** Brings a picture to the graphics card; otherwise the first drawing that shows it stands still for it. */
  upload({ source }: Texture): void {
    this.renderer?.texture.initSource(source.source);
  }

  /** Compiles what these filters need; otherwise the first drawing that has them stands still for it. */
  prepareFilters(filters: Filter[]): void {
    const container = new Picture(PixiTexture.WHITE);
    container.filters = filters;
    const target = RenderTexture.create({ width: 1, height: 1 });
    this.renderer?.render({ container, target });
    container.destroy();
    target.destroy(true);
  }

  showStatistics(): void {
    if (this.renderer) new StatisticsPanel(this, this.renderer.gl, this.holder).show();
  }

  /** Takes the page's present size. */
  private fitPage(): void {
    const { width, height } = this.pageSize();
    if (!this.renderer || !width || !height || this.keyboard.holds(width, height)) return;
    const resolution = Math.min(device.pixelRatio, maxPixelRatio);
    const scale = Math.min(width / this.designWidth, height / this.designHeight);
    viewport.scale = scale;
    viewport.pixelsPerPoint = scale * resolution;
    redrawTexts();
    this.root.scale.set(scale);
    this.renderer.resize(width, height, resolution);
    this.size(Math.round(width / scale), Math.round(height / scale));
  }

  private pageSize(): { width: number; height: number } {
    if (this.holder === document.body) return { width: device.clientWidth, height: device.clientHeight };
    return { width: this.holder.clientWidth, height: this.holder.clientHeight };
  }

  private listenToPage(): void {
    const { canvas, router } = this;
    new ResizeObserver(() => this.fitPage()).observe(this.holder);
    window.addEventListener('resize', () => this.fitPage());

    canvas.addEventListener('pointerdown', (event) => {
      this.locate(event);
      if (event.button !== 0) return;
      // A real finger or mouse goes on being ours outside of the canvas; made-up ones cannot be captured.
      if (event.isTrusted) canvas.setPointerCapture(event.pointerId);
      // While a large screen is built, taps wait: they mean what stood there when the finger came down.
      const delayMs = Math.max(0, Math.floor(performance.now() - event.timeStamp));
      router.down(event.pointerId, this.pointerX, this.pointerY, now() - delayMs);
    });
    window.addEventListener('pointermove', (event) => {
      if (event.target !== canvas && !router.isPressed(event.pointerId)) return;
      this.locate(event);
      router.move(event.pointerId, this.pointerX, this.pointerY);
    });
    window.addEventListener('pointerup', (event) => {
      if (!router.isPressed(event.pointerId)) return;
      this.locate(event);
      router.up(event.pointerId, this.pointerX, this.pointerY, event.pointerType === 'touch');
    });
    window.addEventListener('pointercancel', (event) => router.cancel(event.pointerId));
    canvas.addEventListener('pointerleave', (event) => {
      if (!router.isPressed(event.pointerId)) router.leave(event.pointerId);
    });
    canvas.addEventListener('contextmenu', (event) => {
      event.preventDefault();
      this.locate(event);
      router.rightClick(event.pointerId, this.pointerX, this.pointerY);
    });
    canvas.addEventListener(
      'wheel',
      (event) => {
        event.preventDefault();
        this.locate(event);
        router.wheel(mouseId, this.pointerX, this.pointerY, wheelPoints(event));
      },
      { passive: false },
    );

    window.addEventListener('focus', () => this.event(NodeEvent.FOCUS));
    window.addEventListener('blur', () => {
      router.cancelAll();
      this.event(NodeEvent.BLUR);
    });
    document.addEventListener('visibilitychange', () => this.event(NodeEvent.VISIBILITY_CHANGE));
  }

  private locate({ clientX, clientY }: MouseEvent): void {
    const { left, top } = this.canvas.getBoundingClientRect();
    this.pointerX = (clientX - left) / viewport.scale;
    this.pointerY = (clientY - top) / viewport.scale;
  }
}

function textureBytes(renderer: WebGLRenderer): number {
  let bytes = 0;
  // Textures that were freed since the last drawing leave holes.
  for (const texture of renderer.texture.managedTextures as (TextureSource | null)[])
    if (texture) bytes += texture.pixelWidth * texture.pixelHeight * 4;
  return bytes;
}

const recentlyMs = 1000;

function releaseUnused({ gc }: WebGLRenderer): void {
  const usualTime = gc.maxUnusedTime;
  gc.maxUnusedTime = recentlyMs;
  gc.run();
  gc.maxUnusedTime = usualTime;
}

/** Browsers give the mouse this pointer id. */
const mouseId = 1;
const linePoints = 40;

function wheelPoints({ deltaY, deltaMode }: WheelEvent): number {
  return deltaMode === WheelEvent.DOM_DELTA_PIXEL ? deltaY / viewport.scale : deltaY * linePoints;
}

export const stage = new Stage();
