import { type DisplayNode, now, type Rectangle, stage, timers, UIComponent } from '#engine';
import { LayerId } from '../shell/UILayer';
import { BaseDialog } from './BaseDialog';
import { areaOf, isSeen } from './onStage';
import type { UILayerManager } from './UILayerManager';

/** Who comes before whom where there is not room for all. */
export const GuestRank = {
  lines: 0,
  /** Answers to the player himself: other lines make room. */
  told: 1,
  reminder: 2,
  hint: 3,
  /** It stays until the player has seen to it. */
  standing: 4,
  bubble: 5,
  notice: 6,
  /** It will act by itself: the player has to see it. */
  acting: 7,
  guide: 8,
} as const;

/** Something that comes by itself: lines, hints, notices, proposals. */
export interface Guest {
  readonly rank: number;
  /** It stays for a while, so it keeps off the buttons that the player needs. */
  readonly lasts?: boolean;
  /** After this time without room it comes all the same; otherwise it waits. */
  readonly patienceMs?: number;
  /** Null while there is nothing to show. */
  wish(): Wish | null;
  /** Hears of each change of its place on the stage; null is out of sight. */
  settle(place: Rectangle | null): void;
}

export interface Wish {
  place: Rectangle;
  /** Where else it may go. Without it, it stands there or nowhere, and only once that place has come to rest. */
  within?: Rectangle;
}

interface Stay {
  wish: Wish | null;
  place: Rectangle | null;
  waitsSince: number;
}

const popupLayers = [LayerId.popup, LayerId.toast, LayerId.system] as const;
const lookMs = 100;
const gap = 8;
/** What covers more of the stage than this is a screen of its own: lines rise over it. */
const windowShare = 0.8;
/** Above the chat strip and below the hero's feet; left of the right menu, if need be. */
const corner = { right: 5, bottom: 304, aboveMiddle: 20, menu: 84 };

/** Knows what is on the screen, and gives room and time to all that comes by itself. */
export class ScreenRoom {
  private readonly guests = new Map<Guest, Stay>();
  /** With true for those that even lines keep off. */
  private readonly reserved = new Map<DisplayNode, boolean>();
  private readonly yielding = new Set<DisplayNode>();

  constructor(private readonly manager: UILayerManager) {}

  /** A pop-up lies over the game: what isn't about it has to wait. */
  get hasPopup(): boolean {
    return this.listViews(popupLayers).some(({ mouseEnabled }) => mouseEnabled);
  }

  /** The guest has its place before this returns. Who has another wish now comes again. */
  invite(guest: Guest): void {
    if (!this.guests.has(guest)) this.guests.set(guest, { wish: null, place: null, waitsSince: now() });
    if (!timers.has(this, this.arrange)) timers.loop(lookMs, this, this.arrange);
    this.arrange();
  }

  leave(guest: Guest): void {
    this.guests.delete(guest);
    if (this.guests.size > 0) return;
    timers.clear(this, this.arrange);
    this.hideCovered();
  }

  /** Other lines make room there until the answer is called. */
  hold(place: Rectangle): () => void {
    const guest: Guest = { rank: GuestRank.told, patienceMs: 0, wish: () => ({ place }), settle() {} };
    this.invite(guest);
    return () => this.leave(guest);
  }

  /**
   * The place of notices and proposals: at the lower right, else wherever they fit below the hero's feet. `above` is the
   * height of what a notice bears on its top: only that may stand beside him.
   */
  cornerFor(width: number, ownHeight: number, above = 0): Wish {
    // On tall screens bars take the edges of the stage.
    const layer = areaOf(this.manager.getLayer(LayerId.main));
    const height = ownHeight + above;
    const x = stage.width - corner.right - width;
    const y = stage.height / 2 - corner.aboveMiddle - above;
    const [left, room] = [x - corner.menu, layer.y + layer.height - corner.bottom - y];
    return {
      place: { x, y: y + room - height, width, height },
      within: { x: left, y, width: stage.width - left, height: room },
    };
  }

  /** While it is seen, guests that last keep off it, or all do. */
  reserve(node: DisplayNode, forAll = false): void {
    this.reserved.set(node, forAll);
  }

  /** It is not seen while a guest that lasts would cover a part of it. */
  giveWay(node: DisplayNode): void {
    this.yielding.add(node);
  }

