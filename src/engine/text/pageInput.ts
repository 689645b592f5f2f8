import type { DisplayNode, Rectangle } from '../display/DisplayNode';
import { device } from '../stage/device';
import { stage } from '../stage/Stage';
import { viewport } from '../stage/viewport';
import { timers } from '../time/timers';
import { baselineOf, cssFont, lineHeightOf, pageBaselineOf, type TextStyle } from './characters';

export type Field = HTMLInputElement | HTMLTextAreaElement;

/** Frames that the on-screen keyboard takes to slide away. */
const keyboardFrames = 5;

/** Makes a text field of the page look like a text of ours. */
export function dressField(field: Field, style: TextStyle, align: string, leading: number): void {
  const { fontSize } = style;
  const multiline = field instanceof HTMLTextAreaElement;
  Object.assign(field.style, {
    position: 'fixed',
    left: '0',
    top: `${baselineOf(fontSize) - pageBaselineOf(style)}px`,
    margin: '0',
    padding: '0',
    border: '0',
    outline: 'none',
    resize: 'none',
    background: 'transparent',
    boxSizing: 'border-box',
    zIndex: '1',
    font: cssFont(style),
    fontKerning: 'none',
    // A single line stands in the middle of its field; fixed, it would lose the tails of its letters.
    lineHeight: multiline ? `${lineHeightOf(fontSize) + leading}px` : 'normal',
    letterSpacing: `${style.letterSpacing}px`,
    color: style.color,
    textAlign: align,
  });
  field.autocomplete = 'off';
  field.spellcheck = false;
}

/** Lays the field over an area of a node, with all that moves, turns and scales the node. */
export function placeOver(field: Field, node: DisplayNode, area: Rectangle): void {
  const origin = node.localToGlobal(area);
  const right = node.localToGlobal({ x: area.x + 1, y: area.y });
  const down = node.localToGlobal({ x: area.x, y: area.y + 1 });
  const canvas = stage.canvas.getBoundingClientRect();
  const { scale } = viewport;
  const matrix = [
    (right.x - origin.x) * scale,
    (right.y - origin.y) * scale,
    (down.x - origin.x) * scale,
    (down.y - origin.y) * scale,
    canvas.left + origin.x * scale,
    canvas.top + origin.y * scale,
  ];
  field.style.transformOrigin = '0 0';
  field.style.transform = `matrix(${matrix.map((part) => part.toFixed(5)).join(',')})`;
  field.style.width = `${area.width}px`;
  field.style.height = `${area.height}px`;
}

/** A host page that made room for the keyboard of an iPhone puts its layout back on this message. */
export function tellHostWhenKeyboardCloses(): void {
  if (!device.onIOS || window.parent === window) return;
  const post = (): void => window.parent.postMessage({ action: 'gamehidekeyboard' }, '*');
  document.body.addEventListener('focusout', () => timers.frameOnce(keyboardFrames, {}, post), {
    once: true,
  });
}
