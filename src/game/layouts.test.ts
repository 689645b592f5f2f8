/// <reference types="vite/client" />
import { beforeAll, expect, it } from 'vitest';
import { componentTypes, type LayoutNode, runtimeClasses, setErrorReporter, stage } from '#engine';
import { CellView } from '../base/component/CellView';
import { registerGameComponents, registerLoginComponents } from '../base/components';
import { registerViewClass } from '../base/registerViewClass';
import type { EventKind, SkinMap } from '../base/SkinRecord';
import { View } from '../base/View';
import { loginViews } from '../core/login/loginViews';
import { devViews } from '../dev/devViews';
import { sharedLayouts } from './gameViewBindings';
import { gameComponents, gameViews } from './gameViews';

const files = import.meta.glob<{ default: SkinMap }>('../**/*.layout.ts', { eager: true });
const layouts: SkinMap = Object.assign({}, ...Object.values(files).map((file) => file.default));
const classes = Object.entries({ ...loginViews, ...gameViews, ...devViews }) as [string, typeof View][];

beforeAll(() => {
  stage.size(720, 1280);
  registerLoginComponents();
  registerGameComponents();
  for (const [name, type] of Object.entries(gameComponents)) runtimeClasses.set(name, type);
  for (const [name, type] of classes) registerViewClass(type, name);
  for (const [layout, views] of Object.entries(sharedLayouts))
    for (const name of views) View.registerBindView(name, layout);
  View.setSkinMap(layouts);
});

it('has a layout for every registered view', () => {
  expect(classes.map(([name]) => name).filter((name) => !View.getSkin(name))).toEqual([]);
});

it('has a method for every event that a layout binds', () => {
  const missing = classes.flatMap(([name, type]) =>
    Object.entries(View.getSkin(name)?.uiEvent ?? {}).flatMap(([path, kinds]: [string, EventKind[]]) => {
      const component = path.replace(/\d+$/, '').replace(/^./, (first) => first.toUpperCase());
      // The list around a cell hears its buttons too.
      const needed = kinds.filter((kind) => kind !== 'click' || !(type.prototype instanceof CellView));
      const methods = needed.map(
        (kind) => `on${component}${kind.replace(/^./, (first) => first.toUpperCase())}`,
      );
      return methods.filter((method) => !(method in type.prototype)).map((method) => `${name}.${method}`);
    }),
  );
  expect(missing).toEqual([]);
});

it('builds every layout, with all the components that it names', () => {
  const problems: unknown[] = [];
  setErrorReporter((error) => problems.push(error));
  for (const [name, skin] of Object.entries(layouts)) {
    const view = new View();
    view.initSkin(skin);
    for (const path of Object.keys({ ...(skin.uiEvent as object), ...skin.uiGuide, ...skin.uiOpen }))
      if (!view.getCompInfo(view, path).comp) problems.push(`${name}: nothing is named ${path}`);
    problems.push(...unknownTypes(skin.uiView as LayoutNode).map((type) => `${name}: no class for ${type}`));
    view.destroy();
  }
  setErrorReporter(console.error);
  expect(problems).toEqual([]);
});

/** Cells and pages are built later; their classes must be there all the same. */
function unknownTypes({ type, props, child = [] }: LayoutNode): string[] {
  const name = String(props?.runtime ?? type);
  const known = props?.runtime ? runtimeClasses.has(name) : componentTypes.has(name);
  return [...(known ? [] : [name]), ...child.flatMap(unknownTypes)];
}
