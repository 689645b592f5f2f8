/** How long an on-screen keyboard takes to slide away. */
const slideMs = 500;
/** Between the field and the keyboard, in pixels of the page. */
const margin = 24;

/**
 * An on-screen keyboard may make the page lower. The game keeps its size then, and is pushed up until the field in
 * which the player types stands above the keyboard.
 */
export class KeyboardLift {
  private field: HTMLElement | null = null;
  private slide: ReturnType<typeof setTimeout> | undefined;
  /** Of the page above the keyboard; 0 without one. */
  private height = 0;

  /** `onGone` runs when the page is still lower after the typing, so that it was no keyboard. */
  constructor(
    private readonly canvas: HTMLCanvasElement,
    private readonly onGone: () => void,
  ) {}

  typeIn(field: HTMLElement): void {
    clearTimeout(this.slide);
    this.field = field;
    if (this.height) this.pushUp(field); // from one field to the next the keyboard stays
  }

  endTyping(): void {
    clearTimeout(this.slide);
    this.slide = setTimeout(() => {
      this.field = null;
      if (this.height) this.onGone();
    }, slideMs);
  }

  /** Answers whether a keyboard has taken the lower part of the page; else the canvas is in its place again. */
  holds(width: number, height: number): boolean {
    const { canvas, field } = this;
    const isCovered = field !== null && width === canvas.clientWidth && height < canvas.clientHeight;
    if (!isCovered) {
      canvas.style.top = '0';
      this.height = 0;
    } else if (height !== this.height) {
      // The field follows the canvas with the next frame; until then the page may tell of its size again.
      this.height = height;
      this.pushUp(field);
    }
    return isCovered;
  }

  private pushUp(field: HTMLElement): void {
    const { canvas, height } = this;
    const bottom = field.getBoundingClientRect().bottom - canvas.getBoundingClientRect().top;
    const hidden = canvas.clientHeight - height;
    canvas.style.top = `${-Math.min(hidden, Math.max(0, bottom + margin - height))}px`;
  }
}
