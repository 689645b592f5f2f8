/*
 * Checks that a tap in the middle of a place reaches the place itself and not its background
 * picture, since InheritSlots listens for clicks on the place. Classes and layouts are registered
 * first because the layout refers to InheritItemView by name.
 */
import { expect, it } from 'vitest';
import { registerLoginComponents } from '../../base/components';
import { registerViewClass } from '../../base/registerViewClass';
import { pass } from '../../base/testing';
import { View } from '../../base/View';
import { InheritItemView } from './InheritItemView';
import { InheritWeaponView } from './InheritSlots';
import layouts from './inherit.layout';

it('a finger on the icon chooses its place on the body', async () => {
  registerLoginComponents();
  registerViewClass(InheritItemView, 'InheritItemView');
  registerViewClass(InheritWeaponView, 'InheritWeaponView');
  View.setSkinMap(layouts);
  const places = new InheritWeaponView();
  await pass();
  for (const place of places.boxSlots.children) {
    const [x, y] = [place.x + place.width / 2, place.y + place.height / 2];
    expect(places.findPointerTarget(x, y)).toBe(place);
  }
});
