import { Data, soundCommonKey } from '#data';
import { gameGlobal } from '../../shell/gameGlobal';
import { ui } from '../../shell/ui';
import { BaseDialog } from '../BaseDialog';
import type { View } from '../View';
import type { Envelope } from './Envelope';
import type { ChannelMap, SuppressMap } from './SoundPlayer';
import { channelOf, soundChannel } from './soundTables';

/** Dialogs in front of which the battle goes on being heard. */
const UI_SHIELD_KEEP_DIALOGS: readonly string[] = [
  'HomeDlg',
  'PlotChatDlg',
  'FightResultDlg',
  'ThreeCopyFightResultDlg',
];
const dialogLayers = [1, 2] as const;
/** Rows of the suppress table that fades of music take their times from. */
const fadeRows = { battle: 4, ui: 5, environment: 9, fightResult: 12 } as const;
/** Kinds of battle whose music gives way to that of dialogs. */
const musicalBattles: readonly number[] = [0, 3];

/** The rules of the sound player: how many, which first, and who steps back for whom. */
export class SoundShield {
  uiShieldOpen = false;
  bgBattleRatioData: Envelope | null = null;
  bgUIRatioData: Envelope | null = null;
  environmentRatioData: Envelope | null = null;
  fightResultRatioData: Envelope | null = null;

  private dataLoad = false;
  private uiShield = false;
  /** By sound or channel type. */
  private readonly suppressed = new Map<number, Map<number, Envelope>>();

  constructor() {
    gameGlobal.soundShield = this;
  }

  setDataLoad(loaded: boolean): void {
    if (this.dataLoad === loaded) return;
    this.dataLoad = loaded;
    if (loaded) this.createSuppressList();
  }

  createSuppressList(): void {
    for (const row of Object.keys(Data.soundSuppresses).map((id) => Data.getSoundSuppress(id))) {
      for (const channelType of row?.suppress ?? []) {
        const channels = this.suppressed.get(row!.type) ?? new Map<number, Envelope>();
        this.suppressed.set(row!.type, channels.set(channelType, envelopeOf(row!)));
      }
    }
    this.bgBattleRatioData = this.getRatioDataDataById(fadeRows.battle);
    this.bgUIRatioData = this.getRatioDataDataById(fadeRows.ui);
    this.environmentRatioData = this.getRatioDataDataById(fadeRows.environment);
    this.fightResultRatioData = this.getRatioDataDataById(fadeRows.fightResult);
  }

  getRatioDataDataById(id: number): Envelope | null {
    const row = Data.getSoundSuppress(id);
    return row && envelopeOf(row);
  }

  getSuppressData = (channelType: number, soundType?: number): SuppressMap | undefined =>
    (soundType ? this.suppressed.get(soundType) : undefined) ?? this.suppressed.get(channelType);

  /** True when as many sounds of the kind play as may. */
  checkTypeMaxSound = (soundId: number): boolean => {
    const row = Data.getSound(soundId);
    if (!row) return true;
    const channelType = channelOf(row.soundType);
    const countsAlone = channelType === soundChannel.BATTLE;
    const playing = gameGlobal.sound?.getSoundsByType(channelType, countsAlone ? row.soundType : 0) ?? [];
    const limit = Data.getSoundType(countsAlone ? row.soundType : channelType * 10)?.instance ?? 1;
    return playing.length === limit;
  };

  /** The oldest sound of the least important channel; in battle the least important sound. */
  getLowPrioritySoundId = (channels: ChannelMap): number => {
    const types = [...channels.keys()].filter((type) => channels.get(type)!.length > 0).sort((a, b) => a - b);
    const leastType = largest(types, (type) => priorityOf(type * 10));
    const playbacks = leastType === undefined ? [] : channels.get(leastType)!;
    const least =
      leastType === soundChannel.BATTLE
        ? largest(playbacks, ({ soundType }) => priorityOf(soundType))
        : playbacks[0];
    return least?.soundId ?? 0;
  };

  // ---------------------------------------------------------------- full-screen dialogs

  setUiShield(on: boolean): void {
    if (on === this.uiShield || !this.uiShieldOpen || this.filterUiShield(on)) return;
    this.uiShield = on;
    if (gameGlobal.sound) gameGlobal.sound.uiShield = on;
  }

  /** True when the shield has to stay as it is. */
  filterUiShield(on: boolean): boolean {
    return on ? this.checkFilterOpenUI() : this.checkHaveAutoSizeDialog();
  }

  checkFilterOpenUI(): boolean {
    const dialog = ui.getTopDialog(dialogLayers[0]);
    return !!dialog && UI_SHIELD_KEEP_DIALOGS.includes((dialog.constructor as typeof View).$name);
  }

  checkHaveAutoSizeDialog(): boolean {
    return dialogLayers.some((layer) =>
      ui.manager
        .filterChildren(ui.manager.getLayer(layer), (view) => view instanceof BaseDialog && view.autoResize)
        .some((view) => !view.destroyed),
    );
  }

  // ---------------------------------------------------------------- buttons

  /** Without a sound of its own a button clicks. */
  playButtonSound(key?: string): void {
    const sounds = soundCommonKey as Partial<Record<string, number>>;
    const commonId = (key && sounds[key]) || sounds.ui_button;
    if (commonId) this.playButtonCommonSound(commonId);
  }

  playButtonCommonSound(commonId: number): void {
    gameGlobal.sound?.playButtonSound(gameGlobal.sound.getSoundId(commonId));
  }

  getRandSoundId(ids: readonly number[]): number {
    return ids[Math.floor(Math.random() * ids.length)] ?? 0;
  }

  // ---------------------------------------------------------------- music of dialogs

  /** A dialog with music of its own opens or closes. */
  changUIBg(uiMusicId: number, closing: boolean): void {
    const { sound } = gameGlobal;
    if (!sound) return;
    const battle = gameGlobal.curBattle;
    const sceneMusic = battle && musicalBattles.includes(battle.fightType) ? (battle.sceneCfg?.bgm ?? 0) : 0;
    const envelope = this.bgUIRatioData ?? undefined;
    if (!closing) {
      if (uiMusicId > 0) sound.appendUIMusic(uiMusicId);
      sound.playMusic(uiMusicId);
      if (sceneMusic > 0) sound.stopSound(sceneMusic, true, envelope);
      return;
    }
    sound.removeUIMusic();
    const next = sound.getUIMusic();
    sound.playMusic(next);
    if (next === 0 && sceneMusic > 0) void sound.playSlowSound(sceneMusic, '', undefined, envelope);
  }
}

function envelopeOf({ attackTime, ratio, releaseTime }: Data.SoundSuppress): Envelope {
  return { attackTime, ratio, releaseTime };
}

/** A larger value is less important. */
function priorityOf(soundType: number): number {
  return Data.getSoundType(soundType)?.priority ?? 1;
}

/** The first of those with the largest value. */
function largest<T>(items: readonly T[], value: (item: T) => number): T | undefined {
  let best: T | undefined;
  for (const item of items) if (best === undefined || value(item) > value(best)) best = item;
  return best;
}
