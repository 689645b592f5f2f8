/// <reference types="vite/client" />
import { beforeAll, describe, expect, it } from 'vitest';
import { componentTypes, type LayoutNode, runtimeClasses, setErrorReporter, stage } from '#engine';
import { BaseDialog } from '../base/BaseDialog';
import { CellView } from '../base/component/CellView';
import { registerGameComponents, registerLoginComponents } from '../base/components';
import { registerViewClass } from '../base/registerViewClass';
import type { EventKind, SkinMap, SkinRecord } from '../base/SkinRecord';
import { View } from '../base/View';
import { loginViews } from '../core/login/loginViews';
import { devViews } from '../dev/devViews';
import { sharedLayouts } from './gameViewBindings';
import { gameComponents, gameViews } from './gameViews';
import { findBadPlaces, isFullScreen } from './touchTargets';

/**
 * Found by file name, so a new layout file is tested without being listed here.
 */
const files = import.meta.glob<{ default: SkinMap }>('../**/*.layout.ts', { eager: true });
/**
 * Layout names must be unique across all files, since of two equal names only the last record is
 * kept.
 */
const layouts: SkinMap = Object.assign({}, ...Object.values(files).map((file) => file.default));
const classes = Object.entries({ ...loginViews, ...gameViews, ...devViews }) as [string, typeof View][];

beforeAll(() => {
  stage.size(720, 1280);
  registerLoginComponents();
  registerGameComponents();
  for (const [name, type] of Object.entries(gameComponents)) runtimeClasses.set(name, type);
  for (const [name, type] of classes) registerViewClass(type, name);
  // The table runs from layout to views, so TitleDlg, for one, is bound to the layout
  // CommonTabbarDlg.
  for (const [layout, views] of Object.entries(sharedLayouts))
    for (const name of views) View.registerBindView(name, layout);
  View.setSkinMap(layouts);
});

it('has a layout for every registered view', () => {
  expect(classes.filter(([, type]) => !View.getClassSkin(type)).map(([name]) => name)).toEqual([]);
});

it('has a view for every layout', () => {
  // Records are compared by identity, not by name: a layout shared by several views counts as used
  // as soon as one of them resolves to it.
  const used = new Set([...classes.map(([, type]) => View.getClassSkin(type)), ...namedSkins()]);
  expect(Object.keys(layouts).filter((name) => !used.has(layouts[name]))).toEqual([]);
});

it('has a method for every event that a layout binds', () => {
  const missing = classes.flatMap(([name, type]) =>
    Object.entries(View.getClassSkin(type)?.uiEvent ?? {}).flatMap(([path, kinds]: [string, EventKind[]]) => {
      // The list around a cell hears its buttons too.
      const needed = kinds.filter((kind) => kind !== 'click' || !(type.prototype instanceof CellView));
      const methods = needed.map((kind) => handlerOf(path, kind));
      // The in operator also sees inherited methods, so a handler in a base class satisfies every
      // view derived from it.
      return methods.filter((method) => !(method in type.prototype)).map((method) => `${name}.${method}`);
    }),
  );
  expect(missing).toEqual([]);
});

/** Of several components whose names differ in digits alone, one method hears all. */
const handlerOf = (path: string, kind: string): string => {
  // For the path boxTop.btnBuy2 and the kind click this gives onBtnBuyClick: the parents go, then
  // the digits at the end, then both parts get a capital. A path without a dot is taken whole.
  const component = path.slice(path.lastIndexOf('.') + 1).replace(/\d+$/, '');
  return `on${[component, kind].map((part) => part.replace(/^./, (first) => first.toUpperCase())).join('')}`;
};