  private arrange(): void {
    const windows = this.listViews([LayerId.main, ...popupLayers]).filter(isWindow);
    const banners: Rectangle[] = [];
    const buttons: Rectangle[] = [];
    for (const [node, forAll] of this.reserved) {
      if (node.destroyed) this.reserved.delete(node);
      else if (isSeen(node)) (forAll ? banners : buttons).push(areaOf(node));
    }
    const guests = [...this.guests].sort(([one], [other]) => other.rank - one.rank);
    const taken: Rectangle[] = [];
    for (const [guest, stay] of guests) {
      const view = guest instanceof UIComponent ? guest : null;
      if (view?.destroyed) {
        this.leave(guest);
        continue;
      }
      const others = windows.filter((window) => !view || !window.contains(view)).map(areaOf);
      const place = choosePlace(guest, stay, [
        ...taken,
        ...banners,
        ...others,
        ...(guest.lasts ? buttons : []),
      ]);
      if (place) taken.push(place);
      const hasMoved = !isSame(place, stay.place);
      stay.place = place;
      if (hasMoved) guest.settle(place);
    }
    this.hideCovered();
  }

  private hideCovered(): void {
    const covers = [...this.guests].flatMap(([{ lasts }, { place }]) => (lasts && place ? [place] : []));
    for (const node of this.yielding) {
      if (node.destroyed) this.yielding.delete(node);
      else node.alpha = covers.some((cover) => overlap(cover, areaOf(node))) ? 0 : 1;
    }
  }

  /** What lies on the layers, without the guests. */
  private listViews(layers: readonly number[]): UIComponent[] {
    return layers
      .flatMap((layer) => this.manager.filterChildren(this.manager.getLayer(layer), isSeen))
      .filter((view): view is UIComponent => !this.guests.has(view as unknown as Guest));
  }
}

function isWindow(view: UIComponent): boolean {
  const share = (view.width * view.height) / (stage.width * stage.height);
  return view instanceof BaseDialog && share < windowShare;
}

/** Who stands goes on standing there as long as he can. */
function choosePlace(guest: Guest, stay: Stay, taken: readonly Rectangle[]): Rectangle | null {
  const wish = guest.wish();
  const isAsBefore = isSame(wish?.place, stay.wish?.place);
  stay.wish = wish;
  if (!wish) {
    stay.waitsSince = now();
    return null;
  }
  const isFree = (place: Rectangle): boolean => !taken.some((other) => overlap(place, other));
  if (isAsBefore && stay.place && isFree(stay.place)) return stay.place;
  const place = wish.within ? findNearest(wish.place, wish.within, taken, isFree) : wish.place;
  if (place && isFree(place) && (wish.within || isAsBefore)) return place;
  const { patienceMs = Number.POSITIVE_INFINITY } = guest;
  // A device's clock that is set back must not prolong the wait.
  return Math.abs(now() - stay.waitsSince) >= patienceMs ? wish.place : null;
}

function findNearest(
  wanted: Rectangle,
  within: Rectangle,
  taken: readonly Rectangle[],
  isFree: (place: Rectangle) => boolean,
): Rectangle | null {
  const { width, height } = wanted;
  const lastX = within.x + within.width - width;
  const lastY = within.y + within.height - height;
  const columns = [
    wanted.x,
    ...taken.flatMap((other) => [other.x - gap - width, other.x + other.width + gap]),
  ];
  const rows = [
    wanted.y,
    ...taken.flatMap((other) => [other.y - gap - height, other.y + other.height + gap]),
  ];
  let nearest: Rectangle | null = null;
  let shortest = Number.POSITIVE_INFINITY;
  for (const x of columns.filter((value) => value >= within.x && value <= lastX))
    for (const y of rows.filter((value) => value >= within.y && value <= lastY)) {
      const distance = Math.hypot(x - wanted.x, y - wanted.y);
      const place = { x, y, width, height };
      if (distance >= shortest || !isFree(place)) continue;
      nearest = place;
      shortest = distance;
    }
  return nearest;
}

function overlap(one: Rectangle, other: Rectangle): boolean {
  return (
    one.x < other.x + other.width &&
    other.x < one.x + one.width &&
    one.y < other.y + other.height &&
    other.y < one.y + one.height
  );
}

function isSame(one: Rectangle | null | undefined, other: Rectangle | null | undefined): boolean {
  if (!one || !other) return !one === !other;
  return one.x === other.x && one.y === other.y && one.width === other.width && one.height === other.height;
}
