import { Data } from '#data';
import { formatText, type HtmlText, type Label } from '#engine';
import type { ImageView } from '../../base/component/ImageView';
import { View } from '../../base/View';
import { openScreen } from '../../core/link/openScreen';
import { qualityTextColors, TEXT_COLOR_WHITE } from '../../shell/constants/colors';
import { EquipPropsSection } from '../../shell/constants/itemKinds';
import { propId } from '../../shell/constants/propId';
import { gameGlobal } from '../../shell/gameGlobal';
import { colorSpan, escapeHtml } from '../../shell/text/html';
import { type Amounts, describeProps, type PropLine } from '../props/propTexts';

const sectionPictures = ['base', 'rand', 'refine', 'suit', 'suitactive', 'power'] as const;
const luckColor = '#D17100';
const bonusColor = '#00ff00';
const suitColors = { active: '#14cf0f', inactive: '#9d9d9d' } as const;
const growthNoteHeight = 28;
const bullet = "<img src='common/img_tipswenzizhuangshi.png' style='width:16px;height:16px'></img>&nbsp;";
const blank = '&nbsp;';

/** A section of the tips of a piece: its header and its properties, line by line. It is as high as they are. */
export class EquipPropsView extends View {
  declare imgTitle: ImageView;
  declare lblSuit: Label;
  declare lblGrowth: Label;
  declare hlblProps: HtmlText;
  declare imgLuck: ImageView;

  defaultColor = TEXT_COLOR_WHITE;

  /**
   * Sorted, each property stands on its own, as the table of properties orders them; otherwise ranges are joined
   * and luck comes last. `qualities` colour the lines, `extras` add a text below.
   */
  setData(
    properties: Amounts,
    section: number,
    sorted = false,
    qualities: Amounts = {},
    extras: Readonly<Record<number, string>> = {},
  ): void {
    this.imgTitle.skin = `common.d/tips/img_attr_${sectionPictures[section]}.png`;
    const lines = sorted ? sortedLines(properties) : luckLast(describeProps(properties));
    const texts = lines.map((line) => {
      const color = qualityTextColors[qualities[line.id] ?? 0] ?? this.defaultColor;
      if (line.id === propId.luck && !sorted) return luckLine(line);
      return propLine(line, color, sorted ? color : TEXT_COLOR_WHITE, extras[line.id]);
    });
    this.imgLuck.visible = !sorted && propId.luck in properties;
    this.showText(texts.join('<br>'));
  }

  /** What a suit of runes gives, and how many of its runes are worn. */
  setSuitData(suitId: number): void {
    const suit = Data.getZodiacRuneSet(suitId);
    if (!suit) return;
    const worn = gameGlobal.manager.equip.getZodiacSuitActiveNum();
    const isActive = worn >= suit.num;
    this.defaultColor = isActive ? suitColors.active : suitColors.inactive;
    const skill = suit.skillId ? Data.getSkill(suit.skillId) : null;
    if (!skill) this.setData(suit.properties, EquipPropsSection.SUIT, true);
    else this.showSkill(skill);
    this.imgTitle.skin = '';
    this.lblSuit.text = `${suit.num}件套效果(${Math.min(worn, suit.num)}/${suit.num})`;
    this.lblSuit.color = this.defaultColor;
  }

  /** How a piece that grows with its owner goes on. */
  setGrowEquipDesc(isAtTop: boolean, levelsLeft = 0): void {
    if (levelsLeft) this.lblGrowth.text = `(${levelsLeft}级后自动成长)`;
    else this.lblGrowth.text = isAtTop ? '(已成长到最高级)' : '(随角色等级成长)';
    if (this.lblGrowth.visible) return;
    this.lblGrowth.visible = true;
    this.hlblProps.y += growthNoteHeight;
    this.height += growthNoteHeight;
  }

  /** Words in place of properties that nobody knows yet. */
  showText(html: string): void {
    const { hlblProps, imgLuck } = this;
    hlblProps.innerHTML = html;
    this.height = hlblProps.y + hlblProps.contentHeight;
    imgLuck.y = this.height - imgLuck.height * imgLuck.scaleY - 6;
  }

  protected onImgLuckClick(): void {
    void openScreen('EquipLuckPropDlg', 'popup');
  }

  private showSkill({ desc, hitRate }: Data.Skill): void {
    const rates = hitRate.map((rate) => Math.floor(rate / 100));
    Object.assign(this.hlblProps.style, {
      fontSize: 22,
      color: this.defaultColor,
      wordWrap: true,
      width: this.hlblProps.width,
    });
    this.showText(formatText(escapeHtml(desc), rates));
  }
}

function propLine({ name, value }: PropLine, color: string, nameColor: string, extra = ''): string {
  if (!extra) return `${bullet}${colorSpan(`${name}:`, nameColor)}${colorSpan(value, color)}`;
  const indent = blank.repeat(4 * name.length + 2);
  return `${bullet}${colorSpan(`${name}:${value}`, color)}<br>${indent}${colorSpan(`(+${extra})`, bonusColor)}`;
}

const luckLine = ({ name, value }: PropLine): string =>
  `${blank}<br>${bullet}${colorSpan(`${name}${blank}+${value}`, luckColor)}`;

function luckLast(lines: PropLine[]): PropLine[] {
  return [...lines.filter(({ id }) => id !== propId.luck), ...lines.filter(({ id }) => id === propId.luck)];
}

/** By the panels of the attribute view; what stands in none of them isn't told. */
function sortedLines(properties: Amounts): PropLine[] {
  const rowOf = ({ id }: PropLine) => Data.getProperty(id);
  const rank = (line: PropLine): number[] => {
    const { displayType = 0, group = 0, order = 0 } = rowOf(line) ?? {};
    return [displayType, group, order];
  };
  return describeProps(properties, { ranges: false })
    .filter((line) => (rowOf(line)?.displayType ?? 0) > 0)
    .sort((one, other) => {
      const ranks = rank(other);
      return rank(one).reduce((difference, value, index) => difference || value - ranks[index]!, 0);
    });
}
