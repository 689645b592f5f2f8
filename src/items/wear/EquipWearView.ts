/*
 * Draws what the role wears around its figure and follows the events that change it. Changes of
 * equipment or display mark the view outdated and share one timer; if the view is hidden when it
 * fires, awaken makes up for the refresh. Shield and wing come from treasure rows that load
 * asynchronously and are kept in fields, so that any later drawing of the figure can use them. A
 * click on a slot leads to the tips, to the switch dialog or to a toast.
 */
import { Data } from '#data';
import { type Label, NodeEvent, timers } from '#engine';
import { SpineView } from '../../base/component/SpineView';
import { LatestOnly } from '../../base/LatestOnly';
import { View } from '../../base/View';
import { openScreen } from '../../core/link/openScreen';
import { mainRoleOwner } from '../../core/player/collections/EquipItem';
import { TreasureType } from '../../shell/constants/dialogTabs';
import { EquipTipsMode } from '../../shell/constants/itemKinds';
import { GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { TEXT_NO_EQUIP_TO_CHANGE } from '../../shell/messages';
import { ui } from '../../shell/ui';
import { equipPositions } from '../equip/wearing';
import { dress } from '../figure/dress';
import type { WgtAvatarView } from '../figure/WgtAvatarView';
import type { EquipItemView } from '../slots/EquipItemView';
import type { EquipYupeiIcon } from './EquipYupeiIcon';
import type { MainRoleEquipListView } from './MainRoleEquipListView';

const badges = { runes: 8, collection: 26 } as const;
const nobody = 0;
const weaponPos = 1;
const clothesPos = 3;
/** Changes come in bursts, and a figure is dear. */
const refreshMs = 500;
const wornEffect = 'spine.d/icon/skeleton.sk';

/** What the role wears, around its figure. */
export class EquipWearView extends View {
  override _modelEvents = [
    GameEvent.EQUIP_HAMMER_CHANGED,
    GameEvent.EQUIP_CHANGED,
    GameEvent.DISPLAY_CHANGE,
    GameEvent.EQUIP_CHANGE_EFFECY_SHOW,
    GameEvent.MEDAL_UPGRADED,
    GameEvent.TREASURE_CHANGE,
    GameEvent.GUILD_INFO_CHANGED,
    GameEvent.CHANGE_PLAYER_INFO,
  ];

  declare lblName: Label;
  declare lblGuild: Label;
  declare viewAvatar: WgtAvatarView;
  declare viewEquipList: MainRoleEquipListView;
  declare equip11: EquipYupeiIcon;
  declare equip12: EquipYupeiIcon;
  declare btnExtraEquips: View;
  declare btnMaster: View;

  /**
   * Stays set while the view is hidden, because refreshIfSeen then leaves it alone; refresh clears
   * it.
   */
  private outdated = false;
  private wing = 0;
  private shield = 0;
  /**
   * Loads can overlap, since awaken and a change of treasures both start one. A load that yields
   * no rows here must not touch the fields.
   */
  private readonly treasures = new LatestOnly(this);

  /**
   * Refreshes only if a change was left undrawn. The treasures are loaded each time, and the
   * figure is drawn again once their rows arrive.
   */
  awaken(): void {
    if (this.outdated) this.refresh();
    void this.loadTreasures();
  }

  onEquipChanged(): void {
    this.refreshSoon();
  }
  onEquipHammerChanged(): void {
    this.refreshSoon();
  }
  onDisplayChange(): void {
    this.refreshSoon();
  }
  onGuildInfoChanged(): void {
    this.drawNames();
  }
  change_player_info(): void {
    this.drawNames();
  }
  onMedalUpgraded(): void {
    this.drawFigure();
  }
  onTreasureChange(): void {
    void this.loadTreasures();
  }

  /**
   * Plays the effect once over the slot and then destroys it, also when loading fails. A hidden
   * view or a position without a slot shows nothing.
   */
  onEquipChangeEffectShow(pos: number): void {
    const slot = this.visible && this.viewEquipList.getEquipItemView(pos);
    if (!slot) return;
    const effect = new SpineView();
    [effect.x, effect.y] = [slot.width / 2, slot.height / 2];
    effect.autoPlay = false;
    effect.once(NodeEvent.ERROR, effect, () => effect.destroy());
    effect.once(SpineView.LOADED, effect, () => {
      effect.play(null, 1, true, undefined, undefined, () => effect.destroy());
    });
    // The source comes last, when both listeners are in place, so that even a load that ends at
    // once is noticed.
    slot.addChild(effect).source = wornEffect;
  }

  /**
   * The switches and the click handler of the list are set before refresh updates it. Treasures
   * are left to awaken, so until their rows arrive the figure is drawn with wing and shield 0.
   */
  protected override onCreate(): void {
    const { viewEquipList } = this;
    const { badge } = gameGlobal.manager;
    this.drawNames();
    viewEquipList.refineEnable = viewEquipList.starEnable = true;
    viewEquipList.setClickHandler(this, this.onSlotClick);
    badge.on(this.btnExtraEquips, badges.runes);
    badge.on(this.btnMaster, badges.collection);
    this.refresh();
  }

  protected onBtnAutoEquipClick(): void {
    const { equip } = gameGlobal.manager;
    // Piece 0 stands for the best of everything.
    if (equip.checkCanAutoEquip()) void equip.reqEquipChange(mainRoleOwner, 0, 0);
    else ui.toast('没有可以替换的装备');
  }
  protected onBtnExtraEquipsClick(): void {
    void openScreen('ZodiacsEquipsDlg', 'popup');
  }
  protected onBtnMasterClick(): void {
    void openScreen('EquipMasterDlg', 'showPop');
  }

  /**
   * A worn piece opens its tips in the mode that offers a change; an empty slot opens the choice
   * of pieces if there is one to wear, else a toast says so.
   */
  private onSlotClick(slot: EquipItemView): void {
    const { equipPos, equipItem } = slot;
    if (equipItem) {
      const mode = EquipTipsMode.SINGELCHANGEMODE;
      void openScreen('EquipCompareTipsDlg', 'popup', {
        params: [{ curEquip: null, compareEquip: equipItem, mode, equipPos }],
      });
    } else if (slot.isCanWearEquip()) {
      void openScreen('EquipSwitchDlg', 'popup', { params: [equipPos, nobody] });
    } else {
      ui.toast(TEXT_NO_EQUIP_TO_CHANGE);
    }
  }

  private drawNames(): void {
    const { nickName, guildName } = gameGlobal.manager.player.me;
    this.lblName.text = nickName;
    this.lblGuild.text = guildName ? `[${guildName}]` : '';
  }

  /**
   * The first change of a burst starts the timer and later ones do not restart it: changes at 0,
   * 100 and 400 ms give one refresh at about 500 ms. Restarting would put the refresh off for as
   * long as changes kept coming.
   */
  private refreshSoon(): void {
    this.outdated = true;
    if (!timers.has(this, this.refreshIfSeen)) this.timerOnce(refreshMs, this.refreshIfSeen);
  }

  private refreshIfSeen(): void {
    if (this.visible) this.refresh();
  }

  private refresh(): void {
    this.outdated = false;
    // Taken off its manager and called as a plain function, so it must not rely on its own this.
    const { checkBetterPosEquip } = gameGlobal.manager.equip;
    this.viewEquipList.updateView();
    this.viewEquipList.setBadges(
      Object.fromEntries(equipPositions.map((pos) => [pos, checkBetterPosEquip(pos)])),
    );
    this.drawFigure();
  }

  /**
   * A treasure that is not owned, or whose row fails to load, becomes null, so one failure does
   * not reject the whole set. Its show then counts as 0 and its pendant is hidden.
   */
  private async loadTreasures(): Promise<void> {
    const { treasures } = gameGlobal.manager.player.me;
    const loadRow = async (type: number): Promise<Data.Treasure | null> => {
      const owned = treasures.get(type);
      return owned ? Data.getTreasureAsync(owned.id).catch(() => null) : null;
    };
    const { SHIELD, WING, MEDAL, BLOOD_GOLEM } = TreasureType;
    // The rows come back in the order of this list, whichever loads first; the names taken from
    // them below must keep the same order.
    const rows = await this.treasures.of(Promise.all([SHIELD, WING, MEDAL, BLOOD_GOLEM].map(loadRow)));
    if (!rows) return;
    const [shield, wing, medal, golem] = rows;
    this.shield = Number(shield?.show ?? 0);
    this.wing = Number(wing?.show ?? 0);
    showPendant(this.equip11, MEDAL, medal);
    showPendant(this.equip12, BLOOD_GOLEM, golem);
    this.drawFigure();
  }

  /**
   * Puts the figure together from the current state, so it can be called after any change. A
   * position without equipment gives outlook 0, and an empty title skin hides the title instead of
   * playing it.
   */
  private drawFigure(): void {
    const { fashion, medal, equip, player } = gameGlobal.manager;
    const { major } = player.me;
    const outlookAt = (pos: number): number => equip.getEquipByPos(pos)?.outlook ?? 0;
    // A fashion hides the weapon, which would not suit it.
    const fashionBody = fashion.getShowDisplayId();
    const [body, weapon] = fashionBody
      ? [fashionBody, 0]
      : dress(outlookAt(clothesPos), outlookAt(weaponPos));
    const { viewAvatar } = this;
    viewAvatar.pose(body, weapon, this.wing, this.shield);
    const title = medal.getMedalSkin(major.medalId, major.medalLvl);
    viewAvatar.aniTitle.visible = title !== '';
    viewAvatar.aniTitle.skin = title;
    if (title) viewAvatar.aniTitle.play();
  }
}

function showPendant(icon: EquipYupeiIcon, type: number, row: Data.Treasure | null | undefined): void {
  icon.visible = Boolean(row);
  if (row) icon.setData(type, row);
}
