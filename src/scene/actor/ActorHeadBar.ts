import { gameConf } from '#data';
import { callLater, type DisplayNode, loader, PictureGroup, TextSprite, Texture } from '#engine';
import { AniView } from '../../base/component/AniView';
import { HpRollBar } from '../../base/component/HpRollBar';
import { gameGlobal } from '../../shell/gameGlobal';
import { SceneMap } from '../map/SceneMap';
import { SceneLayer } from '../types';
import { formatHealth } from './headBarTexts';

const fullWidth = 68;
const frame = 2;
const trailMs = 300;
/** The setting leaves a title less room than it takes. */
const titleOverlap = 24;
const signsGap = 6;
const rebirthScale = 0.8;
const titleOrder = 10;
const powerOrder = 100;
const white = '#ffffff';
const outline = { stroke: 3, strokeColor: '#000000' };
const lightEdge = '#ffffff';
/** Of 255; pure blue is far below, red above. */
const darkestOnBlack = 48;

/** Pictures of the bar, from bottom to top. */
const Piece = { FRAME: 0, FILL: 1, ENERGY_FRAME: 2, ENERGY: 3, RANK: 4, REBIRTH: 5, VIP: 6 } as const;

/**
 * Health, name and honours over a figure. The pieces lie on layers of the scene map, above all figures; the figure
 * moves them along. There are as few as possible, for every one costs time with every step of its figure.
 */
export class ActorHeadBar {
  /** Keeps the numbers away, whoever it is. */
  hideHpLabel = false;

  protected readonly lblName = createText(20);
  private readonly lblGuild = createText(20);
  private readonly lblHp = createText(18);
  private readonly bar = new PictureGroup();
  private readonly trail = new HpRollBar();
  private title: AniView | null = null;
  private aniPower: AniView | null = null;

  private readonly gauge = picture('fight/hp_bg.png');
  private readonly halfGauge = Math.floor((this.gauge?.width ?? 0) / 2);
  private readonly barHeight: number;
  private readonly guildGap: number;
  private rankIcon: Texture | null = null;
  private vipIcon: Texture | null = null;
  private rebirthIcon: Texture | null = null;

  private modelHeight = 0;
  private currentHp = -1;
  private maxHp = 0;
  private fillWidth = fullWidth;
  private fillSkin = 'fight/hp_green.png';
  /** Where the health just lost begins. */
  private lossX = 0;
  private energyShare = 0;
  private isOnMap = false;
  private isVisible = true;
  private isNameVisible = true;
  private isHpVisible = true;
  private isEnergyVisible = false;
  private _isMain = false;
  private titleOffsetY = 0;
  /** Points from the feet to the lower edge of the names. */
  private namesHeight = 0;

  constructor(readonly type: number) {
    const { angerPointPx, lifePointPx, guildPointPx, namePointPx } = gameConf;
    this.barHeight = Math.abs(angerPointPx - lifePointPx) + 10;
    this.guildGap = guildPointPx - namePointPx - 25;
    this.trail.time(trailMs, false);
  }

  /** For the next actor: nothing of the last one stays. */
  init(modelHeight: number): void {
    this.modelHeight = modelHeight;
    this.currentHp = -1;
    this.rankIcon = this.vipIcon = this.rebirthIcon = null;
    this.hideHpLabel = this._isMain = this.isEnergyVisible = false;
    this.isNameVisible = true;
    this.lblName.text = this.lblGuild.text = '';
    this.setNameColor(white);
    this.showPieces();
  }

  /** Onto the layers of the map. */
  addSelf(_container?: DisplayNode): void {
    this.isOnMap = true;
    place(SceneLayer.HP_BARS, this.bar);
    if (this.title) place(SceneLayer.TITLES, this.title);
    this.showTexts();
  }

  removeSelf(): void {
    this.isOnMap = false;
    this.trail.stop();
    for (const piece of [this.bar, this.lblName, this.lblGuild, this.lblHp, this.trail]) piece.removeSelf();
    for (const piece of [this.title, this.aniPower]) {
      if (!piece) continue;
      piece.skin = '';
      piece.removeSelf();
    }
  }

  get hpBar(): DisplayNode {
    return this.bar;
  }

  /** The mark of power stays. */
  set visible(visible: boolean) {
    this.isVisible = this.bar.visible = visible;
    if (this.title?.skin) this.title.visible = visible;
    this.showTexts();
  }

  set isMain(isMain: boolean) {
    this._isMain = isMain;
    this.showTexts();
  }

  // ---------------------------------------------------------------- names

  setName(text: string): void {
    this.lblName.text = text;
    center(this.lblName);
    this.showTexts();
  }
  getName(): string {
    return this.lblName.text;
  }
  setNameColor(color: string): void {
    this.lblName.color = color;
    this.lblName.strokeColor = brightnessOf(color) < darkestOnBlack ? lightEdge : outline.strokeColor;
  }
  setNameVisible(visible: boolean): void {
    this.isNameVisible = visible;
    this.showTexts();
  }

