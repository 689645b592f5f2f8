/*
 * Checks the layout, the red points and the change of container of components through real parent
 * and child trees. Sizes and places are set first, then the results are read, either at once or
 * after `stepFrame` where the work is put off with `callLater`. The static hooks for badge
 * pictures and open keys are shared by all components, so the tests that set them also reset them.
 */
import { afterEach, beforeEach, describe, expect, it } from 'vitest';
import { Box, ImageBase, Label, stepFrame, UIComponent } from '#engine';

/**
 * Adds the child before it sets the properties, since anchors do nothing without a parent. The
 * setters run in the order of the keys.
 */
function add(parent: UIComponent, props: Partial<UIComponent>): UIComponent {
  const child = parent.addChild(new UIComponent());
  return Object.assign(child, props);
}
const placeOf = ({ x, y, width, height }: UIComponent): number[] => [x, y, width, height];

describe('relative layout', () => {
  it.each([
    { rule: 'centres', props: { centerX: 10, centerY: -5 }, place: [110, 35, 100, 20] },
    { rule: 'keeps to the far edges', props: { right: 30, bottom: 10 }, place: [170, 70, 100, 20] },
    {
      rule: 'fills the room between two edges',
      props: { left: 20, right: 30, top: 5 },
      place: [20, 5, 250, 20],
    },
    { rule: 'counts the scale', props: { scaleX: 0.5, left: 20, right: 30 }, place: [20, 0, 500, 20] },
    { rule: 'counts the anchor point', props: { anchorX: 0.5, centerX: 0 }, place: [150, 0, 100, 20] },
  ])('$rule', ({ props, place }) => {
    // The size changes after the child is anchored, so the expected places come from a second
    // layout. Centred: (300 - 100) / 2 + 10 = 110. Between two edges: 300 - 20 - 30 = 250, and at
    // scale 0.5 the width must be 500 to cover that. With the anchor point in the middle, the
    // pivot of 50 moves x from 100 to 150.
    const parent = new UIComponent().size(100, 50);
    const child = add(parent, { width: 100, height: 20, ...props });
    parent.size(300, 100);
    expect(placeOf(child)).toEqual(place);
  });

  it('gives a component without a size that of its visible children', () => {
    const parent = new Box();
    const holder = add(new UIComponent().size(500, 500), { right: 0 });
    holder.addChild(parent);
    // Held at all four edges, it asks for no room itself and only takes what the others need.
    const ground = add(parent, { left: 0, right: 0, top: 0, bottom: 0 });
    add(parent, { x: 10, width: 90, height: 40 });
    const wide = add(parent, { width: 200, height: 10 });
    // The widest child gives 200 and the highest 40, so the holder at the right edge stands at 500
    // - 200 = 300. Without the wide child, 10 + 90 = 100 remains and the holder moves to 400.
    expect([...placeOf(ground), holder.x]).toEqual([0, 0, 200, 40, 300]);
    wide.visible = false;
    expect([...placeOf(ground), holder.x]).toEqual([0, 0, 100, 40, 400]);
  });
});

it('what fills a component follows a text in it that needs more lines', () => {
  const bubble = new Box();
  bubble.width = 300;
  const ground = add(bubble, { left: 0, right: 0, top: 0, bottom: 0 });
  const text = bubble.addChild(new Label('长风破浪会有时直挂云帆'));
  Object.assign(text, { fontSize: 20, wordWrap: true, left: 0, right: 0 });
  expect(ground.height).toBe(25);
  // Eleven characters of about 20 pixels fit on one line of 300 but need three of 100. The ground
  // comes before the text, so it gets the new height only in the second pass of the layout.
  bubble.width = 100;
  expect([ground.height, bubble.height]).toEqual([75, 75]);
});

