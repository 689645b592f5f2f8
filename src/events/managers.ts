import { named } from '../core/named';
import { unbuiltManager } from '../core/unbuiltManager';
import { AiActivityManager } from './activities/AiActivityManager';
import { SurpriseGiftManager } from './activities/SurpriseGiftManager';
import { OfflineRewardManager } from './away/OfflineRewardManager';
import { ActivityTokenManager } from './battlePass/ActivityTokenManager';
import { TaskHuntManager } from './bounty/TaskHuntManager';
import { DailyTaskManager } from './daily/DailyTaskManager';
import { ActivityManager } from './firstDays/ActivityManager';
import { FiveDayTreasureManager } from './fiveDayTreasure/FiveDayTreasureManager';
import { ServerOpenFashionManager } from './openingGifts/ServerOpenFashionManager';
import { PlatformManager } from './platformGifts/PlatformManager';
import { TaskManager } from './task/TaskManager';
import { OnlineRewardManager } from './welfare/OnlineRewardManager';

/** By their properties of the hub; "game/managers.ts" has the order in which they are created. */
export const managers = {
  task: named('TaskManager', TaskManager),
  dailyTask: named('DailyTaskManager', DailyTaskManager),
  growRoad: named('GrowRoadManager', unbuiltManager({ curChapter: 1 })),
  activity: named('ActivityManager', ActivityManager),
  offlineReward: named('OfflineRewardManager', OfflineRewardManager),
  taskHunt: named('TaskHuntManager', TaskHuntManager),
  goal: named('GoalManager', unbuiltManager()),
  platformGift: named('PlatformManager', PlatformManager),
  online: named('OnlineRewardManager', OnlineRewardManager),
  funcNotice: named('FunctionNoticeManager', unbuiltManager()),
  activityToken: named('ActivityTokenManager', ActivityTokenManager),
  aiActivity: named('AiActivityManager', AiActivityManager),
  surpriseGift: named('SurpriseGiftManager', SurpriseGiftManager),
  fiveDayTreasure: named('FiveDayTreasureManager', FiveDayTreasureManager),
  sevenTarget: named('SevenTargetManager', unbuiltManager()),
  serverOpenFashion: named('ServerOpenFashionManager', ServerOpenFashionManager),
};
