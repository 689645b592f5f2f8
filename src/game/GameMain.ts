/*
 * Takes the client from login to the running game. preload fetches files early; prepare sets the
 * message handlers, starts the loads of tables, skins and sheets side by side, wires managers and
 * interface in aloneInit while they are under way, and ends with init, which passes on the login
 * answers and waits for the player's data. start comes after that and shows the battle view, then
 * the home screen. The handoff carries the login answers and an optional progress callback through
 * these steps.
 */
import { config } from '#app';
import { Data } from '#data';
import {
  BitmapFont,
  device,
  LaterPriority,
  loader,
  type ResourceRequest,
  reportError,
  setErrorReporter,
  stage,
} from '#engine';
import { pb } from '#pb';
import { resourceGc } from '../base/animation/ResourceGc';
import { AssetGroup } from '../base/component/AssetGroup';
import { BadgeComponent } from '../base/component/BadgeComponent';
import { Button } from '../base/component/Button';
import { Tab } from '../base/component/Tab';
import { registerGameComponents } from '../base/components';
import { LoadingView } from '../base/LoadingView';
import { MsgBox } from '../base/MsgBox';
import { resManifest } from '../base/ResManifest';
import type { SkinMap } from '../base/SkinRecord';
import { MusicPlayer } from '../base/sound/MusicPlayer';
import { View } from '../base/View';
import { untilDone } from '../core/askRetry';
import { type EnterGameHandoff, lastSceneOf, loginHandlers } from '../core/login/ReconnectDriver';
import { FightView } from '../hud/battle/FightView';
import { HomeDlg } from '../hud/HomeDlg';
import { NtfHandlerTable } from '../net/NtfHandlerTable';
import { netService } from '../net/netService';
import { BattleEvent, battleEvents } from '../shell/battleEvents';
import { eventBus, GameEvent } from '../shell/eventBus';
import { findView } from '../shell/findView';
import { gameGlobal } from '../shell/gameGlobal';
import { MsgStyle, showNotice } from '../shell/messages';
import { DotKey, dotKey, dotReporter, reportDot } from '../shell/platform/dotReporter';
import { fontsReady, loadOtherFonts } from '../shell/platform/pageFonts';
import { completePaths, platformConfig } from '../shell/platform/platformConfig';
import { platformSdk } from '../shell/platform/platformSdk';
import { applyUrlOverrides, tablesAddress } from '../shell/platform/urlOverrides';
import { ui } from '../shell/ui';
import { errorAlertFun } from './errorAlert';
import { bitmapFonts, residentSheets, sharedLayouts } from './gameViewBindings';

const readyReportDelayMs = 500;
const lazyLoadDelayMs = 1000;
const loadFailed = '游戏资源加载失败，请检查网络后重试';

/**
 * A function and not a constant, so that each call reads the resource path as it is then.
 */
const tablesFile = (): string => tablesAddress(`~${platformConfig.resPath}data.json`);
const viewsFile = (): string => `~${platformConfig.resPath}game_views.json`;
const sheetFiles = (names: readonly string[]): ResourceRequest[] =>
  names.map((name) => ({ url: `sheets/${name}.st`, type: 'st' }));

/** Turns a logged-in client into the running game. */
export class GameMain {
  /** Brings what the home screen needs while the player is still at the login; at one go, or music comes in between. */
  static async preload(): Promise<void> {
    loadOtherFonts();
    await resManifest.manifestInit();
    // The results are not used here; loadDataJson and loadViewJson ask the loader for tables and
    // skins again and take them in.
    const files = [viewsFile(), tablesFile()].map((url) => ({ url, type: 'json' as const }));
    await loader.loadP([...files, ...sheetFiles([...residentSheets, 'home'])], {
      priority: LaterPriority.PRELOAD,
    });
    // The list is copied first, because the loop pauses after each picture and the loader's
    // textures may change meanwhile.
    for (const picture of [...loader.textures()]) {
      stage.upload(picture);
      await new Promise(requestAnimationFrame); // whoever taps meanwhile is heard
    }
  }

