/*
 * Draws a map as a column of zone pictures with tappable markers on them. zonesOf turns flat rows
 * into zones with their areas; the subclass decides through the abstract methods which rows there
 * are, how they look and what a tap does. A build lists the zones, waits for their pictures,
 * throws the old nodes away and stacks new ones. The list of nodes from the last build is kept for
 * that, and also tells whether this is the first build, the one that sets the scroll position.
 */
import { type DisplayNode, NodeEvent, type Panel, UIComponent } from '#engine';
import type { BaseDialog } from '../../base/BaseDialog';
import { ImageView } from '../../base/component/ImageView';
import { keepFresh } from '../../base/keepFresh';
import { LatestOnly } from '../../base/LatestOnly';
import { View } from '../../base/View';
import { ui } from '../../shell/ui';

export interface MapRow {
  id: number;
  type: number;
  order: number;
  mapAddress: string;
  fatherMap: number;
  pos: number[];
}
export interface AreaEntry<Row extends MapRow = MapRow> {
  data: Row;
  isOpen: boolean;
}
export interface ZoneEntry<Row extends MapRow = MapRow> extends AreaEntry<Row> {
  areas: AreaEntry<Row>[];
}

/** How one of the maps looks. */
export interface MapLook {
  zoneFolder: string;
  marker: string;
  labelFolder: string;
  /** Of the label within the marker. */
  labelY: number;
}

const marker = { width: 144, height: 72 } as const;
const label = { width: 136, height: 36 } as const;
const zoneType = 0;

/** Rows come with their zones first; what has no zone at that point is left out. */
export function zonesOf<Row extends MapRow>(
  rows: readonly Row[],
  isOpen: (row: Row) => boolean,
  isAdmitted: (row: Row) => boolean = () => true,
): ZoneEntry<Row>[] {
  // An area looks its zone up here while the rows are walked by rising id, so a zone needs a lower
  // id than its areas. If a zone is not admitted, its areas go with it. The sort works on a copy
  // and leaves the caller's rows alone.
  const zones = new Map<number, ZoneEntry<Row>>();
  for (const data of [...rows].sort((one, other) => one.id - other.id)) {
    if (data.type !== zoneType) zones.get(data.fatherMap)?.areas.push({ data, isOpen: isOpen(data) });
    else if (isAdmitted(data)) zones.set(data.id, { data, isOpen: isOpen(data), areas: [] });
  }
  // The highest order comes first and so stands at the top: orders 1, 2, 3 are stacked as 3, 2, 1.
  return [...zones.values()].sort((one, other) => other.data.order - one.data.order);
}

/** Zones one below the other, with a marker for each area that the player may know of. */
export abstract class ZoneMapView<Row extends MapRow = MapRow> extends View {
  declare panZones: Panel;

  private readonly latest = new LatestOnly(this);
  private readonly zoneNodes: DisplayNode[] = [];

  protected abstract readonly look: MapLook;

  protected abstract listZones(): ZoneEntry<Row>[];
  protected abstract isShown(area: AreaEntry<Row>): boolean;
  /**
   * Asked for zones as well as for areas, unlike isShown, which is asked for areas alone.
   */
  protected abstract isGray(area: AreaEntry<Row>): boolean;
  protected abstract onAreaTap(area: AreaEntry<Row>): void;
  protected registerMarker(_area: AreaEntry<Row>, _marker: UIComponent): void {}
  /** By itself the map shows its lowest zone. */
  protected startAt(_tops: ReadonlyMap<number, number>): number {
    // Larger than any map; build cuts it down to the furthest scroll position, which is the
    // bottom.
    return Number.MAX_SAFE_INTEGER;
  }

  protected override onCreate(): void {
    keepFresh(this, () => this.build());
  }

  private async build(): Promise<void> {
    const zones = this.listZones();
    const pictures = zones.map(({ data }) => `${this.look.zoneFolder}/${data.mapAddress}`);
    // Without a parent dialog there is nothing to wait for, and a failed load counts as finished
    // too, so the map is built either way.
    const dialog = ui.getParentDialog(this) as BaseDialog | undefined;
    // Without its picture a zone has no height: the map is built anew when it comes.
    const isLoaded = Promise.resolve(dialog?.loadP(pictures)).then(
      () => true,
      () => true,
    );
    if (!(await this.latest.of(isLoaded))) return;
    // Has to be read before the splice below empties the list.
    const isFirst = this.zoneNodes.length === 0;
    for (const node of this.zoneNodes.splice(0)) node.destroy();
    const tops = new Map<number, number>();
    let y = 0;
    for (const [index, zone] of zones.entries()) {
      const image = new ImageView();
      image.skin = pictures[index]!;
      if (!image.source) image.once(NodeEvent.LOADED, this, () => void this.build());
      // Set on the picture and not on the node around it, because each marker gets a gray of its
      // own.
      image.gray = this.isGray(zone);
      // The top is noted before the height is added: pictures of 600 and 800 give tops of 0 and
      // 600.
      tops.set(zone.data.id, y);
      const node = Object.assign(new UIComponent(), { y, width: image.width, height: image.height });
      node.addChild(image);
      for (const area of zone.areas) if (this.isShown(area)) this.addMarker(node, area);
      this.panZones.addChild(node);
      this.zoneNodes.push(node);
      y += image.height;
    }
    // With 3000 of map in a panel of 1000 the limit is 2000; a map shorter than the panel gives 0.
    // Later builds do not set the position again.
    if (isFirst)
      this.panZones.scrollTo(0, Math.min(this.startAt(tops), Math.max(0, y - this.panZones.height)));
  }

  private addMarker(zone: DisplayNode, area: AreaEntry<Row>): void {
    const { look } = this;
    const node = new UIComponent();
    const [x = 0, y = 0] = area.data.pos;
    Object.assign(node, { x, y, ...marker, gray: this.isGray(area), mouseEnabled: true });
    const ground = Object.assign(new ImageView(), {
      skin: look.marker,
      y: 14,
      width: marker.width,
      height: 44,
    });
    // Centred in the marker: (144 - 136) / 2 puts the label at x 4.
    const name = Object.assign(new ImageView(), {
      skin: `${look.labelFolder}/${area.data.mapAddress}`,
      x: (marker.width - label.width) / 2,
      y: look.labelY,
      ...label,
    });
    node.addChild(ground);
    node.addChild(name);
    node.on(NodeEvent.CLICK, this, () => this.onAreaTap(area));
    zone.addChild(node);
    // Runs again with every build, since the markers of the build before have been destroyed.
    this.registerMarker(area, node);
  }
}
