/*
 * Draws one city of the region map and answers taps on it. Whoever owns the view assigns
 * `cityData`, which redraws city, holder, fire and protection in turn; countdowns then carry fire
 * and shield on until the next record. The yield bubble runs in a cycle of its own, started by
 * `setCityEarnings`. A tap asks the server for the city's details and opens the dialog that suits
 * its state.
 */
import { Data } from '#data';
import { type Box, type DisplayNode, type ImageBase, type Label, NodeEvent, Tween } from '#engine';
import type { pb } from '#pb';
import type { AniView } from '../../base/component/AniView';
import { AssetGroup } from '../../base/component/AssetGroup';
import type { Button } from '../../base/component/Button';
import type { HBox } from '../../base/component/HBox';
import { itemSkin } from '../../base/itemSkin';
import { SkinPath } from '../../base/SkinPath';
import { View } from '../../base/View';
import { openScreen } from '../../core/link/openScreen';
import { gameGlobal } from '../../shell/gameGlobal';
import { randomInt } from '../../shell/randomInt';
import { serverTime } from '../../shell/time/serverTime';
import { MS_PER_SECOND } from '../../shell/time/units';
import { enterCastle } from './castleCity';
import { CityState, CityType } from './cityWarCodes';
import { tell } from './dialogs/tell';

const nameColors = { own: '#60ff00', other: '#fea904' } as const;
const guildColors = { own: '#00ff18', other: '#ff0000' } as const;
/**
 * Longer names are cut without a mark.
 */
const longestName = 7;
/** Points that one star of the pile is high. */
const starHeight = 27;
/** Size of a city on which the shield fits as it is. */
const shieldFits = { width: 185, height: 133 } as const;
/**
 * One round is 0.6 s of fading in, 3 s of standing and 0.6 s of fading out, followed by a random
 * pause between 8 and 49 s.
 */
const bubble = { fadeMs: 600, stayMs: 3000, pauseSeconds: [8, 49] } as const;

/** A city on the region map: what it is, who holds it, and what is going on there. */
export class CityView extends View {
  declare btnCity: Button;
  declare imgNameBg: ImageBase;
  declare lblCityName: Label;
  declare imgStar: ImageBase;
  declare boxHold: Box;
  declare imgBg: ImageBase;
  declare boxName: HBox;
  declare grpVip: Box;
  declare fcVip: Label;
  declare lblName: Label;
  declare boxGuild: HBox;
  declare lblGuild: Label;
  declare imgGuildIcon: ImageBase;
  declare mcFire: AniView;
  declare mcccbj: AniView;
  declare mcRecommend: DisplayNode;
  declare aniShield: AniView;
  declare aniEffect: AniView;
  declare lblTime: Label;
  declare imgTip: Box;
  declare imgIcon: ImageBase;

  /**
   * Holds the city pictures this view has asked for, until the view is destroyed.
   */
  private readonly assets = new AssetGroup();
  private record: pb.CityInfo | null = null;
  /**
   * Item shown in the bubble; 0 when there is none.
   */
  private yieldId = 0;
  /**
   * True while a round of the bubble is pending or running, so that a second one is not started
   * beside it.
   */
  private showsYield = false;
  /**
   * True while the details are being fetched; further taps are ignored meanwhile.
   */
  private isAsking = false;

  constructor(readonly mineIndex: number) {
    super();
  }

  protected override onCreate(): void {
    // City pictures differ in size, so the shield is fitted again whenever the button's size
    // changes.
    this.btnCity.on(NodeEvent.RESIZE, this, this.fitShield);
  }

  /** Null for a city of which the server has told nothing. */
  get data(): pb.CityInfo | null {
    return this.record;
  }

  /**
   * Null draws the city as free and unprotected. The record is stored first because the steps
   * below read it through `state` and `isOwn`. Without a data row it is stored but nothing is
   * drawn.
   */
  set cityData(record: pb.CityInfo | null) {
    this.record = record;
    const row = Data.getMineMap(this.mineIndex);
    if (!row) return;
    this.showCity(row);
    this.showHolder(row.type);
    this.showFight();
    this.showProtection();
  }