  async prepare(handoff: EnterGameHandoff): Promise<void> {
    // Comes first, so that the measured wait includes all the loading below.
    this.waitBattle();
    netService.setHandler({
      ...NtfHandlerTable,
      // The choice is made for each message: until the home screen exists, a kick is handled as
      // during login.
      onKickUserNtf: (message: pb.KickUserNtf) =>
        (gameGlobal.homeInstance ? NtfHandlerTable : loginHandlers).onKickUserNtf!(message, 0),
    });
    // Called twice in a full run: when the managers have taken the tables and when the sheets are
    // there. The views add no step.
    const step = () => handoff.handler?.();
    // An outage that takes the manifest takes what follows, too: both are asked for again together.
    const load = (part: () => Promise<void>) =>
      untilDone(loadFailed, () => resManifest.manifestInit().then(part));
    const tables = load(() => this.loadDataJson());
    const views = load(() => this.loadViewJson());
    const assets = load(() => this.loadAssets()).then(step);
    // Runs to its end before any of the three parts starts, since each part first waits for the
    // manifest's promise. Managers, paths and overrides are therefore ready when the files are
    // asked for. An await placed before this call would end that order.
    this.aloneInit();
    // The managers exist by now; none of them may read a table before.
    const data = tables.then(() => gameGlobal.manager.onDataLoad()).then(step);
    // The player's data are touched only after tables, skins, sheets and fonts are all there.
    await Promise.all([data, views, assets, fontsReady()]);
    await this.init(handoff);
  }

  aloneInit(): void {
    gameGlobal.manager.init();
    completePaths();
    applyUrlOverrides();
    registerGameComponents();
    // One layout can serve several view classes: the key is the layout, the value the views bound
    // to it.
    for (const [layout, views] of Object.entries(sharedLayouts)) {
      for (const view of views) View.registerBindView(view, layout);
    }
    for (const [folder, fonts] of Object.entries(bitmapFonts)) {
      for (const font of fonts) BitmapFont.registerFontRes(font, `${folder}/${font}.fnt`);
    }
    ui.init({
      helpDlgImpl: findView('HelpDlg'),
      loadingImpl: LoadingView,
      messageBoxImpl: MsgBox,
      toastImpl: showNotice,
      // These hooks look up the manager at each call and hold no reference to it.
      checkModuleOpenImpl: (key, tip) => gameGlobal.manager.mOpen.checkModuleOpenByID(key, tip),
      showViewEventImpl: (moduleKey, name) => eventBus.event(GameEvent.OPEN_VIEW, [moduleKey, name]),
    });
    View.registerGuideImpl = (id, component) => gameGlobal.manager.guide.registerComp(id, component);
    View.unregisterGuideImpl = (id, component) =>
      gameGlobal.manager.guide.checkAndUnregistComp(id, component);
    View.registerOpenKeyImpl = (key, component) => gameGlobal.manager.mOpen.registerTarget(key, component);
    // The errors thrown again from the timer below have no caller to catch them and end up here.
    window.onerror = errorAlertFun;
    setErrorReporter((error) => {
      // What the engine caught goes the way of all errors, on a turn of its own.
      setTimeout(() => {
        throw error;
      });
    });
    BadgeComponent.defaultSkin = 'common/red_point.png';
    this.startSound();
    if (config.useLRU) loader.watchMemory(config.MAX_GPU_CAPACITY, () => resourceGc.gc());
  }

  /** The sound player hears first of a page that loses its focus, the music player after it. */
  private startSound(): void {
    const { sound, soundShield } = gameGlobal;
    // If either part is missing, nothing below is set up, the music player included.
    if (!sound || !soundShield) return;
    sound.init(soundShield.checkTypeMaxSound, soundShield.getLowPrioritySoundId, soundShield.getSuppressData);
    Tab.soundString = 'switchUi';
    View.soundPlayer = (component) => {
      const { soundId } = component as { soundId?: string };
      // Buttons are left out because their sounds go through Button.soundHandler, which start
      // sets.
      if (soundId && !(component instanceof Button)) soundShield.playButtonSound(soundId);
    };
    MusicPlayer.init();
  }

  async init(handoff: EnterGameHandoff): Promise<void> {
    dotReporter.beforeUserLogin();
    // Has to come before the wait below: it hands over the login answers and begins the update
    // that brings in the player.
    this.initData(handoff);
    // The home screen's pictures come meanwhile.
    loader.loadP(View.getSkin('HomeDlg')?.uiResMap ?? []).catch(() => {});
    await untilDone('角色数据加载失败，请检查网络后重试', () => gameGlobal.manager.waitGameData());
    dotReporter.beforeUserLogin(true);
    gameGlobal.manager.task.taskConditionAdd();
  }

