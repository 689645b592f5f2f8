/*
 * Creates map figures of several kinds and prepares them in one common way. The public methods
 * create the view and then add what is special to its kind, while `add` sizes, names and places it
 * and hands it to map and ticker. No list of the figures is kept here: whoever owns the cast
 * removes them by clearing both map and ticker.
 */
import { gameConf } from '#data';
import type { BattleTicker } from '../../battle/BattleTicker';
import { modelKindOf } from '../../scene/actor/ActorType';
import type { ActorView } from '../../scene/actor/ActorView';
import { MonsterView } from '../../scene/actor/MonsterView';
import { NpcView } from '../../scene/actor/NpcView';
import { PartnerView } from '../../scene/actor/PartnerView';
import { PetActorView } from '../../scene/actor/PetActorView';
import { RoleView } from '../../scene/actor/RoleView';
import type { SceneMap } from '../../scene/map/SceneMap';
import { ModelSizeTable } from '../../scene/modelTables';

export interface Place {
  x: number;
  y: number;
  dir?: number;
}

/**
 * Whole-number keys come in ascending order, so an index into the result means the same body as
 * long as the table stays the same.
 */
export const bodiesOf = (kind: keyof typeof ModelSizeTable): number[] =>
  Object.keys(ModelSizeTable[kind]).map(Number);

/** Puts figures on the map as the battle does. */
export class Cast {
  constructor(
    readonly map: SceneMap,
    readonly ticker: BattleTicker,
  ) {}

  role(place: Place, name: string, { body = 1001, weapon = 0, wings = 0, job = 1 } = {}): RoleView {
    const view = this.add(RoleView.create(), body, place, name);
    view.job = job;
    view.weaponId = weapon;
    view.wingId = wings;
    return view;
  }

  monster(place: Place, bodyId: number, scale = 1): MonsterView {
    // A scale above 1 also asks `create` for its other variant.
    const view = this.add(MonsterView.create(scale > 1), bodyId, place, `妖兽${bodyId}`, scale);
    // Must follow `add`, which sets the colour to 0.
    view.setHpColor(1);
    return view;
  }

  npc(place: Place, bodyId: number, name: string, title = 0): NpcView {
    const view = NpcView.create();
    view.setTitle(title);
    this.add(view, bodyId, place, name);
    // Follows `add`, which has given the view its head bar and its HP.
    view.setHpVisible(false);
    return view;
  }

  partner(place: Place, bodyId: number, name: string): PartnerView {
    return this.add(PartnerView.create(), bodyId, place, name);
  }

  pet(place: Place, bodyId: number, name: string): PetActorView {
    return this.add(PetActorView.create(), bodyId, place, name);
  }

  private add<View extends ActorView>(
    view: View,
    bodyId: number,
    place: Place,
    name: string,
    scale = 1,
  ): View {
    // A body without an entry counts as 72 by 48. At scale 1.5 that becomes 108 by 72, except that
    // a role takes its height from the configuration.
    const [width, height] = ModelSizeTable[modelKindOf(view.type)][bodyId] ?? [72, 48];
    view.setModelSize(width * scale, view instanceof RoleView ? gameConf.inithpheight : height * scale);
    view.scaleX = view.scaleY = scale;
    view.addHeadBar();
    view.bodyId = bodyId;
    // `??` keeps a direction of 0, which is valid; a missing one becomes 4.
    view.dir = place.dir ?? 4;
    view.setName(name);
    view.setHpColor(0);
    view.setHp(100, 100);
    this.map.addSceneObj(view);
    view.translateTo(place.x, place.y);
    // The ticker gets the view last, so its first tick finds it sized, named and placed.
    this.ticker.addItem(view);
    return view;
  }
}
