import { platformConfig } from './platform/platformConfig';

/** Matches a publisher platform (an empty list of rules matches all). */
export interface AutoCreateRoleRule {
  platform: string;
  oldPlayerEnable?: boolean;
}

/** The client's own settings. Scripts of a deployment may change or add keys before the game starts. */
export interface Config {
  DEFAULT_PLATFORM: string;
  sendDot: boolean;
  closeRechargeEnable: boolean;
  isAutoCreateRole: AutoCreateRoleRule[] | null;
  /** Servers per page of the login list. */
  loginServerLength: number;
  /** Seconds until a message box answers itself. */
  autoEnterFightWaittime: number;
  /** Height to width from which a screen counts as notched. */
  autoSizeBasicAspectRatio: number;
  /** Platforms (or "all") on which the home chat strip opens nothing. */
  dotOpenChat: string[];
  openChatMonitor: boolean;
  gemSlot: number[];
  miniMapSize: number;
  wingUseTypeInBattle: number;
  useLRU: boolean;
  /** Bytes. */
  MAX_GPU_CAPACITY: number;
  /** Share texts and pictures, each joined by "&" and paired by index. */
  shareText: string;
  shareUrl: string;
  oldGameResPath?: string;
  /** False: every module counts as open. */
  checkModuleOpen?: boolean;
  microClient?: boolean;
  miniIOSAuditType?: boolean;
  openGlub?: boolean;
  wx9377sy?: boolean;
}

/** Nothing here reads these; deployments and publisher scripts find them on the page. */
const unreadSettings = {
  isNewDataParser: false,
  skipNewStory: [],
  closeRedeemCode: false,
  closeQRcode: true,
  kickLogout: ['x4399'],
  dataCompress: false,
  disableNewStory: false,
  workerFromString: true,
  autoSizeTopValue: 0,
  autoSizeBottomValue: 0,
  shareTitle: 'Veldrun',
  autoStartGameTime: 30,
  autoCreateRoleTime: 30,
  useHScreenMasker: true,
  qqGameVipUrl: '',
  miniAutoSelectRole: false,
  newStoryEnable: true,
  auditNewStoryEnable: false,
  selfGuildCreateOpen: true,
  miniRemoteConf: false,
  miniRechargeOpenTaskId: 99999,
  aniCfg: {
    left_role_out_pos: { x: -578, y: 684 },
    right_role_out_pos: { x: 720, y: -814 },
    role_out_time: 500,
    cameraZoomInScale: 1,
    cameraZoomInDistance: 100,
    result_title_init_scale: 2,
    result_title_scale_time1: 400,
    result_title_scale_time2: 200,
    result_title_scale_time3: 200,
    result_bottom_round_speed: 0.5,
    result_item_init_scale: 2,
    result_item_init_alpha: 0.7,
    result_item_alph_time: 166,
    result_item_scale_time: 125,
    result_item_scale_delay: 600,
    result_scene_down_time1: 80,
    result_scene_down_time2: 50,
    result_scene_down_distance: 50,
    result_specual_bottom_init_scale: 2,
    result_specual_bottom_scale_time: 200,
    result_imgLight_alpha_time: 400,
    result_imgBg_alpha_time: 300,
    result_imgStarSky_alpha_time: 200,
    numIcons: 8,
    cardDistance: 360,
    cardInterval: 3000,
    cardSpeed: 5,
    cardRadius: 180,
    speedScale: -0.11,
    speedDownTime: 2000,
  },
};

export const config: Config = {
  ...unreadSettings,
  DEFAULT_PLATFORM: 'tarvo',
  sendDot: true,
  closeRechargeEnable: true,
  isAutoCreateRole: null,
  loginServerLength: 30,
  autoEnterFightWaittime: 3,
  autoSizeBasicAspectRatio: 2,
  dotOpenChat: [],
  openChatMonitor: true,
  gemSlot: [1, 2, 3, 4],
  miniMapSize: 16,
  wingUseTypeInBattle: 0,
  useLRU: true,
  MAX_GPU_CAPACITY: 350 * 1024 * 1024,
  shareText: [
    '十年一剑，今朝出鞘，江湖等你来战',
    '兄弟齐聚，攻城夺旗，就差你一个',
    '神兵在手，一刀斩尽天下不平事',
    '登录即送神将，与我并肩闯荡',
    '群雄逐鹿，谁主沉浮？进来便知',
  ].join('&'),
  shareUrl: '1.jpg&2.jpg&3.jpg&4.jpg&5.jpg',
  oldGameResPath: platformConfig.oldGameResPath,
};
