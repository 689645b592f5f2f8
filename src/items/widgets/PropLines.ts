/*
 * Lists properties as lines of name, amount, arrow and later amount. Calling show describes both
 * sets, fills the lines, adding some where needed, then sets the height and arranges the columns
 * by measured text width. Lines are kept and used again, so a shorter list blanks the spare ones
 * instead of removing them.
 */
import { Label, UIComponent } from '#engine';
import { ImageView } from '../../base/component/ImageView';
import { formatPropValue } from '../../shell/text/numberTexts';
import { type Amounts, describeProps, type PropFormat, type RangeStyle } from '../props/propTexts';

interface Line {
  name: Label;
  value: Label;
  arrow: ImageView;
  next: Label;
}

const gap = 12;
const arrowSize = 24;

/**
 * Properties with their amounts, one below the other; a second set shows what they will become. It is as high as
 * its lines.
 */
export class PropLines extends UIComponent {
  /** Lines side by side. */
  columns = 1;
  lineHeight = 32;
  /**
   * Read, like the colours, when a line is made; set them before the first show, since lines that
   * exist keep their look.
   */
  fontSize = 22;
  nameColor = '#c2b795';
  valueColor = '#f3e6c8';
  nextColor = '#6fd0a0';
  /** How amounts are written; usually by their kind. */
  format: PropFormat = formatPropValue;
  ranges: RangeStyle = true;

  private readonly lines: Line[] = [];

  show(properties: Amounts | null | undefined, next?: Amounts | null): void {
    const { format, ranges } = this;
    // Each set is filled up with zeros for what only the other has, and real amounts overwrite
    // them. With 10 of property 3 now and 20 of property 5 later, the present set is 10 and 0, the
    // later one 0 and 20.
    const now = describeProps({ ...zeros(next), ...properties }, { format, ranges });
    const later = next ? describeProps({ ...zeros(properties), ...next }, { format, ranges }) : [];
    while (this.lines.length < now.length) this.lines.push(this.addLine());
    this.lines.forEach((line, index) => {
      // A spare line finds no entry, so its texts become empty and its arrow hides.
      const { name = '', value = '', id } = now[index] ?? {};
      const nextValue = later.find((other) => other.id === id)?.value ?? '';
      line.name.text = name && `${name}:`;
      line.value.text = value;
      line.next.text = nextValue === value ? '' : nextValue;
      line.arrow.visible = line.next.text !== '';
    });
    // Five lines in two columns need three rows: 3 * 32 = 96. Arranging follows in any case, since
    // the texts may change while the height stays the same.
    this.height = Math.ceil(now.length / this.columns) * this.lineHeight;
    this.arrange();
  }

  protected override _sizeChanged(): void {
    super._sizeChanged();
    // Fields get their values only after the base constructor has run, so a size change during it
    // finds no lines yet.
    if (this.lines) this.arrange();
  }

  /** Names, amounts and later amounts stand in columns of their own. */
  private arrange(): void {
    const { lines, columns, lineHeight } = this;
    const width = this.width / columns;
    // Lines run across, so a column holds every line whose index leaves its number as remainder.
    // The leading 0 covers a column without lines, where the maximum would be -Infinity.
    const widest = (part: 'name' | 'value', column: number): number =>
      Math.max(
        0,
        ...lines.filter((_, index) => index % columns === column).map((line) => line[part].textWidth),
      );
    for (let column = 0; column < columns; column++) {
      const left = column * width;
      const valueX = left + widest('name', column) + gap;
      const arrowX = valueX + widest('value', column) + gap;
      const nextX = arrowX + arrowSize + 4;
      for (let index = column; index < lines.length; index += columns) {
        const { name, value, arrow, next } = lines[index]!;
        const y = Math.floor(index / columns) * lineHeight;
        place(name, left, y, lineHeight);
        place(value, valueX, y, lineHeight);
        place(next, nextX, y, lineHeight);
        arrow.x = arrowX;
        arrow.y = y + (lineHeight - arrowSize) / 2;
      }
    }
  }

  private addLine(): Line {
    const arrow = new ImageView('wgt/img_jiantoushang.png');
    arrow.size(arrowSize, arrowSize);
    const line = {
      name: this.createLabel(this.nameColor),
      value: this.createLabel(this.valueColor),
      arrow,
      next: this.createLabel(this.nextColor),
    };
    for (const part of Object.values(line)) this.addChild(part);
    return line;
  }

  private createLabel(color: string): Label {
    return Object.assign(new Label(), { color, fontSize: this.fontSize, valign: 'middle' });
  }
}

function place(label: Label, x: number, y: number, height: number): void {
  label.x = x;
  label.y = y;
  label.height = height;
}

const zeros = (properties: Amounts | null | undefined): Amounts =>
  Object.fromEntries(Object.keys(properties ?? {}).map((id) => [id, 0]));
