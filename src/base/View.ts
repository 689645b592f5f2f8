import {
  Box,
  type Callback,
  callLater,
  createComp,
  type DisplayNode,
  type EventDispatcher,
  type LayoutNode,
  type Method,
  NodeEvent,
  now,
  type PointerInput,
  reportError,
  UIComponent,
} from '#engine';
import { ui } from '../shell/ui';
import { CountdownLabel, type ValueLabel } from './component/CountdownLabel';
import type { EventKind, SkinMap, SkinRecord } from './SkinRecord';

export type ModelEvents = string[] | { dispatcher: EventDispatcher; events: string[] }[];

export interface CompInfo {
  /** Last field name of the path without trailing digits: "imgItem3" is "imgItem". */
  name: string;
  comp: UIComponent | null;
}

export interface CountdownOptions {
  /** As `formatTick` reads it. */
  format?: string;
  /** Gets the seconds that are left, for views that write them themselves. */
  tick?(seconds: number): void;
  end?(): void;
}

type Fields = Record<string, unknown>;
/** Layouts name fields of views and their components by texts. */
const fieldsOf = (node: object): Fields => node as Fields;

/** A box that builds itself from its layout and whose methods hear its components, by name. */
export class View extends Box {
  static readonly VIEW_CREATED = 'onViewCreated';
  static readonly DESTROYED = 'viewDestroyed';
  /** Set by `registerViewClass`; a class without a name of its own is built like its base. */
  static $name = '';

  static modelEventsDispatcher: EventDispatcher | null = null;
  static registerGuideImpl: ((guideId: number, component: UIComponent) => void) | null = null;
  static unregisterGuideImpl: ((guideId: number, component: UIComponent) => void) | null = null;
  static registerOpenKeyImpl: ((openKey: string, component: UIComponent) => void) | null = null;
  /** Plays the sound of a component that is no button. */
  static soundPlayer: ((component: UIComponent) => void) | null = null;

  static _skinMap: SkinMap = {};
  static readonly _bindSkins = new Map<string, string>();

  static setSkinMap(map: SkinMap): void {
    View._skinMap = map;
  }

  /** The layout of a view, or of the one it is bound to. */
  static getSkin(name: string): SkinRecord | undefined {
    const skinName = View._bindSkins.get(name) ?? name;
    return Object.hasOwn(View._skinMap, skinName) ? View._skinMap[skinName] : undefined;
  }

  /** The layout of a class, or of the nearest one below it that has its own. */
  static getClassSkin(type: object): SkinRecord | undefined {
    for (let it = type as typeof View | null; it?.$name; it = Object.getPrototypeOf(it)) {
      const skin = View.getSkin(it.$name);
      if (skin) return skin;
    }
    return undefined;
  }

  /** Views of `className` are built from the layout of another view. */
  static registerBindView(className: string, skinName: string): void {
    View._bindSkins.set(className, skinName);
  }

  /** Layout for the view that is constructed next. */
  private static skinOfNext = '';

  /** A `viewSkin` in a layout counts before the view would build from its own. */
  static fromLayout(this: new () => View, { viewSkin = '' }: Record<string, unknown>): View {
    View.skinOfNext = String(viewSkin);
    return new this();
  }

  declare _modelEvents?: ModelEvents;
  declare private _viewCreated?: boolean;
  declare private appliedSkin?: SkinRecord;
  declare private listensToModel?: boolean;
  declare private registered?: boolean;
  declare private countdowns?: Map<ValueLabel | null, CountdownLabel>;

  /** The layout has been built. */
  get ready(): boolean {
    return this._viewCreated === true;
  }

  /** Builds from another layout, if nothing has been built yet. */
  set viewSkin(name: string) {
    const skin = this.ready ? undefined : View.getSkin(name);
    if (skin) this.initSkin(skin);
  }

  /** "lblTitle.text=奖励,lblTitle.fontSize=24": values for children, set once the view stands. */
  set templateParam(text: string) {
    callLater(this, this.applyTemplateParam, [text]);
  }

  /** Settles when the view has been registered, or can no longer be. */
  waitCreate(): Promise<this> {
    if (this.registered || this.destroyed) return Promise.resolve(this);
    return new Promise((resolve) => {
      const settle = (): void => {
        this.off(View.VIEW_CREATED, this, settle);
        this.off(View.DESTROYED, this, settle);
        resolve(this);
      };
      this.on(View.VIEW_CREATED, this, settle);
      this.on(View.DESTROYED, this, settle);
    });
  }

  getSkin(): SkinRecord | undefined {
    return View.getClassSkin(this.constructor);
  }

