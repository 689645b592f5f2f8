/*
 * Builds the HTML text that compares a member level with the one below it. Properties and
 * privileges become entries with a name, a value and a tag for how new they are. The entries are
 * grouped by line, the groups are sorted by their highest tag, and the tags then choose dots and
 * colours.
 */
import type { Data } from '#data';
import { describeProps } from '../../items/props/propTexts';
import { GiftNewTag } from '../../shell/constants/offers';
import { gameGlobal } from '../../shell/gameGlobal';

interface Entry {
  name: string;
  value: string;
  tag: number;
}

const newColor = '#1aee29';
const plainColor = '#ffffff';
const newDot = 'vip/img_newdian.png';
const plainDot = 'vip/img_dian.png';

/**
 * What a member level brings, a line for each privilege and one for all properties; what is better than on the
 * level below stands first.
 */
export function privilegeLines(row: Data.Vip, below: Data.Vip | null): string {
  const properties = describeProps(row.properties, { ranges: false }).map(
    ({ id, name, value }): Entry => ({
      name,
      value,
      tag: compare(row.properties[id]!, below?.properties[id]),
    }),
  );
  const privileges = Object.entries(row.privilege).flatMap(([key, amount]): Entry[][] => {
    const [name, value] = gameGlobal.manager.vip.getPrivilegeDesc(Number(key), amount);
    // A privilege without a name comes back as an empty pair and gets no line.
    return name ? [[{ name, value: value!, tag: compare(amount, below?.privilege[Number(key)]) }]] : [];
  });
  // An empty group must stay out, as tagOf would give -Infinity for it.
  const groups = [...(properties.length ? [properties] : []), ...privileges];
  // Relies on better tags having higher numbers. Equal groups keep their order, properties before
  // privileges.
  groups.sort((one, other) => tagOf(other) - tagOf(one));
  return groups.map(lineOf).join('');
}

function compare(value: number, before: number | undefined): number {
  // With no level below, everything counts as brand new. Otherwise 20 after 15 is a better value,
  // and 15 after 15 is normal.
  if (before === undefined) return GiftNewTag.BRAND_NEW;
  return value > before ? GiftNewTag.VALUE_NEW : GiftNewTag.NORMAL;
}

const tagOf = (group: readonly Entry[]): number => Math.max(...group.map(({ tag }) => tag));

function lineOf(group: readonly Entry[]): string {
  const dot = tagOf(group) === GiftNewTag.BRAND_NEW ? newDot : plainDot;
  const texts = group.map(({ name, value, tag }, index) => {
    const end = index < group.length - 1 ? '; ' : '';
    const nameColor = tag === GiftNewTag.BRAND_NEW ? newColor : plainColor;
    const valueColor = tag === GiftNewTag.NORMAL ? plainColor : newColor;
    return `<span color='${nameColor}'>${name}</span><span color='${valueColor}'>+${value}${end}</span>`;
  });
  return `<img src='${dot}' width='25' height='26'/>&nbsp;${texts.join('')}<br/>`;
}
