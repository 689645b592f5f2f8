import { named } from '../core/named';
import { AiActivityManager } from './activities/AiActivityManager';
import { SurpriseGiftManager } from './activities/SurpriseGiftManager';
import { OfflineRewardManager } from './away/OfflineRewardManager';
import { ActivityTokenManager } from './battlePass/ActivityTokenManager';
import { TaskHuntManager } from './bounty/TaskHuntManager';
import { DailyTaskManager } from './daily/DailyTaskManager';
import { ActivityManager } from './firstDays/ActivityManager';
import { FiveDayTreasureManager } from './fiveDayTreasure/FiveDayTreasureManager';
import { FunctionNoticeManager } from './forecast/FunctionNoticeManager';
import { GoalManager } from './goal/GoalManager';
import { GrowRoadManager } from './growingRoad/GrowRoadManager';
import { ServerOpenFashionManager } from './openingGifts/ServerOpenFashionManager';
import { PlatformManager } from './platformGifts/PlatformManager';
import { SevenTargetManager } from './sevenTarget/SevenTargetManager';
import { TaskManager } from './task/TaskManager';
import { OnlineRewardManager } from './welfare/OnlineRewardManager';

/** By their properties of the hub. Who has to be created before others stands in "game/managers.ts", too. */
export const managers = {
  task: named('TaskManager', TaskManager),
  dailyTask: named('DailyTaskManager', DailyTaskManager),
  growRoad: named('GrowRoadManager', GrowRoadManager),
  activity: named('ActivityManager', ActivityManager),
  offlineReward: named('OfflineRewardManager', OfflineRewardManager),
  taskHunt: named('TaskHuntManager', TaskHuntManager),
  goal: named('GoalManager', GoalManager),
  platformGift: named('PlatformManager', PlatformManager),
  online: named('OnlineRewardManager', OnlineRewardManager),
  funcNotice: named('FunctionNoticeManager', FunctionNoticeManager),
  activityToken: named('ActivityTokenManager', ActivityTokenManager),
  aiActivity: named('AiActivityManager', AiActivityManager),
  surpriseGift: named('SurpriseGiftManager', SurpriseGiftManager),
  fiveDayTreasure: named('FiveDayTreasureManager', FiveDayTreasureManager),
  sevenTarget: named('SevenTargetManager', SevenTargetManager),
  serverOpenFashion: named('ServerOpenFashionManager', ServerOpenFashionManager),
};
