/*
 * Shows one set of equipment at a time, with its places, its bonuses and a figure dressed in it,
 * and lets the player page through the sets. `setId` decides all that is drawn: `showSet` reads
 * the set's pieces from the tables and the progress from the equipment manager. Paging fades the
 * places out, changes `setId`, draws again and fades them in. A tap on a place opens either the
 * choice of a piece to give up or the tips of the collected item.
 */
import { Data, openTypeKey } from '#data';
import { type Label, Tween } from '#engine';
import { playOnce } from '../../base/animation/playOnce';
import { BaseDialog } from '../../base/BaseDialog';
import type { AniView } from '../../base/component/AniView';
import type { Button } from '../../base/component/Button';
import type { ImageView } from '../../base/component/ImageView';
import type { List } from '../../base/component/List';
import { keepFresh } from '../../base/keepFresh';
import { openScreen } from '../../core/link/openScreen';
import { equipParts } from '../../shell/constants/equipment';
import { GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { equipPositions } from '../equip/wearing';
import { dress } from '../figure/dress';
import type { WgtAvatarView } from '../figure/WgtAvatarView';
import { openItemTips } from '../icons/itemTips';
import type { CommonCombatView } from '../widgets/CommonCombatView';
import type { CollectionSlot, EquipMasterView } from './EquipMasterView';
import { findCollectable, nextSet } from './setOrder';

const weaponPos = 1;
const clothesPos = 3;
const fadeMs = 400;
const fadedAlpha = 0.2;
const activated = 'ani.d/hundun/jihuo.json';
const colors = { active: '#ffbf64', inactive: '#8c857a' } as const;

/**
 * True when the manager names at least one position for which a piece is at hand; a set without a
 * record counts as none.
 */
const canCollect = (setId: number): boolean =>
  Object.keys(gameGlobal.manager.equip.getCollectEquipItem(setId) ?? {}).length > 0;

/** The piece that the set wants for each position. */
const piecesOf = (setId: number): Map<number, number> =>
  new Map(
    (Data.getEquipCollection(setId)?.item ?? []).flatMap((id) => {
      // A type worn at several positions enters its id once for each. Should two ids of a set
      // share a position, the later one in the list wins.
      const positions = equipParts[Data.getEquipment(id)?.type ?? 0]?.pos ?? [];
      return positions.map((pos): [number, number] => [pos, id]);
    }),
  );

/** Sets of equipment for which pieces are given up, one set at a time. */
export class EquipMasterDlg extends BaseDialog {
  /** The set shown last. */
  static oldIndex = 0;

  override _modelEvents = [GameEvent.MASTER_EQUIP_CHANGE, GameEvent.EQUIP_CHANGED];
  override moduleKey = openTypeKey.equipCollection;

  declare btnSwitch0: Button;
  declare btnSwitch1: Button;
  declare lstProp: List;
  declare viewEquip: EquipMasterView;
  declare lblCount: Label;
  declare imgName: ImageView;
  declare viewCombat: CommonCombatView;
  declare viewAvatar: WgtAvatarView;
  declare aniActive: AniView;

  /**
   * Counts from 1, unlike the index into `collections`.
   */
  private setId = 1;
  /**
   * True from the tap on an arrow until the new set has fully faded in.
   */
  private isSwitching = false;

  constructor() {
    super();
    const { equip } = gameGlobal.manager;
    // Asked for only while the manager holds no collection yet.
    if (!equip.equipMaster) this.addPreLoad(equip.reqCollectEquipLoad());
  }

  onEquipMasterChange(): void {
    void playOnce(this.aniActive, activated);
    this.showSet();
  }
  onEquipChanged(): void {
    this.callLater(this.showSet);
  }

  override destroy(destroyChildren?: boolean): void {
    // Skips a repeated call, and one that comes before the views exist. A fade must not outlive
    // the dialog, as its `complete` would call `showSet` on destroyed views. When closed during
    // the fade-out, the set remembered is the old one, which was still on show.
    if (!this.destroyed && this.viewEquip) {
      Tween.clearAll(this.viewEquip);
      EquipMasterDlg.oldIndex = this.setId;
    }
    super.destroy(destroyChildren);
  }

  protected override onCreate(): void {
    // The lowest set that can take a piece goes before the one shown last: with sets 3 and 5 ready
    // it opens on 3, even if 5 was left open. `oldIndex` is 0 until a dialog has been closed,
    // hence the lower bound of 1.
    const first = Array.from({ length: Data.maxEquipCollections }, (_, index) => index + 1).find(canCollect);
    this.setId = first ?? Math.max(1, EquipMasterDlg.oldIndex);
    this.viewEquip.setClickHandler(this, this.openPlace);
    keepFresh(this, () => this.load());
  }

  private async load(): Promise<void> {
    await gameGlobal.manager.equip.prepareData();
    // The player may have closed the dialog while the data was on its way.
    if (!this.destroyed) this.showSet();
  }

  protected onBtnDetailsClick(): void {
    const properties = Object.fromEntries(gameGlobal.manager.equip.equipMaster?.userProps ?? []);
    void openScreen('CommonPropDlg', 'popup', { params: [properties] });
  }

  protected onBtnSwitchClick({ currentTarget }: { currentTarget: unknown }): void {
    // Taps during the two fades, 800 ms in all, are dropped. `setId` is still the old one in the
    // first half, so a second tap would reckon from the wrong set and start a rival tween on the
    // same alpha.
    if (this.isSwitching) return;
    this.isSwitching = true;
    // Chosen at the tap but put into effect only when the fade-out ends.
    const next = nextSet(
      this.setId,
      currentTarget === this.btnSwitch0 ? -1 : 1,
      Data.maxEquipCollections,
      canCollect,
    );
    Tween.to<EquipMasterView>(this.viewEquip, { alpha: fadedAlpha }, fadeMs, {
      complete: () => {
        // Until then taps mean the places that are still seen.
        this.setId = next;
        this.showSet();
        Tween.to<EquipMasterView>(this.viewEquip, { alpha: 1 }, fadeMs, {
          complete: () => {
            this.isSwitching = false;
          },
        });
      },
    });
  }

  protected onLstPropRender({ lblProp }: { lblProp: Label }, index: number): void {
    const row = this.lstProp.getItem(index) as Data.CollectionProperty;
    const texts = Object.values(gameGlobal.manager.equip.convertPropertyDec(row.property));
    lblProp.text = [`收集${row.activeNum}件:`, ...texts].join(' ');
    // With 4 places collected the rows for 2 and 4 are lit and a row for 6 stays grey.
    lblProp.color = row.activeNum <= this.collected.length ? colors.active : colors.inactive;
  }

  /** Positions of the shown set. */
  private get collected(): readonly number[] {
    // Set 1 is entry 0. Before the data has come the list is empty, so nothing counts as
    // collected.
    return gameGlobal.manager.equip.equipMaster?.collections[this.setId - 1]?.posId ?? [];
  }

  private listPlaces(): CollectionSlot[] {
    const pieces = piecesOf(this.setId);
    const collectable = gameGlobal.manager.equip.getCollectEquipItem(this.setId) ?? {};
    // One slot for each position, in the order of `equipPositions`. `openPlace` finds a slot again
    // at `pos - 1`, so that order has to match positions counted from 1.
    return equipPositions.map((pos) => ({
      equipId: pieces.get(pos) ?? 0,
      isCollected: this.collected.includes(pos),
      canCollect: pos in collectable,
    }));
  }

  private showSet(): void {
    const { setId, btnSwitch0, btnSwitch1 } = this;
    const last = Data.maxEquipCollections;
    this.lblCount.text = `${setId}/${last}`;
    this.imgName.skin = `suit/img_taoz${setId}.png`;
    this.viewEquip.show(this.listPlaces());
    // An id without a row yields an empty array, which `flatMap` drops, so the list holds no gaps
    // for `onLstPropRender` to trip over.
    this.lstProp.data = (Data.getEquipCollection(setId)?.propertyId ?? []).flatMap(
      (id) => Data.getCollectionProperty(id) ?? [],
    );
    this.viewCombat.value = Number(gameGlobal.manager.equip.equipMaster?.collectionCombat ?? 0);
    // The arrow is marked when a set that can take a piece lies somewhere on its side, not just
    // next door.
    btnSwitch0.badge = findCollectable(setId, -1, last, canCollect) !== undefined;
    btnSwitch1.badge = findCollectable(setId, 1, last, canCollect) !== undefined;
    this.drawFigure();
  }

  private drawFigure(): void {
    const pieces = piecesOf(this.setId);
    // A position without a piece looks up id 0 and ends with outlook 0 if the table has no such
    // row. `dress` takes the clothes first, then the weapon.
    const outlookAt = (pos: number): number => Data.getEquipment(pieces.get(pos) ?? 0)?.outlook ?? 0;
    this.viewAvatar.pose(...dress(outlookAt(clothesPos), outlookAt(weaponPos)));
  }

  private openPlace(pos: number): void {
    const place = this.listPlaces()[pos - 1];
    // An `equipId` of 0 means that the set wants nothing at this position, so there is nothing to
    // open.
    if (!place?.equipId) return;
    const { equipId, isCollected } = place;
    // A set may take one of several pieces for a place: what the bag holds comes first.
    const held = gameGlobal.manager.equip.getCollectEquipItem(this.setId)?.[pos];
    // With no piece at hand the dialog still opens, for the piece the set names, and shows its
    // note in place of the list if the bag has none.
    if (!isCollected)
      void openScreen('EquipActiveDlg', 'popup', {
        params: [held ?? equipId, this.setId, pos],
      });
    else openItemTips(Data.getItem(equipId)!);
  }
}
