import { gameConf } from '#data';
import { ClippedTextureSprite, callLater, DisplayNode, Label, loader, Texture } from '#engine';
import { AniView } from '../../base/component/AniView';
import { HpRollBar } from '../../base/component/HpRollBar';
import { ImageView } from '../../base/component/ImageView';
import { gameGlobal } from '../../shell/gameGlobal';
import { SceneMap } from '../map/SceneMap';
import { SceneLayer } from '../types';
import { formatHealth } from './headBarTexts';

const fullWidth = 68;
const frame = 2;
const trailMs = 300;
const rebirthScale = 0.8;
const titleOrder = 10;
const powerOrder = 100;
/** Bar and numbers together. */
const barRoom = 36;
/** Half the height of a title. */
const titleRoom = 28;
const white = '#ffffff';
const outline = { stroke: 3, strokeColor: '#000000' };

/**
 * Health, name and honours over a figure. The pieces lie on layers of the scene map, above all figures; the figure
 * moves them along.
 */
export class ActorHeadBar {
  /** Keeps the numbers away, whoever it is. */
  hideHpLabel = false;

  protected readonly spNamePanel = new DisplayNode();
  protected readonly lblName = this.spNamePanel.addChild(createLabel(20));
  private readonly lblGuild = this.spNamePanel.addChild(createLabel(20));
  private readonly lblHp = createLabel(18);
  private readonly spBar = new DisplayNode();
  private readonly spHp = this.spBar.addChild(createGauge());
  private readonly fill = new ImageView('fight/hp_green.png');
  private readonly trail = new HpRollBar();
  private spMp: DisplayNode | null = null;
  private energyBar: ClippedTextureSprite | null = null;

  private readonly spHie = this.spHp.addChild(createIcon());
  private readonly spRcn = this.spHp.addChild(createIcon());
  private readonly spVip = this.spBar.addChild(createIcon());
  private title: AniView | null = null;
  private aniPower: AniView | null = null;

  private modelHeight = 0;
  private currentHp = -1;
  private maxHp = 0;
  private fillWidth = fullWidth;
  private _isMain = false;
  private titleOffsetY = 0;

  constructor(readonly type: number) {
    const { angerPointPx, lifePointPx, guildPointPx, namePointPx } = gameConf;
    this.spBar.height = this.spBar.pivotY = Math.abs(angerPointPx - lifePointPx) + 10;
    // Both lie within the frame of the bar, under its icons.
    const inside = this.spHp.addChildAt(new DisplayNode(), 1);
    inside.x = inside.y = frame;
    inside.addChild(this.fill);
    inside.addChild(this.trail);
    this.fill.sizeGrid = '1,1,1,1';
    this.trail.y = 1;
    this.trail.time(trailMs, false);
    this.lblHp.pivotY = 18;
    this.lblHp.visible = false;
    const guildGap = guildPointPx - namePointPx - 25;
    this.spNamePanel.height = this.spNamePanel.pivotY = 40 + guildGap;
    this.lblGuild.y = this.lblName.y = 20 + guildGap;
    this.lblGuild.visible = false;
  }

  /** For the next actor: nothing of the last one stays. */
  init(modelHeight: number): void {
    this.modelHeight = modelHeight;
    this.currentHp = -1;
    this.spHie.visible = this.spRcn.visible = this.spVip.visible = this.lblGuild.visible = false;
    this.hideHpLabel = this._isMain = false;
    this.lblName.text = '';
    this.lblName.color = white;
    this.lblName.y = this.lblGuild.y;
    this.setEnergyVisible(false);
  }

  /** Onto the layers of the map. */
  addSelf(_container?: DisplayNode): void {
    place(SceneLayer.HP_BARS, this.spBar);
    place(SceneLayer.NAMES, this.spNamePanel);
    place(SceneLayer.NAMES, this.lblHp);
    if (this.title) place(SceneLayer.TITLES, this.title);
  }