it('has an event for every method that is named after a component', () => {
  const handler = /^on(Btn|Img|Lst|Lbl|Hlbl|Chk|Tbr|Tab|Txt|Box)\w*(Click|Select|Render|Change|Link)$/;
  const handlersIn = (skin: SkinRecord | undefined): string[] =>
    (Object.entries(skin?.uiEvent ?? {}) as [string, EventKind[]][]).flatMap(([path, kinds]) =>
      kinds.map((kind) => handlerOf(path, kind)),
    );
  // A layout that is given by name can sit inside another view, so its events count as bound for
  // every class.
  const given = namedSkins().flatMap(handlersIn);
  const unheard = new Map<string, boolean>();
  for (const [, type] of classes) {
    const bound = new Set([...given, ...handlersIn(View.getClassSkin(type))]);
    // Climbs from the view through its base classes and stops before View and BaseDialog, whose
    // own methods are not checked. Each registered class must descend from one of the two for the
    // walk to end.
    for (let owner = type; owner !== View && owner !== BaseDialog; owner = Object.getPrototypeOf(owner))
      for (const method of Object.getOwnPropertyNames(owner.prototype).filter((name) => handler.test(name))) {
        const name = `${owner.name}.${method}`;
        // Once false, an entry stays false: a method of a base class is in order if at least one
        // view that inherits it binds the event. If view A binds it and view B does not, the
        // result is false in either order.
        unheard.set(name, unheard.get(name) !== false && !bound.has(method));
      }
  }
  expect([...unheard].filter(([, isUnheard]) => isUnheard).map(([name]) => name)).toEqual([]);
});

it('builds every layout, with all the components that it names', () => {
  const problems: unknown[] = [];
  // Errors that the engine reports while building join the list instead of passing unnoticed.
  setErrorReporter((error) => problems.push(error));
  for (const [name, skin] of Object.entries(layouts)) {
    const view = new View();
    view.initSkin(skin);
    // Events, guides and openings are all keyed by component path, so each key must lead to a
    // component in the built view.
    for (const path of Object.keys({ ...(skin.uiEvent as object), ...skin.uiGuide, ...skin.uiOpen }))
      if (!view.getCompInfo(view, path).comp) problems.push(`${name}: nothing is named ${path}`);
    problems.push(...unknownTypes(skin.uiView as LayoutNode).map((type) => `${name}: no class for ${type}`));
    view.destroy();
  }
  // Restored before the expectation, because a failing one throws and would leave the collecting
  // reporter in place.
  setErrorReporter(console.error);
  expect(problems).toEqual([]);
});

describe('every button can be hit with a thumb', () => {
  // As the stage is on usual and on tall phones, tablets and desktops.
  it.each([
    [720, 1280],
    [720, 1680],
    [960, 1280],
    [2276, 1280],
  ])('on a stage of %i by %i', (width, height) => {
    stage.size(width, height);
    // At 720 by 1280 every layout is examined, on the other stages only those that fill the
    // screen.
    const views = Object.entries(layouts).filter(
      ([, skin]) => (width === 720 && height === 1280) || isFullScreen(skin),
    );
    expect(
      views.flatMap(([name, skin]) => findBadPlaces(skin).map((problem) => `${name}.${problem}`)),
    ).toEqual([]);
  });
});

/** Layouts that a view is given by name: by code, or by another layout. */
function namedSkins(): (SkinRecord | undefined)[] {
  // Searching the JSON text finds a viewSkin at any depth of the tree, in cells and pages too.
  const names = Object.values(layouts).flatMap(({ uiView }) => [
    ...JSON.stringify(uiView).matchAll(/"viewSkin":"(\w+)"/g),
  ]);
  // The two literal names are the ones given by code. A name without a layout yields undefined,
  // which handlersIn treats as having no events.
  return ['MsgCheckBox', 'ChatMenu', ...names.map(([, name]) => name!)].map((name) => View.getSkin(name));
}

/** Cells and pages are built later; their classes must be there all the same. */
function unknownTypes({ type, props, child = [] }: LayoutNode): string[] {
  // A runtime takes precedence over the type and is looked up in its own registry: a Box with a
  // runtime needs that class in runtimeClasses, and its type is not checked.
  const name = String(props?.runtime ?? type);
  const known = props?.runtime ? runtimeClasses.has(name) : componentTypes.has(name);
  return [...(known ? [] : [name]), ...child.flatMap(unknownTypes)];
}
