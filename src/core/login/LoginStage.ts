import { loader } from '#engine';
import { bundleVersion } from '../../base/bundleVersion';
import { globalAsset } from '../../base/component/AssetGroup';
import { showAlert } from '../../base/component/ToastView';
import { registerLoginComponents } from '../../base/components';
import { resManifest } from '../../base/ResManifest';
import type { SkinMap } from '../../base/SkinRecord';
import { View } from '../../base/View';
import { netService } from '../../net/netService';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { queueErrorMessage, showNotice } from '../../shell/messages';
import { fontsReady } from '../../shell/platform/pageFonts';
import { platformConfig } from '../../shell/platform/platformConfig';
import { platformSdk } from '../../shell/platform/platformSdk';
import { ui } from '../../shell/ui';
import { untilDone } from '../askRetry';
import { loginContext } from './LoginContext';
import { LoginDlg } from './LoginDlg';

/** Message strip and loading mark: when the network fails it is too late to fetch them. */
const alwaysThere = ['common.d/img_tiaojianbuzhu.png', 'common.d/img_jiazai.png'];

/** Brings the client from the bare engine to the open login dialog. */
export class LoginStage {
  async prepare(): Promise<void> {
    await Promise.all([this.prepareFile(), this.prepareSDK(), fontsReady()]);
    await this.init();
  }

  async prepareFile(): Promise<void> {
    // An outage that takes the manifest takes the layouts, too: both are asked for again together.
    await untilDone('登录界面加载失败，请检查网络后重试', () =>
      resManifest.loadLoginManifest().then(() => this.loadViewJson()),
    );
  }

  async loadViewJson(): Promise<void> {
    const path = `~${platformConfig.resPath}login_views.json`;
    View.setSkinMap(await loader.loadP<SkinMap>(path, { type: 'json' }));
    loader.clear(path);
  }

  prepareSDK(): Promise<void> {
    return untilDone('平台初始化失败，请重试', () => platformSdk.init({ version: bundleVersion }));
  }

  async init(): Promise<void> {
    ui.init({ loadingImpl: View, toastImpl: showNotice, modelEventsDispatcher: eventBus });
    registerLoginComponents();
    loginContext.init();
    netService.create({
      baseUrl: platformConfig.host,
      errorSpawnImpl: onServerError,
      alertImpl: showAlert,
    });
    // The dialog's pictures come while the connection opens.
    loader.loadP(View.getSkin('LoginDlg')?.uiResMap ?? []).catch(() => {});
    await untilDone('无法连接登录服务器，请检查网络后重试', () =>
      netService.connect(platformConfig.addr ?? '', {}),
    );
  }

  async start(): Promise<void> {
    await untilDone('登录界面加载失败，请检查网络后重试', () =>
      ui.show(LoginDlg, { closeCurrent: false, showBgMask: false }),
    );
    globalAsset.loadP(alwaysThere).catch(() => {}); // asked for again when they are shown
  }
}

/** A negative code tells that the session is void. */
function onServerError(code: number, message: string): void {
  if (message) queueErrorMessage(message);
  if (code < 0) eventBus.event(GameEvent.NET_RESTARTGAME);
}