  removeSelf(): void {
    this.trail.stop();
    for (const piece of [this.spBar, this.spNamePanel, this.lblHp]) piece.removeSelf();
    for (const piece of [this.title, this.aniPower]) {
      if (!piece) continue;
      piece.skin = '';
      piece.removeSelf();
    }
  }

  get hpBar(): DisplayNode {
    return this.spBar;
  }

  /** The mark of power stays. */
  set visible(visible: boolean) {
    this.spBar.visible = this.spNamePanel.visible = visible;
    if (this.title?.skin) this.title.visible = visible;
    this.refreshNumbers();
  }

  set isMain(isMain: boolean) {
    this._isMain = isMain;
    this.refreshNumbers();
  }

  // ---------------------------------------------------------------- names

  setName(text: string): void {
    this.lblName.text = text;
    center(this.lblName);
  }
  getName(): string {
    return this.lblName.text;
  }
  setNameColor(color: string): void {
    this.lblName.color = color;
  }
  setNameVisible(visible: boolean): void {
    this.spNamePanel.visible = visible;
  }

  /** Under the name, which moves up for it. */
  setGuildName(text: string, _force = false): void {
    this.lblGuild.visible = !!text;
    this.lblGuild.text = text;
    this.lblName.y = text ? 0 : this.lblGuild.y;
    center(this.lblGuild);
    this.layOutLater();
  }

  // ---------------------------------------------------------------- health and energy

  setHp(hp: number, max: number): void {
    const last = Math.min(max, this.currentHp === -1 ? hp : this.currentHp);
    const widthOf = (health: number): number => (max > 0 ? (health / max) * fullWidth : 0);
    this.maxHp = max;
    this.currentHp = hp;
    this.fillWidth = Math.floor(Math.min(fullWidth, widthOf(hp)));
    this.fill.width = this.fillWidth;
    this.fill.visible = this.fillWidth > 0;
    this.trail.x = widthOf(hp);
    this.trail.measure(widthOf(last - hp), fullWidth);
    this.refreshNumbers();
  }

  /** 0 is the player's own side. */
  setHpColor(side: number): void {
    this.fill.skin = side === 0 ? 'fight/hp_green.png' : 'fight/hp_red.png';
  }

  setHpVisible(visible: boolean): void {
    this.spHp.visible = visible;
    this.refreshNumbers();
    this.layOutLater();
  }

  /** Shields are not drawn. */
  setShield(_shield: number): void {}

  setEnergy(value: number, max: number): void {
    this.spMp ??= this.createEnergyBar();
    this.spMp.visible = true;
    if (this.energyBar) this.energyBar.clipRect.xEnd = max > 0 ? Math.min(1, value / max) : 0;
  }
  setEnergyVisible(visible: boolean): void {
    if (this.spMp) this.spMp.visible = visible;
  }

  // ---------------------------------------------------------------- honours

  /** The rank among the immortals. */
  setHierarchy(layer: number, level: number): void {
    if (layer <= 0) return;
    this.showIcon(this.spHie, gameGlobal.manager.hierarchy.getActorHeadBarFile(layer, level));
  }

  setVipHeadIcon(level: number): void {
    if (level > 0) this.showIcon(this.spVip, `fight/img_vip${level}.png`);
    else this.hideIcon(this.spVip);
  }

  setReincarnation(level: number): void {
    const { reincarnation } = gameGlobal.manager;
    if (level > reincarnation.getMaxLvl()) return;
    if (level <= 0) {
      this.hideIcon(this.spRcn);
      return;
    }
    this.spRcn.scaleX = this.spRcn.scaleY = rebirthScale;
    this.showIcon(this.spRcn, reincarnation.getHeadBarSkin(level));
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

  /** An animation over the name; nothing takes it away. */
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
    const { spBar, lblHp, spNamePanel, title, aniPower } = this;
    const top = y - this.modelHeight;
    spBar.x = lblHp.x = spNamePanel.x = x;
    spBar.y = top;
    lblHp.y = top - 24;
    spNamePanel.y = y - this.namesHeight;
    if (title?.visible) {
      title.x = x;
      title.y = y + this.titleOffsetY;
    }
    if (aniPower?.visible) {
      aniPower.x = x - 85;
      aniPower.y = top + 10;
    }
  }

