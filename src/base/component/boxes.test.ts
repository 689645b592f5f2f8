/*
 * Lays out small tiles of known size and compares the result as one string of box size and child
 * places. `fill` sets the properties before adding children, and `placesOf` runs a frame first,
 * because the layout comes later than the change that asked for it.
 */
import { describe, expect, it } from 'vitest';
import { stepFrame, UIComponent } from '#engine';
import { HBox } from './HBox';
import type { StackBox } from './StackBox';
import { TileBox } from './TileBox';
import { VBox } from './VBox';

const tile = (width = 10, height = 10): UIComponent => new UIComponent().size(width, height);

function fill<T extends StackBox>(box: T, props: Partial<T>, ...children: UIComponent[]): T {
  Object.assign(box, props);
  for (const child of children) box.addChild(child);
  return box;
}
const placesOf = (box: StackBox): string => {
  stepFrame(16);
  const places = box.children.map(({ x, y }) => `${x},${y}`);
  return `${box.width}x${box.height}: ${places.join(' ')}`;
};

describe('a box', () => {
  it('puts its children side by side, or one below the other', () => {
    const children = () => [tile(10, 10), tile(20, 30), tile(10, 20)];
    // 10 + 20 + 10 and two gaps of 5 make 50. In the middle of a height of 30, the tile of 10
    // begins at 10 and the one of 20 at 5.
    expect(placesOf(fill(new HBox(), { space: 5, align: 'middle' }, ...children()))).toBe(
      '50x30: 0,10 15,0 40,5',
    );
    expect(placesOf(fill(new VBox(), { space: 5, align: 'right' }, ...children()))).toBe(
      '20x70: 10,0 0,15 10,50',
    );
  });

  it('orders its children by their places', () => {
    const [first, second, third] = [30, 0, 20].map((x) => Object.assign(tile(), { x }));
    // The old x decides the order: 0, 20, 30. The first child, at 30, therefore comes last and
    // lands at 20.
    expect(placesOf(fill(new HBox(), {}, first!, second!, third!))).toBe('30x10: 20,0 0,0 10,0');
  });

  it('adds children at the end, leaves out hidden ones when told, and may stand still', () => {
    const box = fill(new HBox(), {}, tile(), tile());
    expect(placesOf(box)).toBe('20x10: 0,0 10,0');
    box.addChild(tile());
    expect(placesOf(box)).toBe('30x10: 0,0 10,0 20,0');
    box.filterVisible = true;
    box.getChildAt(0)!.visible = false;
    // The hidden child keeps its place but takes no room, so the next one begins at 0 too.
    expect(placesOf(box)).toBe('20x10: 0,0 0,0 10,0');
    box.autoLayout = false;
    // Without automatic layout the child stays at 70, yet the box still grows to its right edge,
    // 80.
    box.addChild(tile()).x = 70;
    expect(placesOf(box)).toBe('80x10: 0,0 0,0 10,0 70,0');
  });
});

describe('a tile box', () => {
  const five = () => [tile(), tile(), tile(), tile(), tile()];
  it.each([
    { props: {}, places: '38x22: 0,0 0,12 14,0 14,12 28,0' },
    { props: { hdir: 'left' }, places: '38x22: 28,0 28,12 14,0 14,12 0,0' },
    { props: { vdir: 'top' }, places: '38x22: 0,12 0,0 14,12 14,0 28,12' },
    { props: { isVertical: false }, places: '22x38: 0,0 12,0 0,14 12,14 0,28' },
  ])('with $props', ({ props, places }) => {
    // Two tiles and a gap of 2 fill a column of 22; three columns with gaps of 4 make 38.
    // `isVertical: false` exchanges the two.
    const box = fill(new TileBox(), { repeat: 2, space: 2, space2: 4, ...props }, ...five());
    expect(placesOf(box)).toBe(places);
  });

  it('aligns within a column and is empty without children', () => {
    const box = fill(new TileBox(), { repeat: 2 }, tile(30), tile(10));
    // The wider tile makes the column 30, and the one of 10 stands in its middle.
    expect(placesOf(box)).toBe('30x20: 0,0 10,10');
    box.removeChildren();
    stepFrame(16);
    expect([box.width, box.height]).toEqual([0, 0]);
  });
});