  /** Under the name. */
  setGuildName(text: string, _force = false): void {
    this.lblGuild.text = text;
    center(this.lblGuild);
    this.showTexts();
  }

  // ---------------------------------------------------------------- health and energy

  setHp(hp: number, max: number): void {
    const last = Math.min(max, this.currentHp === -1 ? hp : this.currentHp);
    const widthOf = (health: number): number => (max > 0 ? (health / max) * fullWidth : 0);
    this.maxHp = max;
    this.currentHp = hp;
    this.fillWidth = Math.floor(Math.min(fullWidth, widthOf(hp)));
    this.showFill();
    this.showLoss(widthOf(hp), widthOf(last - hp));
    this.showTexts();
  }

  /** 0 is the player's own side. */
  setHpColor(side: number): void {
    this.fillSkin = side === 0 ? 'fight/hp_green.png' : 'fight/hp_red.png';
    this.showFill();
  }

  setHpVisible(visible: boolean): void {
    if (this.isHpVisible === visible) return;
    this.isHpVisible = visible;
    this.showPieces();
    this.showTexts();
  }

  /** Shields are not drawn. */
  setShield(_shield: number): void {}

  setEnergy(value: number, max: number): void {
    this.energyShare = max > 0 ? Math.min(1, value / max) : 0;
    this.isEnergyVisible = true;
    this.showEnergy();
  }
  setEnergyVisible(visible: boolean): void {
    this.isEnergyVisible = visible;
    this.showEnergy();
  }

  // ---------------------------------------------------------------- honours

  /** The rank among the immortals. */
  setHierarchy(layer: number, level: number): void {
    if (layer <= 0) return;
    this.rankIcon = picture(gameGlobal.manager.hierarchy.getActorHeadBarFile(layer, level));
    this.layOutLater();
  }

  setVipHeadIcon(level: number): void {
    this.vipIcon = level > 0 ? picture(`fight/img_vip${level}.png`) : null;
    this.layOutLater();
  }

  setReincarnation(level: number): void {
    const { reincarnation } = gameGlobal.manager;
    if (level > reincarnation.getMaxLvl()) return;
    this.rebirthIcon = level > 0 ? picture(reincarnation.getHeadBarSkin(level)) : null;
    this.layOutLater();
  }

  setPowrIcon(level: number): void {
    if (level <= 0) {
      if (this.aniPower) this.aniPower.skin = '';
      return;
    }
    this.aniPower ??= createAnimation();
    this.aniPower.zOrder = powerOrder + level;
    this.aniPower.skin = `ani.d/kuangbao${level}.json`;
    this.aniPower.play();
    place(SceneLayer.TITLES, this.aniPower);
    this.layOutLater();
  }

  /** An animation over the honours; nothing takes it away. */
  setTitle(skin?: string): void {
    if (skin) {
      this.title ??= createAnimation();
      this.title.zOrder = titleOrder;
      this.title.visible = true;
      place(SceneLayer.TITLES, this.title);
    }
    if (this.title) this.title.skin = skin ?? '';
    this.layOutLater();
  }
  setShowTitle(visible: boolean): void {
    if (!this.title || this.title.visible === visible) return;
    this.title.visible = visible;
    this.layOutLater();
  }

  // ---------------------------------------------------------------- places

  /** `x` and `y` are the figure's foot point. */
  updatePos(x: number, y: number): void {
    const { bar, trail, lblHp, lblName, lblGuild, title, aniPower } = this;
    const top = y - this.modelHeight;
    const left = x - this.halfGauge;
    bar.placeAt(left, top - this.barHeight);
    if (trail.parent) trail.placeAt(left + frame + this.lossX, bar.y + frame + 1);
    if (lblHp.parent) lblHp.placeAt(x, top - 24 - 18);
    const lowest = y - this.namesHeight - 20;
    if (lblGuild.parent) lblGuild.placeAt(x, lowest);
    lblName.placeAt(x, lblGuild.parent ? lowest - 20 - this.guildGap : lowest);
    if (title?.visible) title.placeAt(x, y + this.titleOffsetY);
    if (aniPower?.visible) aniPower.placeAt(x - 85, top + 10);
  }