  /** Arranges what stands around bar and names. */
  updateLayout(): void {
    const { spBar, spHp, spHie, spVip, spRcn, spNamePanel, lblName, modelHeight } = this;
    const { width, height } = spHp;
    // Both stand beside the band from the numbers down to the lower edge of the bar.
    const top = this.lblHp.visible ? -25 : -5;
    const besideY = (icon: ImageView): number =>
      top + Math.floor((height - top - icon.height * icon.scaleY) / 2);
    spVip.x = -spVip.width - 20 - Math.floor(width / 2);
    spVip.y = besideY(spVip);
    spRcn.x = width + 15;
    spRcn.y = besideY(spRcn);

    let honours = this.namesHeight + spNamePanel.height - lblName.y;
    if (spHie.visible) {
      spHie.x = width / 2;
      spHie.pivotX = spHie.width / 2;
      spHie.pivotY = spHie.height;
      spHie.y = modelHeight + spBar.height - honours;
      honours += spHie.height;
    }
    this.titleOffsetY = -honours - titleRoom;
    this.updatePos(spBar.x, spBar.y + modelHeight);
  }

  /**
   * Points from the feet to the lower edge of the names. The settings are for a figure as high as a role; without a
   * bar the names come down to the head.
   */
  private get namesHeight(): number {
    const { namePointPx, inithpheight } = gameConf;
    return this.modelHeight + namePointPx - inithpheight - (this.spHp.visible ? 0 : barRoom);
  }

  private layOutLater(): void {
    callLater(this, this.updateLayout);
  }

  private refreshNumbers(): void {
    const { lblHp, spHp, spBar } = this;
    const isHurt = this.fillWidth < fullWidth;
    const isShown = spBar.visible && spHp.visible && (isHurt || this._isMain) && !this.hideHpLabel;
    if (isShown) {
      lblHp.text = `${formatHealth(this.currentHp)}/${formatHealth(this.maxHp)}`;
      center(lblHp);
    }
    if (lblHp.visible === isShown) return;
    lblHp.visible = isShown;
    this.layOutLater();
  }

  private createEnergyBar(): DisplayNode {
    const bar = this.spBar.addChild(createGauge());
    bar.y = Math.abs(gameConf.angerPointPx - gameConf.lifePointPx);
    const picture = loader.get('fight/hp_yellow.png');
    if (picture instanceof Texture) {
      this.energyBar = bar.addChild(new ClippedTextureSprite(picture));
      this.energyBar.x = this.energyBar.y = frame;
    }
    return bar;
  }

  /** Icons come with the sheet of the battle; what is not on it leaves the place empty. */
  private showIcon(icon: ImageView, path: string): void {
    const picture = loader.get(path);
    icon.setTexture(picture instanceof Texture ? picture : null);
    icon.visible = icon.source !== null;
    this.layOutLater();
  }

  private hideIcon(icon: ImageView): void {
    icon.visible = false;
    this.layOutLater();
  }
}

function place(layer: number, piece: DisplayNode): void {
  if (!piece.parent) SceneMap.shared?.getLayer(layer)?.addChildAt(piece, 0);
}

function center(label: Label): void {
  label.pivotX = label.textWidth / 2;
}

function createLabel(fontSize: number): Label {
  return Object.assign(new Label(), { fontSize, color: white, ...outline });
}

/** The frame of a bar, centred over its origin. */
function createGauge(): DisplayNode {
  const gauge = new DisplayNode();
  const { width, height } = gauge.addChild(new ImageView('fight/hp_bg.png'));
  gauge.width = width;
  gauge.height = height;
  gauge.pivotX = Math.floor(width / 2);
  return gauge;
}

function createIcon(): ImageView {
  const icon = new ImageView();
  icon.visible = false;
  return icon;
}

function createAnimation(): AniView {
  return Object.assign(new AniView(), { anchorX: 0.5, anchorY: 0.5 });
}
