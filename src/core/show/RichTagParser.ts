import { Data } from '#data';
import { qualityColors } from '../../shell/constants/colors';
import { colorSpan, escapeBareSigns, htmlImgTag, isHtmlSpan } from '../../shell/text/html';

type TagHandler = (values: string[]) => string;

const linkColor = '#3ee779';
const tag = /@([^@|<>]*)\|([^@<>]*)@/g;

// Players can type tags too, so nothing in one may be more than a colour, a size or a picture of the game.
const color = /^(?:#[0-9a-f]{3,8}|[a-z]+)$/i;
const ownPicture = /^[\w$-]+(?:[./][\w$-]+)*$/;

const kingdoms: Readonly<Record<string, string>> = { 1: '魏', 2: '蜀', 3: '吴' };
const buildings: Readonly<Record<string, string>> = {
  100: '行会大厅',
  200: '行会擂台',
  3: '家族商店',
  40: '家族大鼎',
};
const palaces: Readonly<Record<string, string>> = { 1: '颍川地宫', 2: '汝南地宫' };

const handlers: Readonly<Record<string, TagHandler>> = {
  item([id = '']) {
    const item = Data.getItem(id);
    return item ? colorSpan(`【${item.name}】`, qualityColors[item.color]?.color) : span(`无此道具${id}`);
  },
  kingdom([id = '', textColor]) {
    const name = kingdoms[id];
    return name ? span(name, textColor) : span(`无此国家${id}`);
  },
  kdpos([id = '', textColor, picture = '', width, height]) {
    const position = Data.getKingdomPower(id);
    if (!position) return span('无此国家职级', textColor);
    if (Number(id) === 0) return '';
    const image = ownPicture.test(picture)
      ? htmlImgTag(picture, Number(width) || 0, Number(height) || 0)
      : '';
    return image + span(position.name, textColor);
  },
  gdpos: ([id = '', textColor]) => span(Data.getGuildPower(id)?.name ?? '无此家族职位', textColor),
  href: ([text = '', ...target]) =>
    `<span href='${quoted(target.join(','))}' style='color:${linkColor}'>${text}</span>`,
  gdbuild: ([id = '', textColor]) => span(buildings[id] ?? '家族建筑', textColor),
  gdskill: () => span('家族技能'),
  cellar: ([id = '', textColor]) => span(palaces[id] ?? '无此地宫', textColor),
};

/** Notices of the server name items, places and links by tags such as "@item|2001@". */
export class RichTagParser {
  /** As rich text for the HTML text element. */
  parser(text: string): string {
    const html = isHtmlSpan(text) ? text : `<span>${escapeBareSigns(text)}</span>`;
    return html.replace(tag, (whole, type: string, value: string) => {
      const name = type.replace(/\s/g, '');
      if (!Object.hasOwn(handlers, name)) return whole;
      return `</span>${handlers[name]!(value.split(','))}<span>`;
    });
  }
}

export const richTagParser = new RichTagParser();

function span(text: string, textColor = ''): string {
  return colorSpan(text, color.test(textColor) ? textColor : undefined);
}

/** For attributes; entities that came with the text stay. */
function quoted(text: string): string {
  return text.replaceAll("'", '&apos;').replaceAll('"', '&quot;');
}