  protected override createChildren(): void {
    super.createChildren();
    const given = View.getSkin(View.skinOfNext);
    View.skinOfNext = '';
    const skin = this.ready ? undefined : (given ?? this.getSkin());
    if (skin) this.initSkin(skin);
  }

  protected override initialize(): void {
    callLater(this, this.registerView);
  }

  initSkin(skin: SkinRecord): void {
    this.appliedSkin = skin;
    if (skin.uiView) this.createView(skin);
    if (skin.uiEvent) this.registerEvents(skin);
  }

  protected createView(skin: SkinRecord): void {
    if (this.destroyed || this.ready) return;
    this._viewCreated = true;
    // Kept parsed for the next view of the class.
    if (typeof skin.uiView === 'string') skin.uiView = JSON.parse(skin.uiView) as LayoutNode;
    createComp(skin.uiView!, this, this);
  }

  protected registerEvents(skin: SkinRecord): void {
    if (typeof skin.uiEvent === 'string')
      skin.uiEvent = JSON.parse(skin.uiEvent) as Record<string, EventKind[]>;
    for (const [path, kinds] of Object.entries(skin.uiEvent!)) {
      const info = this.getCompInfo(this, path);
      for (const kind of kinds) this.registerEvent(info, kind);
    }
  }

  /** A component by its name in the layout; for those that are counted, "imgNode1", "imgNode2" … */
  protected getPart<Part extends UIComponent>(name: string): Part {
    return (this as unknown as Record<string, Part>)[name]!;
  }

  getCompInfo(view: object, path: string): CompInfo {
    let comp: unknown = view;
    for (const field of path.split('.')) comp = (comp as Fields | null | undefined)?.[field];
    const name = path.slice(path.lastIndexOf('.') + 1).replace(/\d+$/, '');
    return { name, comp: comp instanceof UIComponent ? comp : null };
  }

  registerEvent({ name, comp }: CompInfo, kind: EventKind): void {
    const handler = fieldsOf(this)[`on${capitalize(name)}${capitalize(kind)}`];
    if (!comp || typeof handler !== 'function' || !Object.hasOwn(bindings, kind)) return;
    bindings[kind](this, comp, handler as Method);
  }

  // ---------------------------------------------------------------- life

  protected registerView(): void {
    if (this.destroyed || this.registered) return;
    this.registered = true;
    this.registerModelEvents(true);
    this.registerGuideIds(true);
    this.registerOpenKeys();
    this.onCreate();
    this.event(View.VIEW_CREATED, [this]);
  }

  /** The children and their bindings exist. */
  protected onCreate(): void {}

  registerModelEvents(on: boolean): void {
    if (on === (this.listensToModel ?? false)) return;
    this.listensToModel = on;
    for (const { dispatcher, events } of this.listModelEvents()) {
      if (!on) {
        for (const name of events) dispatcher?.off(name, this, this.modelHandler(name)!);
        continue;
      }
      if (!dispatcher) throw new Error('View.modelEventsDispatcher must be assigned');
      for (const name of events) {
        const handler = this.modelHandler(name);
        if (!handler) throw new Error('modelEvents not implemented', { cause: name });
        dispatcher.on(name, this, handler);
      }
    }
  }

  protected registerGuideIds(on: boolean): void {
    const register = on ? View.registerGuideImpl : View.unregisterGuideImpl;
    if (!register) return;
    for (const [path, id] of Object.entries(this.appliedSkin?.uiGuide ?? {})) {
      const { comp } = this.getCompInfo(this, path);
      if (comp) register(Number(id), comp);
    }
  }

  protected registerOpenKeys(): void {
    if (!View.registerOpenKeyImpl) return;
    for (const [path, openKey] of Object.entries(this.appliedSkin?.uiOpen ?? {})) {
      const { comp } = this.getCompInfo(this, path);
      if (comp) View.registerOpenKeyImpl(openKey, comp);
    }
  }

  /**
   * Writes the time that is left until a moment of the server, in ms, into a label. It ends with the view, and
   * when the label gets another countdown.
   */
  protected startCountdown(
    label: ValueLabel | null,
    endTime: number,
    { format, tick, end }: CountdownOptions = {},
  ): CountdownLabel {
    this.stopCountdown(label);
    const countdown = CountdownLabel.create(endTime, 1000, label, format);
    if (tick) countdown.setTickHandler(this, tick);
    if (end) countdown.setEndHandler(this, end);
    this.countdowns ??= new Map();
    this.countdowns.set(label, countdown);
    countdown.start();
    return countdown;
  }

  protected stopCountdown(label: ValueLabel | null): void {
    this.countdowns?.get(label)?.dispose();
    this.countdowns?.delete(label);
  }

