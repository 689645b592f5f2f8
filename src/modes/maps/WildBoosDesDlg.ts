/*
 * Describes one lair, with its bosses, price, entry condition and collection progress, and lets
 * the player enter. Table values are shown at once; the bosses, the condition and the server's
 * collection counts follow together when load has finished, and load runs again after a reconnect.
 * The lair's row, found through the area's transferId, feeds price, condition, collection and
 * entry alike.
 */
import { Data } from '#data';
import type { HtmlText, Label } from '#engine';
import { pb } from '#pb';
import { BaseDialog } from '../../base/BaseDialog';
import type { ImageView } from '../../base/component/ImageView';
import type { List } from '../../base/component/List';
import { SkinPath } from '../../base/SkinPath';
import { netService } from '../../net/netService';
import { GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { colorSpan } from '../../shell/text/html';
import { ui } from '../../shell/ui';
import type { AreaEntry } from './ZoneMapView';

const costKind = { entry: 1, time: 2 } as const;
const colors = { all: '#00ff00', some: '#ff0000' } as const;

/** A lair: its bosses, what can be collected there, and what it costs to enter. */
export class WildBoosDesDlg extends BaseDialog {
  override _modelEvents = [GameEvent.NET_RECONNECTED];
  declare imgTitle: ImageView;
  declare divText: HtmlText;
  declare divTips: HtmlText;
  declare lstBoss: List;
  declare lstAward: List;
  declare lblLv: Label;
  declare lblCondition: Label;
  declare lblCost: Label;

  constructor(private readonly area: AreaEntry<Data.WildBossMysteryBossMap>) {
    super();
  }

  protected override onCreate(): void {
    const { mapAddress, dec, recommendLv } = this.area.data;
    Object.assign(this.divTips.style, { fontSize: 20, color: '#ffffff', leading: 5 });
    Object.assign(this.divText.style, { fontSize: 24, color: '#ffffff', leading: 8 });
    // Five characters go, the extension and the one before it: "cave1.png" would give
    // "worldmap/cave_x.png".
    this.imgTitle.skin = `worldmap/${mapAddress.slice(0, -5)}_x.png`;
    this.divText.innerHTML = dec;
    this.lblLv.text = String(recommendLv);
    this.lblCost.text = this.lair ? costText(this.lair) : '';
    this.lblCondition.text = '';
    this.load().catch(ui.reportFailure);
  }

  /**
   * Null when the area's transferId has no row, which is why its users check it first.
   */
  private get lair(): Data.WildBossMysteryBoss | null {
    return Data.getWildBossMysteryBoss(this.area.data.transferId);
  }

  onNetReconnected(): void {
    this.load().catch(ui.reportFailure);
  }

  private async load(): Promise<void> {
    const { condition } = gameGlobal.manager;
    // Only the first condition is shown; without one the label stays empty.
    const [requirement] = this.lair?.intoForFreeCondition ?? [];
    const bosses = await Promise.all(this.area.data.bossMonId.map((id) => Data.getMonsterAsync(id)));
    const request = new pb.WildBossLoadBossInfoReq({ sceneId: 0 });
    const { sceneItemMap } = await netService.sendAndWait(request);
    const needed = requirement ? await condition.getDesc(requirement, false) : '';
    // All waiting lies above this check, so nothing below touches a closed dialog.
    if (this.destroyed) return;
    this.lstBoss.data = bosses.filter(Boolean);
    // The description's own opening is cut to avoid saying it twice: "主角达到80级" becomes "等级达到80级".
    this.lblCondition.text = needed && `等级达到${needed.replace(/主角(达到)?/, '')}`;
    if (this.lair) this.showCollection(this.lair, sceneItemMap.get(this.lair.id)?.m);
  }

  private showCollection(
    { collectZodiacId, properties }: Data.WildBossMysteryBoss,
    counts?: ReadonlyMap<number, number>,
  ): void {
    // Ids without an item row count neither as collected nor as needed; an item the server does
    // not mention counts as 0.
    const entries = collectZodiacId.flatMap((id) => {
      const item = Data.getItem(id);
      return item ? [{ item, collectCount: counts?.get(id) ?? 0 }] : [];
    });
    const collected = entries.filter(({ collectCount }) => collectCount > 0).length;
    // With two of three items collected the text is "2/3" in red; it turns green when none is
    // missing.
    const color = collected === entries.length ? colors.all : colors.some;
    const texts = Object.values(gameGlobal.manager.equip.convertPropertyDec(properties, true, '+'));
    this.lstAward.data = entries;
    this.divTips.innerHTML =
      `当前场景收集进度：${colorSpan(`${collected}/${entries.length}`, color)}` +
      `，集齐后增加属性：${colorSpan(texts.join(';&nbsp;'), colors.some)}`;
  }

  protected onLstBossRender({ imgHead }: { imgHead: ImageView }, index: number): void {
    // The cast holds because load puts only monster rows that were found into this list.
    imgHead.skin = SkinPath.getPartnerIconSmallSkin((this.lstBoss.getItem(index) as Data.Monster).bossIcon);
  }

  protected onBtninClick(): void {
    const { lair } = this;
    this.close();
    // Without a lair row the button just closes the dialog.
    if (lair) gameGlobal.manager.fight.tryEnterWildCrowdsBattle(lair.id, true, 0);
  }
}

/**
 * The parameters are ordered by the kind of cost. For an entry, [501, 2] reads as 2 of item 501;
 * for time, [60, 501, 3] reads as 3 of item 501 per 60 seconds. Other kinds give an empty text.
 */
function costText({ intoForCostType, intoForCostPram }: Data.WildBossMysteryBoss): string {
  const nameOf = (id = 0): string => Data.getItem(id)?.name ?? '';
  const [first, second, third] = intoForCostPram;
  if (intoForCostType === costKind.entry) return `${second}${nameOf(first)}`;
  return intoForCostType === costKind.time ? `${third}${nameOf(second)}/${first}秒` : '';
}
