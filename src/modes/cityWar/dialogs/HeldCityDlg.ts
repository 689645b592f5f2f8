/*
 * Keeps a dialog about a held city in step with the server and offers its defence. onCreate draws
 * the lord once and then calls showCity, which subclasses fill in. Events and reconnecting lead to
 * reload, which asks again and either closes the dialog, when the lord has changed, or stores the
 * answer and calls showCity. The lord's details are therefore not drawn again while he stays.
 */
import { Data } from '#data';
import type { Label } from '#engine';
import type { pb } from '#pb';
import { BaseDialog } from '../../../base/BaseDialog';
import { LatestOnly } from '../../../base/LatestOnly';
import type { MineFightInfo } from '../../../battle/scenes/CityWarBattle';
import { openScreen } from '../../../core/link/openScreen';
import { screenMotion } from '../../../items/figure/dress';
import type { WgtAvatarView } from '../../../items/figure/WgtAvatarView';
import { GameEvent } from '../../../shell/eventBus';
import { gameGlobal } from '../../../shell/gameGlobal';
import { queueMessage } from '../../../shell/messages';
import { formatShortNumber } from '../../../shell/text/numberTexts';
import type { CityWarManager } from '../CityWarManager';
import { CityAttackType, CityState } from '../cityWarCodes';
import { tell } from './tell';

/** Of a settlement: cities have other holders. */
const holdersChanged = 2;

/**
 * The attack that a city's status stands for: 15 gives a robbery, 20 a siege, and other states
 * undefined, which defend reads as nothing to defend.
 */
const attackIn: Readonly<Record<number, number | undefined>> = {
  [CityState.robbed]: CityAttackType.rob,
  [CityState.besieged]: CityAttackType.siege,
};

/** The lord of a city, and the way to defend him. Closes when somebody else moves in. */
export abstract class HeldCityDlg extends BaseDialog {
  override _modelEvents = [
    GameEvent.CITY_WAR_STARTUS_CHNAGE,
    GameEvent.CITY_WAR_OCCUPIED_CHNAGE,
    GameEvent.NET_RECONNECTED,
  ];
  declare viewLord: WgtAvatarView;
  declare lblCity: Label;
  declare lblName: Label;
  declare lblGuild: Label;
  declare lblCombat: Label;

  private readonly latestCity = new LatestOnly(this);

  constructor(
    protected readonly mineIndex: number,
    protected city: pb.MineGetInfoAck,
  ) {
    super();
  }

  protected get manager(): CityWarManager {
    return gameGlobal.manager.cityWar;
  }

  protected get cityName(): string {
    return Data.getMineMap(this.mineIndex)?.mineName ?? '';
  }

  protected override onCreate(): void {
    // An answer without a miner is drawn with an empty name, the text for no guild and a power of
    // 0.
    const { name = '', guildName, combat = 0n, display, gender = 0 } = this.city.miner ?? {};
    this.lblCity.text = `${this.cityName}领主`;
    this.lblName.text = name;
    this.lblGuild.text = guildName || '无行会';
    this.lblCombat.text = formatShortNumber(Number(combat));
    this.viewLord.showDisplay(display, gender, { motion: screenMotion });
    this.showCity();
  }

  /** Everything that changes while its lord stays. */
  protected abstract showCity(): void;

  protected async reload(): Promise<void> {
    const city = await this.latestCity
      .of(this.manager.sendMineGetInfoReq(this.mineIndex))
      .catch(() => undefined);
    // A failed or empty answer changes nothing; the city shown stays until the next reload.
    if (!city) return;
    // Compared before the answer is stored, as the lord shown so far is known only from this.city.
    if (city.miner?.id !== this.city.miner?.id) {
      this.close();
      return;
    }
    // Must precede showCity, which reads this.city.
    this.city = city;
    this.showCity();
  }

  onCityWarStartusChnage({ mineIndex }: pb.MineFightStatusNtf): void {
    if (mineIndex === this.mineIndex) void this.reload();
  }
  onCityWarOccupiedChnage({ mineIndex, status }: pb.MineSettlementNtf): void {
    // A settlement with status 2 leads to a reload even when it names another city, as this one's
    // holder may have changed too.
    if (mineIndex === this.mineIndex || status === holdersChanged) void this.reload();
  }

  onNetReconnected(): void {
    void this.reload();
  }

  protected onImgWatchClick(): void {
    const { serverId = 0, id = 0 } = this.city.miner ?? {};
    void openScreen('ShowPlayerDetailsDlg', 'popup', { params: [serverId, id] });
  }

  protected fightInfo(isLeaguge: 0 | 1): MineFightInfo {
    const { name: userName = '', guildId = 0 } = this.city.miner ?? {};
    return { mineName: this.cityName, userName, mineIndx: this.mineIndex, guildId, isLeaguge };
  }

  /** Whoever helps needs nothing but peace in his own city. */
  protected defend(): void {
    const { manager, city, mineIndex } = this;
    const told = manager.myMineFightData;
    // What the manager holds about this very city goes before the status. Without it, status 20
    // gives a siege and status 10 gives nothing.
    const attackType = told?.mineIndex === mineIndex ? told.attackType : attackIn[city.status];
    // The player's own city is exempt from the check below, since a fight there is the very one he
    // wants to join.
    const isOwn = manager.myMineCityInfo?.mineIndex === mineIndex;
    if (!attackType) queueMessage('当前城池不需要协防守城');
    else if (!isOwn && manager.checkMyCityInFightBattle()) tell('NOMINEBACKYARDFIRE');
    else manager.startCityWarFight(this.fightInfo(1), attackType, city.miner?.id ?? 0);
  }
}
