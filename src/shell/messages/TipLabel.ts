import { ColorMatrixFilter, type HtmlStyle, HtmlText, ImageBase, stage, timers, UIComponent } from '#engine';
import type { TimedQueue } from './TimedQueue';

export type LabelStyle = Partial<HtmlStyle>;

/** Moves a tip from the middle of the stage, by points and by shares of its text's size. */
export interface TipLayout {
  horizontalLayout?: number;
  horizontalLayoutDiff?: number;
  verticalLayout?: number;
  verticalLayoutDiff?: number;
}

export interface TipBackground {
  skin?: string;
  sizeGrid?: string;
  width?: number;
  height?: number;
}

export interface TipStyle {
  labelStyle?: LabelStyle;
  backgroundImageStyle?: TipBackground;
  layout?: TipLayout;
  /** Tips of one queue appear one after another. */
  queue?: TimedQueue;
  /** Shows the tip and calls `done` when it may go. */
  animator?: (label: TipLabel, done: () => void) => void;
  /** The toast layer by default. */
  layer?: number;
  container?: UIComponent;
}

const width = 676;
const height = 57;
const maxBackgroundWidth = 715;
const maxTextWidth = 640;
const minBackgroundHeight = 60;
/** How far most tips fly up. */
export const tipFlight = 200;

/** From the text's own colour to a warmer one and back. */
const flashMs = 500;
const flashSteps = 10;
/** By steps; all tips share them. */
const flashFilters: ColorMatrixFilter[] = [];

/** Texts that need a word more than the one who shows them says. */
const additions: Record<string, string> = {
  没有找到合适的元神: '<br/>建议镶嵌更好的元神并熔炼多余元神',
};

/** A floating tip: a rich text on a strip that fits it. */
export class TipLabel extends UIComponent {
  declare private background: ImageBase;
  declare private content: HtmlText;
  private flashedMs = 0;

  static create(
    labelStyle: LabelStyle,
    background: TipBackground | undefined,
    text: string,
    layout?: TipLayout,
  ): TipLabel {
    const label = new TipLabel();
    Object.assign(label.content.style, labelStyle);
    label.text = text + (additions[text] ?? '');
    if (background) label.dressBackground(background);
    label.initSize(layout);
    return label;
  }

  protected override createChildren(): void {
    this.size(width, height);
    this.mouseEnabled = false;
    this.background = this.addChild(new ImageBase('common.d/img_tiaojianbuzhu.png'));
    this.background.sizeGrid = '8,0,8,0';
    this.background.size(maxBackgroundWidth, minBackgroundHeight);
    this.content = this.addChild(new HtmlText());
    Object.assign(this.content.style, {
      color: '#00fd00',
      fontSize: 24,
      wordWrap: false,
      stroke: 2,
      strokeColor: '#000000',
      align: 'center',
    } satisfies LabelStyle);
  }

  set text(value: string) {
    const { content } = this;
    content.innerHTML = String(value);
    // One line as long as it fits on the stage.
    if (content.contentWidth > maxTextWidth)
      Object.assign(content.style, { wordWrap: true, width: maxTextWidth });
    const { contentWidth, contentHeight } = content;
    content.x = Math.floor((this.width - contentWidth) / 2);
    content.y = Math.floor((this.height - contentHeight) / 2);
    this.background.width = Math.min(2.5 * contentWidth, maxBackgroundWidth);
    this.background.height = Math.max(contentHeight + 20, minBackgroundHeight);
    this.centerBackground();
  }

  /** Puts the label into the middle of the stage, moved as the layout says. */
  initSize({
    horizontalLayout = 0,
    horizontalLayoutDiff = 0,
    verticalLayout = 0,
    verticalLayoutDiff = 0,
  }: TipLayout = {}): void {
    this.pivotX = this.width / 2;
    this.pivotY = this.height / 2;
    this.x = stage.width / 2 + horizontalLayoutDiff + horizontalLayout * (this.content.contentWidth + 20);
    this.y = stage.height / 2 + verticalLayoutDiff + verticalLayout * (this.content.contentHeight + 20);
  }

  flash(): void {
    this.flashedMs = 0;
    this.frameLoop(1, this.stepFlash);
  }
  stopFlash(): void {
    this.clearTimer(this.stepFlash);
    this.content.filters = null;
  }

  private stepFlash(): void {
    this.flashedMs += timers.deltaMs;
    const share = 1 - Math.abs(1 - (((2 * this.flashedMs) / flashMs) % 2));
    const filter = flashFilter(Math.round(share * flashSteps));
    if (this.content.filters?.[0] !== filter) this.content.filters = [filter];
  }

  private dressBackground(style: TipBackground): void {
    Object.assign(this.background, style);
    this.centerBackground();
  }

  private centerBackground(): void {
    this.background.x = Math.floor((this.width - this.background.width) / 2);
    this.background.y = Math.floor((this.height - this.background.height) / 2);
  }
}

function flashFilter(step: number): ColorMatrixFilter {
  let filter = flashFilters[step];
  if (!filter) {
    const rest = 1 - (0.4 * step) / flashSteps;
    filter = flashFilters[step] = new ColorMatrixFilter();
    // biome-ignore format: a matrix reads by its rows
    filter.matrix = [
      1, 0, 0, 0, 0,
      0, rest, 0, 0, 0,
      0, 0, rest, 0, 0,
      0, 0, 0, 1, 0,
    ];
  }
  return filter;
}