describe('a red point', () => {
  beforeEach(() => {
    UIComponent.createBadgeImage = () => new UIComponent().size(28, 28);
  });
  afterEach(() => {
    UIComponent.createBadgeImage = null;
  });
  // Finds the red point by its `floating` flag, which is set when the badge is created.
  const badgeIn = (container: UIComponent): UIComponent | undefined =>
    container.children.find((child) => (child as UIComponent).floating) as UIComponent | undefined;

  it.each([
    { style: null, place: [72, 0, 1] },
    { style: { diffX: 10, diffY: -5, scale: 0.75 }, place: [82, -5, 0.75] },
  ])('hangs at the top right corner with style $style', ({ style, place }) => {
    // The corner is 100 - 28 = 72. The offsets are added to it, and the style's scale does not
    // change the width used here.
    const button = new UIComponent().size(100, 40);
    button.badgeStyle = style;
    button.badge = true;
    const { x, y, scaleX } = badgeIn(button)!;
    expect([x, y, scaleX]).toEqual(place);
  });

  it('is made only when it is first seen', () => {
    const button = new UIComponent().size(100, 40);
    button.visible = false;
    button.badge = true;
    expect(badgeIn(button)).toBeUndefined();
    button.visible = true;
    expect(badgeIn(button)?.visible).toBe(true);
    // A red point that was made once is hidden, not removed.
    button.badgeEnable = false;
    expect(badgeIn(button)?.visible).toBe(false);
  });

  it('hangs in a container further up, and moves and hides with all that lies between', () => {
    const list = new UIComponent().size(300, 300);
    const cell = add(list, { x: 50, y: 60, width: 200, height: 50 });
    const button = add(cell, { x: 10, width: 100, height: 40 });
    button.badgeStyle = { displayIndex: 2 };
    button.badge = true;
    const badge = badgeIn(list)!;
    // The corner 72 climbs two parents: 72 + 10 in the cell, then + 50 in the list gives 132, and
    // y becomes 60.
    expect([badge.x, badge.y]).toEqual([132, 60]);
    cell.y = 200;
    // Moves are followed before the next drawing, while hiding and showing below take effect at
    // once.
    stepFrame(16);
    expect(badge.y).toBe(200);
    cell.visible = false;
    expect(badge.visible).toBe(false);
    cell.visible = true;
    expect(badge.visible).toBe(true);
    // The move puts off a new placing of the red point, which runs after `badge` is off and must
    // not show it again.
    button.x += 5;
    button.badge = false;
    stepFrame(16);
    expect(badge.visible).toBe(false);
  });

  it('stops climbing at the top and then takes the scale of its component', () => {
    const parent = new UIComponent().size(300, 300);
    const button = add(parent, { width: 100, height: 40, scaleX: 0.5, scaleY: 2 });
    button.badgeStyle = { displayIndex: 2 };
    button.badge = true;
    const badge = badgeIn(parent)!;
    // Only one of the two parents exists, so the climb ends early. The corner is scaled to 72 *
    // 0.5 = 36, and the picture takes over the button's scales.
    expect([badge.x, badge.scaleX, badge.scaleY]).toEqual([36, 0.5, 2]);
  });
});

describe('a component that has moved to another container', () => {
  function build() {
    const root = new UIComponent().size(600, 600);
    const home = add(root, { x: 100, y: 20, width: 300, height: 100 });
    const layer = add(root, { x: 150, y: 20, width: 300, height: 100 });
    return { root, home, layer };
  }

  it('stands where it would stand at home, and returns there', () => {
    const { home, layer } = build();
    const label = add(home, { right: 10, y: 7, width: 50, height: 20 });
    label.leaveToTarget(layer);
    stepFrame(16);
    // At home x is 300 - 50 - 10 = 240, which is 340 in the root and 190 in the layer. The right
    // distance there becomes 300 - 190 - 50 = 60.
    expect([label.parent === layer, label.right, label.x, label.y]).toEqual([true, 60, 190, 7]);
    home.x += 30;
    home.width = 400;
    stepFrame(16);
    // The old anchor still counts from home: 130 + 400 - 10 - 50 = 470.
    expect(label.localToGlobal({ x: 0, y: 0 })).toEqual({ x: 470, y: 27 });
    label.flybackToParent();
    expect([label.parent === home, label.right, label.x, label.y]).toEqual([true, 10, 340, 7]);
  });

  it('is seen only while its home is, and ends with it', () => {
    const { home, layer } = build();
    const shown = add(home, { width: 50, height: 20 });
    const hidden = add(home, { width: 50, height: 20, visible: false });
    for (const part of [shown, hidden]) part.leaveToTarget(layer);
    home.visible = false;
    expect([shown.visible, hidden.visible]).toEqual([false, false]);
    home.visible = true;
    // Each part keeps its own wish to be seen, so the return of the home does not reveal the
    // hidden one.
    expect([shown.visible, hidden.visible]).toEqual([true, false]);
    // The parts are children of the layer by now, yet they are destroyed with the home they left.
    home.destroy();
    expect([shown.destroyed, layer.numChildren]).toEqual([true, 0]);
  });

  it('is offered again as the target of its open key', () => {
    const offered: unknown[] = [];
    UIComponent.registerOpenKey = (key, component) => offered.push(key, component);
    const { home, layer } = build();
    const button = add(home, { openKey: '$bag$' });
    button.leaveToTarget(layer);
    button.flybackToParent();
    // Reset before the check, so that a failure leaves no hook behind for other tests.
    UIComponent.registerOpenKey = null;
    expect(offered).toEqual(['bag', button, 'bag', button]);
  });
});

it('an image as red point does not widen what it hangs on', () => {
  UIComponent.createBadgeImage = () => new ImageBase().size(28, 28);
  const box = new Box();
  add(box, { width: 100, height: 40 });
  box.badgeStyle = { diffX: 20 };
  // The red point reaches from 92 to 120, but a floating child is left out of the measure.
  box.badge = true;
  UIComponent.createBadgeImage = null;
  expect(box.width).toBe(100);
});