  override destroy(destroyChildren = true): void {
    if (this.destroyed) return;
    for (const countdown of this.countdowns?.values() ?? []) countdown.dispose();
    this.registerModelEvents(false);
    this.registerGuideIds(false);
    // Told before the listeners go, so that nobody waits for a view that will never come.
    this.event(View.DESTROYED);
    super.destroy(destroyChildren);
  }

  private listModelEvents(): { dispatcher: EventDispatcher | null; events: string[] }[] {
    const list = this._modelEvents ?? [];
    if (typeof list[0] !== 'string') return list as { dispatcher: EventDispatcher; events: string[] }[];
    return [{ dispatcher: View.modelEventsDispatcher, events: list as string[] }];
  }

  private modelHandler(name: string): Method | undefined {
    const handler = fieldsOf(this)[name];
    return typeof handler === 'function' ? (handler as Method) : undefined;
  }

  private applyTemplateParam(text: string): void {
    for (const item of text.split(',')) {
      const separator = item.indexOf('=');
      const [field, property] = item.slice(0, separator).trim().split('.');
      const value = item.slice(separator + 1);
      const child = field && Object.hasOwn(this, field) && fieldsOf(this)[field];
      if (!property || !(child instanceof UIComponent) || !(property in child)) continue;
      fieldsOf(child)[property] = String(Number(value)) === value ? Number(value) : value;
    }
  }
}

export class UIView extends View {}

// ---------------------------------------------------------------- bindings

/** Drops clicks that follow the last accepted one too soon. */
export function acceptClick(component: UIComponent & { $lastClickTime?: number }): boolean {
  const minimum = component.minClickDuration ?? UIComponent.minClickDuration;
  const time = now();
  const elapsed = time - (component.$lastClickTime ?? Number.NEGATIVE_INFINITY);
  // The device's clock may have been set back meanwhile.
  if (minimum > 0 && elapsed >= 0 && elapsed < minimum) return false;
  component.$lastClickTime = time;
  return true;
}

/** How each kind of event reaches a method of the view. */
const bindings: Record<EventKind, (view: View, component: UIComponent, handler: Method) => void> = {
  click(view, component, handler) {
    let running: unknown = null;
    component.on(NodeEvent.CLICK, view, (event: PointerInput) => {
      event.stopPropagation();
      // A held button is faster than a slow line: its next step waits for the answer to the last one.
      if (event.type !== NodeEvent.CLICK && running) return;
      if (!acceptClick(component)) return;
      View.soundPlayer?.(component);
      const work = call(view, handler, event);
      running = work;
      void work?.then(() => {
        if (running === work) running = null;
      });
    });
  },
  select(view, component, handler) {
    setHandler(component, 'selectHandler', (index: number) => call(view, handler, index));
  },
  cellClick(view, component, handler) {
    setHandler(component, 'mouseHandler', (event: PointerInput, index: number) => {
      if (event.type === NodeEvent.CLICK && acceptClick(component)) call(view, handler, event, index);
    });
  },
  cellChildClick(view, component, handler) {
    component.on('cellChildClick', view, (event: PointerInput, index: number, child: string) => {
      event.stopPropagation();
      if (acceptClick(component)) call(view, handler, event, index, child);
    });
  },
  render(view, component, handler) {
    if (component.componentType !== 'List') return;
    setHandler(component, 'renderHandler', (cell: DisplayNode, index: number) =>
      call(view, handler, cell, index),
    );
  },
  inputChange(view, component, handler) {
    const input = component as UIComponent & { text?: string; prompt?: string };
    if (input.prompt === undefined) return;
    let textBefore = '';
    component.on(NodeEvent.FOCUS, view, () => {
      textBefore = input.text ?? '';
    });
    component.on(NodeEvent.BLUR, view, () => {
      const text = input.text ?? '';
      if (text === textBefore) return;
      const before = textBefore;
      textBefore = text;
      call(view, handler, before, text);
    });
  },
  change(view, component, handler) {
    component.on(NodeEvent.CHANGE, view, handler);
  },
  link(view, component, handler) {
    component.on(NodeEvent.LINK, view, handler);
  },
};

function setHandler(component: UIComponent, slot: string, handler: Callback): void {
  fieldsOf(component)[slot] = handler;
}

/** Answers what ends with the work that has begun, if that takes time. */
function call(view: View, handler: Method, ...args: unknown[]): Promise<unknown> | null {
  if (view.destroyed) return null;
  const done = (handler as (...args: unknown[]) => unknown).apply(view, args);
  // Nobody else waits for what a tap has begun.
  return done instanceof Promise ? done.catch(ui?.reportFailure ?? reportError) : null;
}

function capitalize(name: string): string {
  return name.charAt(0).toUpperCase() + name.slice(1);
}
