/*
 * Lays an HTML video over the game's canvas and, separately, fades pictures in on the stage. A
 * video's end, an error, a tap, a refused start and the lack of a player lead to `onEnded`, which
 * sends END and then takes the element down; `playP` turns that event into a promise. In the phone
 * shell no element is made: the path goes to the callback, and END follows when `end` is called.
 */
import { config } from '#app';
import { device, Ease, EventDispatcher, ImageBase, NodeEvent, stage, Tween, UIComponent } from '#engine';
import { platformConfig } from './platformConfig';

const FADE_MS = 800;

/** Plays intro videos over the game and shows the pictures before them. */
export class VideoPlayer extends EventDispatcher {
  videoElement: HTMLVideoElement | null = null;
  /** Black, behind the video. */
  imgBack: UIComponent | null = null;
  imgTimg: ImageBase | null = null;
  imgQuendal: ImageBase | null = null;
  /** A touch on the video ends it. */
  cancel = false;

  /** The phone shell has a player of its own. */
  constructor(private readonly playInShell: (path: string, canSkip: boolean) => void) {
    super();
  }

  /** Resolves when the video has ended, whether it could be played or not. */
  playP(path: string, clickToEnd = true): Promise<unknown> {
    // Drops the listener of an earlier call, whose promise then stays pending, and with it
    // whatever else listens to this player.
    this.offAll();
    return new Promise((resolve) => {
      // Has to come before `play`, which sends END at once where there is no video to show.
      this.once(NodeEvent.END, this, resolve);
      this.play(path, clickToEnd);
    });
  }

  play(path: string, clickToEnd = true): void {
    this.init(clickToEnd);
    if (device.onNative) {
      if (config.microClient) this.end();
      else this.playInShell(path, clickToEnd);
    } else if (device.onMiniClient || !this.videoElement) {
      this.end();
    } else {
      const video = this.videoElement;
      video.src = `${platformConfig.assetsPath ?? ''}${path}`;
      // Browsers may refuse to start a video that nobody has asked for, and complain of one that was ended.
      video.play().catch(() => video === this.videoElement && this.end());
    }
  }

  init(clickToEnd: boolean): void {
    // An element that is still up is kept with its handlers, so a new `clickToEnd` or `cancel`
    // counts only once it is gone.
    if (device.onNative || device.onMiniClient || this.videoElement) return;
    const video = document.createElement('video');
    const attributes = {
      'x-webkit-airplay': 'allow',
      'x5-video-player-type': 'h5',
      'x5-video-player-fullscreen': 'true',
      'x5-video-orientation': 'portrait',
      playsinline: 'true',
      style: 'position:fixed;z-index:1000;background:#000',
    };
    for (const [name, value] of Object.entries(attributes)) video.setAttribute(name, value);
    video.onended = video.onerror = (event) => this.onEnded(event);
    if (clickToEnd) video.onclick = (event) => this.onEnded(event);
    if (this.cancel) video.ontouchend = () => this.end();
    document.body.append(video);
    this.videoElement = video;

    this.imgBack = stage.addChild(new UIComponent());
    stage.on(NodeEvent.RESIZE, this, this.fit);
    // Places both the backdrop and the video, so both fields must be set by now.
    this.fit();
  }

  end(): void {
    this.onEnded();
  }

  /**
   * Also runs where `init` made nothing, hence the optional calls.
   */
  destory(): void {
    stage.off(NodeEvent.RESIZE, this, this.fit);
    this.videoElement?.remove();
    this.videoElement = null;
    this.imgBack?.destroy();
    this.imgBack = null;
  }

  async showTimg(): Promise<void> {
    if (!device.onNative || this.imgTimg) return;
    this.imgTimg = new ImageBase('adaptbg/img_timg.d.jpg');
    await fadeIn(this.imgTimg);
  }

  hideTimeg(): void {
    // The field is emptied at once, so the picture can be asked for again while the old one stays
    // up for another second.
    const image = this.imgTimg;
    this.imgTimg = null;
    if (image) image.timerOnce(1000, () => image.destroy());
  }

  async showQuendal(): Promise<void> {
    if (this.imgQuendal) return;
    this.imgQuendal = new ImageBase('adaptbg/img_quendal.d.jpg');
    await fadeIn(this.imgQuendal);
  }

  hideQuendal(): Promise<void> {
    const image = this.imgQuendal;
    this.imgQuendal = null;
    return new Promise((resolve) => {
      if (!image) return resolve();
      image.timerOnce(2000, () => {
        image.destroy();
        resolve();
      });
    });
  }

  private onEnded(event?: unknown): void {
    // Listeners hear END while the element is still up. Code that awaits `playP` goes on after
    // `destory`, as promise continuations wait for the running code.
    this.event(NodeEvent.END, event);
    this.destory();
  }

  private fit(): void {
    this.imgBack?.size(stage.width, stage.height);
    this.imgBack?.graphics.clear().rect(0, 0, stage.width, stage.height, '#000000');
    // The video is not part of the canvas and needs its place in page pixels; the backdrop is
    // sized in stage units.
    const { left, top, width, height } = stage.canvas.getBoundingClientRect();
    const area = { left: `${left}px`, top: `${top}px`, width: `${width}px`, height: `${height}px` };
    if (this.videoElement) Object.assign(this.videoElement.style, area);
  }
}

/** Shows a picture as wide as the stage. One that does not load is not worth waiting for. */
function fadeIn(image: ImageBase): Promise<void> {
  return new Promise((resolve) => {
    image.once(NodeEvent.ERROR, null, resolve);
    image.once(NodeEvent.LOADED, null, () => {
      // Taken before `size` overwrites both values: a picture of 600 by 900 has the ratio 1.5 and
      // becomes 720 by 1080 on a stage 720 wide.
      const ratio = image.height / image.width;
      image.size(stage.width, stage.width * ratio);
      image.centerX = image.centerY = 0;
      stage.addChild(image);
      image.alpha = 0.5;
      Tween.to(image, { alpha: 1 }, FADE_MS, { ease: Ease.linear, complete: resolve });
    });
  });
}