  /**
   * Needs a finished prepare, since both views rely on the skins and tables loaded there.
   */
  async start({ enterGameAck }: EnterGameHandoff): Promise<void> {
    const { manager } = gameGlobal;
    manager.system.getSettingData();
    dotReporter.showHomeDlg();
    // The battle view lies at zorder 0, below the home screen at 1, and is awaited so that it is
    // there first.
    await untilDone(loadFailed, () => ui.show(FightView, { zorder: 0, popIndex: 0 }));
    await this._createHomeDlg(lastSceneOf(enterGameAck));
    netService.ntfPrepared();
    this.checkInvited();
    // Neither timer is awaited. Counted from here, the ready report goes out after 500 ms and the
    // lazy requests after 1000 ms, when start has already returned.
    setTimeout(() => netService.send(new pb.GameReadyRpt()), readyReportDelayMs);
    setTimeout(() => manager.lazyReqData(), lazyLoadDelayMs);
    ui.manager.emptyMark = true;
    Button.soundHandler = (key: string) => gameGlobal.soundShield?.playButtonSound(key);
  }

  async loadDataJson(): Promise<void> {
    dotReporter.loadDataJson();
    const path = tablesFile();
    const file = await loader.loadP<Record<string, unknown>>(path, { type: 'json' });
    // Rows that the file lacks can be asked for later through the manager, which is looked up only
    // at that call.
    Data.buildData(file, {
      asyncDataGetter: (table, ids, request) => gameGlobal.manager.reqAsyncData(table, ids, request),
    });
    // The raw file is given up only after buildData has read it.
    loader.clear(path);
    dotReporter.loadDataJson(true);
  }

  async loadViewJson(): Promise<void> {
    const path = viewsFile();
    const skins = await loader.loadP<SkinMap>(path, { type: 'json' });
    // The login dialog is still open, and may open its own dialogs until the home screen is there.
    View.setSkinMap({ ...View._skinMap, ...skins });
    loader.clear(path);
    // Reads its skin from the map that was set just above, so it cannot move before it.
    MsgStyle.initOption(View.getSkin('MsgCheckBox'));
  }

  async loadAssets(): Promise<void> {
    const loaded = await loader.loadP<unknown[]>(sheetFiles(residentSheets));
    // A missing sheet shows as null in the result and does not reject by itself; the throw makes
    // the whole load fail, so that prepare's retry can take it up.
    if (loaded.includes(null)) throw new Error('A resident sheet is missing');
    AssetGroup.reserveGroups([...residentSheets]);
  }

  /** Tells how long the player waits for his first battle map. */
  waitBattle(): void {
    dotReporter.waitBattle();
    // Listens once, so later battles do not end the measurement again.
    battleEvents.once(BattleEvent.MINI_MAP_COMPLETED, this, () => dotReporter.waitBattle(true));
  }

  /** Whoever invited the player is thanked by the server. */
  checkInvited(): void {
    const inviter = platformSdk.getShareKey()?.shareRole;
    // Without a sharing role nothing is sent; otherwise it is turned into the number that the
    // message needs.
    if (inviter) netService.send(new pb.UserInvitationRpt({ inviteUserId: Number(inviter) }));
  }

  initData({ selectedServer, loginAck, enterGameAck }: EnterGameHandoff): void {
    const { player } = gameGlobal.manager;
    player.updateSelectedServer(selectedServer);
    player.updateLoginAck(loginAck);
    // Not awaited: a failure is reported here, while init waits for the data through waitGameData.
    player.updateStartGame(enterGameAck).catch(reportError);
  }

  async _createHomeDlg(lastSceneCopy: pb.LastSceneCopy): Promise<void> {
    const { manager } = gameGlobal;
    const { player } = manager;
    await untilDone(loadFailed, () =>
      ui.show(HomeDlg, { closeCurrent: false, zorder: 1, showBgMask: false, popIndex: 0 }),
    );
    dotReporter.showHomeDlg(true);
    // Kept as a value of its own, which both the welcome and the entry report below go by.
    player.first = player.me.isNew;
    if (player.first) this.welcomeNewPlayer();
    player.reportEnterGame(player.first);
    manager.fight.startBattle(lastSceneCopy);
    ui.manager.showAdaptView({
      top: 59,
      bottom: 47,
      topSkin: 'home/main_taitou_1.d.jpg',
      bottomSkin: 'home/img_iphonex_bottom.d.jpg',
    });
    // Sent last, so that listeners find the home screen shown and the battle's start already
    // requested.
    eventBus.event(GameEvent.ENTER_GAME);
  }

  private welcomeNewPlayer(): void {
    const { player } = gameGlobal.manager;
    void player.reqNewPlayerStoryComplete();
    // The number becomes part of the report's key and the name part of its text: Android gives 2,
    // and whatever is neither iOS nor Android gives 3.
    const [step, system] = device.onIOS ? [1, 'IOS'] : device.onAndroid ? [2, 'Android'] : [3, '其他'];
    reportDot(dotKey(DotKey.OS_PLATFORM, step), `玩家创角平台：${system}`);
    player.reqStep();
  }
}
