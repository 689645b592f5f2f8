import { type Box, type ImageBase, NodeEvent, type PointerInput, stage } from '#engine';

export interface JoystickParts {
  boxContorl: Box;
  imgControlOuter: ImageBase;
  imgControlInside: ImageBase;
  imgControlArrow: ImageBase;
}

/** What is steered; directions count clockwise from 0, up, to 7. */
interface Steered {
  startUseControl(dir: number): void;
  changeDirByControl(dir: number): void;
  stopUseControl(): void;
}

/** A finger that moved less, in squared points, still taps. */
const deadZone = 50;

/** Clockwise from straight up, in degrees. */
export function angleTo(dx: number, dy: number): number {
  return (180 - (Math.atan2(dx, dy) * 180) / Math.PI) % 360;
}

/** The nearest of eight directions. */
export function directionOf(degrees: number): number {
  return Math.floor((Math.floor(degrees / 22.5) + 1) / 2) % 8;
}

/** A stick that appears under the finger that drags over the map. One finger steers; the others do as they like. */
export class Joystick {
  private isEnabled = true;
  private fingerId: number | null = null;
  private isSteering = false;
  private draggedId: number | null = null;
  private readonly press = { x: 0, y: 0 };
  private readonly home: { x: number; y: number };

  constructor(
    private readonly parts: JoystickParts,
    private readonly role: Steered,
  ) {
    const { boxContorl, imgControlInside } = parts;
    this.home = { x: boxContorl.x, y: boxContorl.y };
    boxContorl.visible = false;
    imgControlInside.on(NodeEvent.DOWN, this, (event: PointerInput) => this.start(event));
    stage.on(NodeEvent.MOVE, this, this.onMove);
    stage.on(NodeEvent.UP, this, this.onRelease);
    stage.on(NodeEvent.OUT, this, this.onRelease);
  }

  get enabled(): boolean {
    return this.isEnabled;
  }
  set enabled(on: boolean) {
    this.isEnabled = on;
    if (!on) this.stop();
  }

  /** Its release ends a drag and is no tap. */
  hasSteered(fingerId: number): boolean {
    return this.draggedId === fingerId;
  }

  startAt(event: PointerInput): void {
    if (!this.start(event)) return;
    const { boxContorl } = this.parts;
    boxContorl.x = event.stageX - boxContorl.width / 2;
    boxContorl.y = event.stageY - boxContorl.height / 2;
  }

  private start({ pointerId, stageX, stageY }: PointerInput): boolean {
    if (this.draggedId === pointerId) this.draggedId = null;
    if (!this.isEnabled || this.fingerId !== null) return false;
    this.fingerId = pointerId;
    this.press.x = stageX;
    this.press.y = stageY;
    return true;
  }

  private onMove({ pointerId, stageX, stageY }: PointerInput): void {
    if (pointerId !== this.fingerId) return;
    const slipped = (stageX - this.press.x) ** 2 + (stageY - this.press.y) ** 2;
    if (!this.isSteering && slipped < deadZone) return;
    const dir = this.point(stageX, stageY);
    if (this.isSteering) {
      this.role.changeDirByControl(dir);
      return;
    }
    this.isSteering = true;
    this.draggedId = pointerId;
    this.parts.boxContorl.visible = this.parts.imgControlArrow.visible = true;
    this.role.startUseControl(dir);
  }

  /** Turns the arrow and moves the knob toward a point of the stage. */
  private point(stageX: number, stageY: number): number {
    const { boxContorl, imgControlOuter, imgControlInside, imgControlArrow } = this.parts;
    const middle = boxContorl.width / 2;
    const dx = stageX - boxContorl.x - middle;
    const dy = stageY - boxContorl.y - middle;
    const degrees = angleTo(dx, dy);
    const reach = Math.min(Math.hypot(dx, dy), (imgControlOuter.width - imgControlInside.width) / 2);
    const radians = (degrees * Math.PI) / 180;
    imgControlArrow.rotation = degrees;
    imgControlInside.x = middle + reach * Math.sin(radians);
    imgControlInside.y = middle - reach * Math.cos(radians);
    return directionOf(degrees);
  }

  private onRelease({ pointerId }: PointerInput): void {
    if (pointerId === this.fingerId) this.stop();
  }

  /** Ends what the finger began, also when it is still down. */
  stop(): void {
    if (this.fingerId === null) return;
    const { isSteering } = this;
    const { boxContorl, imgControlInside, imgControlArrow } = this.parts;
    this.fingerId = null;
    this.isSteering = false;
    boxContorl.visible = imgControlArrow.visible = false;
    imgControlInside.x = imgControlInside.y = boxContorl.width / 2;
    boxContorl.x = this.home.x;
    boxContorl.y = this.home.y;
    if (isSteering) this.role.stopUseControl();
  }

  destroy(): void {
    this.stop();
    stage.offOwner(this);
  }
}
