import type { Rectangle } from '../display/DisplayNode';
import { NodeEvent } from '../display/NodeEvent';
import { stage } from '../stage/Stage';
import { lineHeightOf, splitCharacters } from './characters';
import { alignShares, Label } from './Label';
import { dressField, type Field, placeOver, tellHostWhenKeyboardCloses } from './pageInput';

/** An input method takes the key, perhaps to choose a word; Safari says so in no other way. */
const inputMethodKey = 229;

/**
 * A text that can be edited: while it has the focus, a real input of the page lies exactly over it.
 * Raises "focus", "change" at every edit, and "blur".
 */
export class TextInput extends Label {
  maxChars = 0;
  multiline = false;
  editable = true;
  private _prompt = '';
  private _promptColor = '#a9a9a9';
  private _restrict = '';
  private permitted: RegExp | null = null;
  private field: Field | null = null;

  constructor(text = '') {
    super(text);
    this.hook(NodeEvent.CLICK, this, this.open);
    this.hook(NodeEvent.UNDISPLAY, this, this.close);
  }

  override get componentType(): string {
    return 'TextInput';
  }

  get prompt(): string {
    return this._prompt;
  }
  set prompt(value: string) {
    this._prompt = value ?? '';
    if (!this.text) this.textChanged();
  }
  get promptColor(): string {
    return this._promptColor;
  }
  set promptColor(value: string) {
    this._promptColor = value;
    if (!this.text) this.layoutChanged();
  }

  /** Characters allowed, as in a character class: "0-9a-z". */
  get restrict(): string {
    return this._restrict;
  }
  set restrict(value: string) {
    this._restrict = value ?? '';
    this.permitted = value ? new RegExp(`[${value}]`, 'u') : null;
  }

  get focus(): boolean {
    return this.field !== null;
  }
  set focus(value: boolean) {
    if (value) this.open();
    else this.close();
  }

  protected override get shownText(): string {
    return this.field ? '' : this.text || this._prompt;
  }
  protected override get shownColor(): string {
    return this.text || this.field ? this.color : this._promptColor;
  }

  protected override textChanged(): void {
    super.textChanged();
    if (this.field && this.field.value !== this.text) this.field.value = this.text;
  }

  private open(): void {
    if (this.field || !this.editable || this.disabled || !this.displayed) return;
    const field = document.createElement(this.multiline ? 'textarea' : 'input');
    this.field = field;
    field.value = this.text;
    field.placeholder = this._prompt;
    dressField(field, this.textStyle(), this.align, this.leading);
    // While an input method composes, the text is not the player's yet: correcting it would break the word.
    field.addEventListener('input', (event) => {
      if (!(event as InputEvent).isComposing) this.takeEdit(field);
    });
    field.addEventListener('compositionend', () => this.takeEdit(field));
    field.addEventListener('blur', () => this.close());
    field.addEventListener('keydown', (event) => {
      event.stopPropagation();
      const { key, keyCode } = event as KeyboardEvent;
      if (key === 'Enter' && keyCode !== inputMethodKey && !this.multiline) field.blur();
    });
    document.body.append(field);
    this.placeField();
    this.frameLoop(1, this.placeField);
    // The canvas holds the pointer, so a tap elsewhere would not take the focus away by itself.
    window.addEventListener('pointerdown', this.closeOutside, true);
    tellHostWhenKeyboardCloses();
    stage.keyboard.typeIn(field);
    // Phones open their keyboard only for a focus that comes within the tap.
    field.focus({ preventScroll: true });
    this.layoutChanged();
    this.event(NodeEvent.FOCUS);
  }

  private close(): void {
    const field = this.field;
    if (!field) return;
    this.takeEdit(field);
    this.field = null;
    this.clearTimer(this.placeField);
    window.removeEventListener('pointerdown', this.closeOutside, true);
    field.blur();
    field.remove();
    stage.keyboard.endTyping();
    this.textChanged();
    const typed = this.text;
    this.event(NodeEvent.BLUR);
    // The tap that ends the typing may be the one that pays, and meant what was typed.
    if (this.text !== typed) stage.noteUnseen(stage);
  }

  private readonly closeOutside = (event: Event): void => {
    if (event.target !== this.field) this.close();
  };

  private takeEdit(field: Field): void {
    const text = this.allowed(field.value);
    if (field.value !== text) field.value = text;
    if (text === this.text) return;
    this.text = text;
    this.event(NodeEvent.CHANGE);
  }

  private allowed(text: string): string {
    const { permitted } = this;
    if (permitted)
      text = Array.from(text)
        .filter((character) => permitted.test(character))
        .join('');
    return this.maxChars > 0 ? splitCharacters(text).slice(0, this.maxChars).join('') : text;
  }

  /** Lays the input over the text, glyph on glyph; views move and phones resize while one types. */
  private placeField(): void {
    if (this.field) placeOver(this.field, this, this.editArea());
  }

  private editArea(): Rectangle {
    const [top = 0, right = 0, bottom = 0, left = 0] = this.padding.split(',').map(Number);
    const x = left;
    const y = top;
    const width = this.width - left - right;
    const height = this.height - top - bottom;
    const lineHeight = lineHeightOf(this.fontSize);
    if (this.multiline) return { x, y, width, height: Math.max(height, lineHeight) };
    const tails = lineHeight / 4;
    const lineTop = y + (height - lineHeight) * alignShares[this.valign];
    return { x, y: lineTop - tails, width, height: lineHeight + 2 * tails };
  }
}
