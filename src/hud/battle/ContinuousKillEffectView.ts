/*
 * Shows a banner with both fighters and the count of kills for three seconds. play fills in the
 * parts, waits for the picture sheet, attaches the banner and starts two timers, one for flash and
 * one for close. isPlaying ties them together: it tells play after the wait whether the banner is
 * still wanted, and lets close report the end once for each showing.
 */
import { type Box, type ImageBase, type Label, loader, stage } from '#engine';
import type { AniView } from '../../base/component/AniView';
import { View } from '../../base/View';
import { BattleEvent, battleEvents } from '../../shell/battleEvents';
import { gameGlobal } from '../../shell/gameGlobal';
import { toChineseNumber } from '../../shell/text/chineseNumber';
import { LayerId } from '../../shell/UILayer';
import { ui } from '../../shell/ui';
import { type KillPictures, killPictures } from './killPictures';

const sheet = { url: 'sheets/fightDlg.st', type: 'st' } as const;
const top = 305;
const closeMs = 3000;
/** Of the count in words, which stands between both portraits. */
const countSize = 44;
const countWidth = 156;
const nameColors = { own: '#21fa6b', other: '#ddbe76' } as const;

/** Tells all fighters who has defeated whom, and how many before. */
export class ContinuousKillEffectView extends View {
  declare viewMy: Box;
  declare viewEnemy: Box;
  declare aniHongxian: AniView;
  declare imgKill0: ImageBase;
  declare imgKill: ImageBase;
  declare img_count: ImageBase;
  declare boxLiansha: Box;
  declare fcLiansha: Label;
  declare imgSuffix: ImageBase;
  declare imgFirst: ImageBase;
  declare aniJisha: AniView;

  readonly LIGHT_TIME = 200;
  private isPlaying = false;

  constructor() {
    super();
    this.mouseEnabled = false;
    ui.room.reserve(this, true);
  }

  async play(
    killerIcon: string,
    victimIcon: string,
    killerName: string,
    victimName: string,
    count: number,
    endedStreak: number,
  ): Promise<void> {
    // Returns before close is called, so a refused call leaves a running banner alone.
    const container = gameGlobal.fightViewShared?.boxFightControl;
    if (!container || count <= 0) return;
    // Ends a running banner first, with its timers and its completion event, so that they can't
    // cut the new one short.
    this.close();
    this.isPlaying = true;
    showFighter(this.viewMy, killerIcon, killerName);
    showFighter(this.viewEnemy, victimIcon, victimName);
    this.showCount(count, killPictures(count, endedStreak));
    this.x = (stage.width - this.width) / 2;
    this.y = top;
    // Without its pictures the banner still names both.
    await loader.loadP(sheet).catch(() => {});
    // The banner may have been closed or destroyed while the sheet was loading; it must not be
    // attached then.
    if (this.destroyed || !this.isPlaying) return;
    const popups = ui.manager.getLayer(LayerId.popup);
    (popups.visible ? popups : container).addChild(this);
    this.timerOnce(this.LIGHT_TIME, this.flash);
    this.timerOnce(closeMs, this.close);
  }

  private showCount(count: number, pictures: KillPictures): void {
    for (const part of ['imgKill0', 'imgKill', 'img_count', 'imgSuffix'] as const) {
      this[part].skin = pictures[part] ?? '';
      this[part].visible = part in pictures;
    }
    this.boxLiansha.visible = 'imgSuffix' in pictures;
    const words = toChineseNumber(count);
    // Shrinks the words to fit 156 pixels: three characters would allow 52 and are capped at 44,
    // four get 39.
    this.fcLiansha.fontSize = Math.min(countSize, Math.floor(countWidth / words.length));
    this.fcLiansha.text = words;
    this.imgFirst.visible = this.aniJisha.visible = this.aniHongxian.visible = false;
  }

  private flash(): void {
    for (const animation of [this.aniHongxian, this.aniJisha]) {
      animation.visible = true;
      animation.loopCount = 1;
      animation.play();
    }
  }

  private close(): void {
    // Keeps the completion event from being sent for a banner that isn't running.
    if (!this.isPlaying) return;
    this.isPlaying = false;
    this.clearTimer(this.flash);
    this.clearTimer(this.close);
    this.removeSelf();
    battleEvents.event(BattleEvent.FIGHT_KILL_SHOW_COMPLETE);
  }
}

/**
 * The player's own side is recognised by comparing nicknames, so the name must arrive exactly as
 * the player manager holds it.
 */
function showFighter(side: Box, icon: string, name: string): void {
  const lblName = side.getChildByName('lblName') as Label;
  const isOwn = name === gameGlobal.manager.player.me.nickName;
  (side.getChildByName('imgIcon') as ImageBase).skin = icon;
  lblName.text = name;
  lblName.color = isOwn ? nameColors.own : nameColors.other;
}
