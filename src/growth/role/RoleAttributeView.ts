/*
 * Fills a list with groups of properties under two section titles, with values from the role or
 * from a record given through `propSource`. `groupProperties` settles which ids appear and in what
 * order, and `draw` adds names and formatted values, 0 where none is known. A changed role
 * property only marks the view as outdated; the next `awaken` draws once for however many changes
 * came before.
 */
import { Data, gameConf } from '#data';
import type { RichList } from '../../base/component/richList/RichList';
import { View } from '../../base/View';
import type { PropGroup } from '../../items/props/GroupPropCellView';
import { type Amounts, formatProp } from '../../items/props/propTexts';
import { propDefs } from '../../shell/constants/propDefs';
import { propId } from '../../shell/constants/propId';
import { GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';

/**
 * The index plus one is the `displayType` of the rows below the title; rows of other types are not
 * shown.
 */
const sections = ['基础属性', '特殊属性'];

/** All properties with their values, those of the role unless told otherwise. */
export class RoleAttributeView extends View {
  override _modelEvents = [GameEvent.HERO_SINGLE_PROP_CHANGED];

  declare lstGroups: RichList;

  private source: Amounts | null = null;
  private outdated = false;

  /** Values by property id, in place of the role's own. */
  set propSource(properties: Amounts) {
    this.source = properties;
    this.draw();
  }

  awaken(): void {
    if (this.outdated) this.draw();
  }

  onHeroSinglePropChanged(): void {
    this.outdated = true;
  }

  protected override onCreate(): void {
    // A source that is already set has been drawn by its setter.
    if (!this.source) this.draw();
  }

  private draw(): void {
    this.outdated = false;
    const values = this.source ?? ownProperties();
    this.lstGroups.data = groupProperties().map(
      ({ title, ids }): PropGroup => ({
        title,
        rows: ids.map((id) => ({
          id,
          name: propDefs[id]!.displayName.trim(),
          value: formatProp(id, values[id] ?? 0),
        })),
      }),
    );
  }
}

/** The speed with which everybody strikes is no merit of the role. */
function ownProperties(): Amounts {
  const { props } = gameGlobal.manager.player.me.major;
  const gained = (props[propId.attackSpeed] ?? 0) - Number(gameConf.initattack);
  // With a base of 100, a speed of 130 shows as 30 and one of 90 as 0. The copy leaves the
  // player's own record unchanged.
  return { ...props, [propId.attackSpeed]: Math.max(0, gained) };
}

/** One list a group; the first of each section bears its title. */
function groupProperties(): { title: string; ids: number[] }[] {
  // Ids without a definition or a data row become an empty array, which `flatMap` drops; `draw`
  // relies on that when it reads `propDefs[id]!`.
  const rows = Object.keys(Data.property)
    .map(Number)
    .flatMap((id) => (propDefs[id] && Data.getProperty(id)) || []);
  return sections.flatMap((title, index) => {
    const shown = rows.filter(({ displayType }) => displayType === index + 1);
    // Groups 2, 1, 2 become 1, 2: group 1 bears the title, and group 2 gets an empty one.
    const groups = [...new Set(shown.map(({ group }) => group))].sort((a, b) => a - b);
    return groups.map((group, place) => ({
      title: place === 0 ? title : '',
      ids: shown
        .filter((row) => row.group === group)
        .sort((a, b) => a.order - b.order)
        .map(({ idx }) => idx),
    }));
  });
}