  private get type(): number {
    return Data.getMineMap(this.mineIndex)?.type ?? 0;
  }
  private get state(): number {
    return this.record?.status ?? CityState.free;
  }
  private get isOwn(): boolean {
    // The player's id on the record counts only while the city is not free.
    return this.state !== CityState.free && this.record?.miner?.id === gameGlobal.manager.player.me.userId;
  }

  updateRecommendMineIndex(mineIndex: number): void {
    this.mcRecommend.visible = mineIndex === this.mineIndex;
  }

  // ---------------------------------------------------------------- the city

  private showCity({ mineName, mineID }: Data.MineMap): void {
    // A missing row, or a missing column in it, counts as 1.
    const { mineLevel = 1, mineFacade = 1, star = 1 } = Data.getMineEarning(mineID) ?? {};
    this.lblCityName.text = mineName;
    this.imgNameBg.skin = SkinPath.getCityWarNameBg(mineLevel);
    this.imgStar.skin = SkinPath.getBeastHeadStar(star);
    // The pile grows with the level: level 3 gives 3 * 27 = 81.
    this.imgStar.height = starHeight * mineLevel;
    const picture = SkinPath.getCityWarCityIcon(mineFacade);
    // Records arrive often while the picture seldom changes, so the same one is not requested
    // again.
    if (picture === this.btnCity.skin) return;
    this.assets.addAsset(picture);
    this.btnCity.skin = picture;
  }

  private fitShield(): void {
    // Stretched separately in width and height: a city 370 wide and 133 high gets a shield of
    // scale 2 by 1.
    this.aniShield.scaleX = this.btnCity.width / shieldFits.width;
    this.aniShield.scaleY = this.btnCity.height / shieldFits.height;
  }

  // ---------------------------------------------------------------- its holder

  private showHolder(type: number): void {
    const { miner } = this.record ?? {};
    const isHeld = this.state !== CityState.free && miner !== undefined;
    this.boxHold.visible = isHeld;
    // Set before the early return, or a city the player has just lost would keep this sign.
    this.mcccbj.visible = this.isOwn;
    // The fields below keep their old values while the box is hidden; they are written anew when
    // the city is held again.
    if (!isHeld) return;
    const { guildId: ownGuildId } = gameGlobal.manager.player.me;
    const { name, vip, guildId, guildName } = miner;
    const isGuildCity = type === CityType.guild;
    this.boxName.visible = !isGuildCity;
    this.lblName.text = name.slice(0, longestName);
    this.lblName.color = this.isOwn ? nameColors.own : nameColors.other;
    this.grpVip.visible = vip > 0;
    this.fcVip.text = `VIP${vip}`;
    this.boxName.refresh();
    this.lblGuild.text = guildName || (isGuildCity ? '虚位以待' : '');
    // Without the first check two players who have no guild, both with id 0, would count as
    // members of the same one.
    this.lblGuild.color = guildId && guildId === ownGuildId ? guildColors.own : guildColors.other;
    this.imgGuildIcon.visible = guildName !== '';
    this.boxGuild.refresh();
    this.imgBg.visible = !isGuildCity;
    this.imgBg.height = guildName ? 62 : 31;
  }

  private showFight(): void {
    // Relies on the order of `CityState`: every state above `held` is shown as burning.
    const isBurning = this.state > CityState.held;
    const end = (this.record?.fireExpireAt ?? 0) * MS_PER_SECOND;
    this.mcFire.visible = isBurning;
    // Drops the countdown of the previous record, whose end would otherwise put out a newer fire
    // too early.
    this.stopCountdown(null);
    if (isBurning && end > serverTime()) this.startCountdown(null, end, { end: () => this.putOut() });
  }

  private putOut(): void {
    this.mcFire.visible = false;
  }