  /** Arranges what stands around the bar. */
  updateLayout(): void {
    const { gauge, halfGauge, rankIcon, vipIcon, rebirthIcon } = this;
    const width = gauge?.width ?? 0;
    const height = gauge?.height ?? 0;
    let top = this.lblHp.parent ? -25 : -5;
    if (rankIcon && this.isHpVisible) {
      this.bar.set(Piece.RANK, rankIcon, Math.floor((width - rankIcon.width) / 2), top - rankIcon.height);
      top -= rankIcon.height;
    } else {
      this.bar.set(Piece.RANK, null);
    }
    // Both stand in the middle of the band from the top of it all down to the lower edge of the bar.
    const besideY = (iconHeight: number): number => top + Math.floor((height - top - iconHeight) / 2);
    if (vipIcon) this.bar.set(Piece.VIP, vipIcon, -vipIcon.width - 20, besideY(vipIcon.height));
    else this.bar.set(Piece.VIP, null);
    if (rebirthIcon && this.isHpVisible) {
      const [iconWidth, iconHeight] = [rebirthIcon.width * rebirthScale, rebirthIcon.height * rebirthScale];
      this.bar.set(Piece.REBIRTH, rebirthIcon, width + 15, besideY(iconHeight), iconWidth, iconHeight);
    } else {
      this.bar.set(Piece.REBIRTH, null);
    }
    this.titleOffsetY = top - height - 15 - this.modelHeight;
    this.namesHeight = this.modelHeight + this.namesGap(this.isHpVisible ? this.barHeight - top : 0);
    this.updatePos(this.bar.x + halfGauge, this.bar.y + this.barHeight + this.modelHeight);
  }

  /** From the figure to its names, right over the signs that it bears; the setting leaves room for a title, too. */
  private namesGap(signsHeight: number): number {
    const highest = gameConf.namePointPx - gameConf.inithpheight;
    const hasTitle = this.title?.visible && this.title.skin;
    return hasTitle ? highest + titleOverlap : Math.min(highest, signsHeight + signsGap);
  }

  private layOutLater(): void {
    callLater(this, this.updateLayout);
  }

  // ---------------------------------------------------------------- what is shown

  private showPieces(): void {
    this.bar.set(Piece.FRAME, this.isHpVisible ? this.gauge : null);
    this.showFill();
    this.showEnergy();
    this.layOutLater();
  }

  private showFill(): void {
    const isShown = this.isHpVisible && this.fillWidth > 0;
    this.bar.set(Piece.FILL, isShown ? picture(this.fillSkin) : null, frame, frame, this.fillWidth);
  }

  private showEnergy(): void {
    const y = this.barHeight - 10;
    const isShown = this.isEnergyVisible;
    const filled = picture('fight/hp_yellow.png');
    this.bar.set(Piece.ENERGY_FRAME, isShown ? this.gauge : null, 0, y);
    const width = (filled?.width ?? 0) * this.energyShare;
    this.bar.set(Piece.ENERGY, isShown && width > 0 ? filled : null, frame, y + frame, width);
  }

  /** White for a moment, right of what is left. */
  private showLoss(x: number, width: number): void {
    this.lossX = x;
    const { trail } = this;
    if (width === 0 || !this.isOnMap || !this.isHpVisible) return;
    trail.measure(width, fullWidth, () => trail.removeSelf());
    if (trail.visible) SceneMap.shared?.getLayer(SceneLayer.HP_BARS)?.addChild(trail);
    else trail.removeSelf();
    this.layOutLater();
  }

  /** Texts that say nothing now don't lie on the map. */
  private showTexts(): void {
    const { lblHp, lblName, lblGuild } = this;
    const isHurt = this.fillWidth < fullWidth;
    const isTold = this.currentHp >= 0 && (isHurt || this._isMain) && !this.hideHpLabel;
    const showsHp = isTold && this.isVisible && this.isHpVisible;
    if (showsHp) {
      lblHp.text = `${formatHealth(this.currentHp)}/${formatHealth(this.maxHp)}`;
      center(lblHp);
    }
    const showsNames = this.isVisible && this.isNameVisible;
    let isChanged = this.toggle(lblHp, showsHp);
    isChanged = this.toggle(lblName, showsNames && !!lblName.text) || isChanged;
    isChanged = this.toggle(lblGuild, showsNames && !!lblGuild.text) || isChanged;
    if (isChanged) this.layOutLater();
  }

  private toggle(label: TextSprite, isShown: boolean): boolean {
    if (!this.isOnMap || isShown === (label.parent !== null)) return false;
    if (isShown) place(SceneLayer.NAMES, label);
    else label.removeSelf();
    return true;
  }
}

function place(layer: number, piece: DisplayNode): void {
  if (!piece.parent) SceneMap.shared?.getLayer(layer)?.addChildAt(piece, 0);
}

function center(label: TextSprite): void {
  label.pivotX = label.width / 2;
}

/** As the eye sees it, of a colour as "#0000ff". */
function brightnessOf(color: string): number {
  const [red = 0, green = 0, blue = 0] = [1, 3, 5].map((at) => Number.parseInt(color.slice(at, at + 2), 16));
  return 0.3 * red + 0.59 * green + 0.11 * blue;
}

function createText(fontSize: number): TextSprite {
  return new TextSprite({ fontSize, color: white, ...outline });
}

/** They come with the sheet of the battle; what is not on it leaves its place empty. */
function picture(path: string): Texture | null {
  const found = loader.get(path);
  return found instanceof Texture ? found : null;
}

function createAnimation(): AniView {
  return Object.assign(new AniView(), { anchorX: 0.5, anchorY: 0.5 });
}