  /** One protection may follow the other. */
  private showProtection(): void {
    const { cityWar } = gameGlobal.manager;
    const { protectedAt = 0, occupyAt = 0, lastDefenseSuccessAt = 0 } = this.record ?? {};
    const { type } = this;
    // Seconds of protection that remain; 0 for a city without a record.
    const left = this.record
      ? cityWar.checkCityWarProtectTime(protectedAt, occupyAt, lastDefenseSuccessAt, type)
      : 0;
    this.aniShield.visible = left > 0;
    this.lblTime.visible = left > 0 && cityWar.showCityProtect.includes(type);
    // On a held guild city this effect and the protection time take turns, so `lblTime` has to be
    // decided first.
    this.aniEffect.visible =
      type === CityType.guild && this.state === CityState.held && !this.lblTime.visible;
    this.stopCountdown(this.lblTime);
    // Runs even for city types whose time is not shown, because its end must also take the shield
    // away.
    if (left > 0)
      this.startCountdown(this.lblTime, serverTime() + left * MS_PER_SECOND, {
        format: '保护中: HH:MM:ss',
        // Runs the whole check again. When nothing is left it hides the shield and starts no
        // countdown, which ends the chain.
        end: () => this.showProtection(),
      });
  }

  // ---------------------------------------------------------------- its yield

  /** Shows now and then what the city brings; nothing for 0. */
  setCityEarnings(itemId: number): void {
    const item = this.type === CityType.guild ? null : Data.getItem(itemId);
    this.yieldId = item ? itemId : 0;
    this.imgIcon.skin = itemSkin(itemId);
    // Clearing only hides the bubble. A pending timer still fires, finds no yield and lets the
    // cycle stop in `waitForYield`. If a new item comes before that, the running cycle takes it
    // up.
    if (!item) this.imgTip.alpha = 0;
    else if (!this.showsYield) this.waitForYield();
  }

  private waitForYield(): void {
    this.showsYield = this.yieldId > 0;
    this.imgTip.alpha = 0;
    const [shortest, longest] = bubble.pauseSeconds;
    if (this.showsYield) this.timerOnce(randomInt(shortest, longest) * MS_PER_SECOND, this.showYield);
  }

  private showYield(): void {
    const { fadeMs, stayMs } = bubble;
    const fadeOut = (): void => {
      Tween.to(this.imgTip, { alpha: 0 }, fadeMs, { delayMs: stayMs, complete: () => this.waitForYield() });
    };
    // The yield may have been cleared during the pause, so it is looked at again before the bubble
    // appears.
    if (this.yieldId) Tween.to(this.imgTip, { alpha: 1 }, fadeMs, { complete: fadeOut });
    else this.waitForYield();
  }

  // ---------------------------------------------------------------- a tap

  protected onBtnCityClick(): void {
    const region = Data.getMineRegion(Data.getMineMap(this.mineIndex)?.areaId ?? 0);
    // Central cities are turned away first, whatever their type.
    if (region?.centralCity.includes(this.mineIndex)) tell('NOOPENNOW');
    else if (this.type === CityType.castle) enterCastle();
    else void this.openCity();
  }

  /** Smaller cities are no larger than a finger. */
  protected onImgNameBgClick(): void {
    this.onBtnCityClick();
  }

  private async openCity(): Promise<void> {
    if (this.isAsking) return;
    this.isAsking = true;
    const { mineIndex } = this;
    // A failed request becomes null, so the tap simply has no effect.
    const detail = await gameGlobal.manager.cityWar.sendMineGetInfoReq(mineIndex).catch(() => null);
    // Released before any return, or one failed request would leave the city deaf to taps.
    this.isAsking = false;
    // The map may have been closed during the wait.
    if (!detail || this.destroyed) return;
    // Whether the city is free is read from the fresh answer, whether it is the player's own from
    // the record on the map.
    if (detail.status === CityState.free)
      void openScreen('CityWarCityInfoDlg', 'showMain', { params: [mineIndex, detail.basicYield] });
    else if (this.isOwn) void openScreen('CityWarMyCityInfoDlg', 'showMain', { params: [mineIndex, detail] });
    else void openScreen('CityWarEnemyInfoDlg', 'showMain', { params: [mineIndex, detail] });
  }

  override destroy(destroyChildren = true): void {
    if (this.destroyed) return;
    super.destroy(destroyChildren);
    this.assets.destroy();
  }
}
