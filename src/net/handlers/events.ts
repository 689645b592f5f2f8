/*
 * Passes pushes about tasks, activities and online awards to the managers that own that state. The
 * handlers hold nothing themselves: they pick out the needed fields or hand over the whole
 * message, and the manager does the rest. Only the change of activity goods does several steps
 * here.
 */
import { eventBus, GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import type { Handlers } from './Handlers';

export const eventHandlers: Handlers = {
  onTaskInfoNtf(message) {
    gameGlobal.manager.task.setTaskInfo(message);
  },

  onDailyTaskNtf({ points, finalRewardGetId }) {
    gameGlobal.manager.dailyTask.processDailyTaskNtf(points, finalRewardGetId);
  },

  onSign7DayRewardNtf({ signStatus }) {
    gameGlobal.manager.activity.processSign7DayRewardNtf(signStatus);
  },

  onServiceActivityNtf({ activityId }) {
    gameGlobal.manager.activity.notifyUIActivityDataChange(activityId);
  },

  onGrowingRoadNtf() {
    // Nothing in the push is used; it only sets off a load through the manager.
    gameGlobal.manager.growRoad.reqLoadGrowingRoad();
  },

  onHuntTaskNtf({ userHuntTask }) {
    gameGlobal.manager.taskHunt.setTask(userHuntTask);
  },

  onActivityTokenRedDotNtf({ redType }) {
    gameGlobal.manager.activityToken.onRedDotNtf(redType);
  },

  onActivityTokenLvlBuyNtf({ tableId, lvl }) {
    gameGlobal.manager.activityToken.buyHighSucc(tableId, lvl);
  },

  onOnlineAwardRefreshNtf(message) {
    gameGlobal.manager.online.resetData(message);
  },

  onSevenGoalHelpNtf(message) {
    gameGlobal.manager.goal.onSevenGoalHelpNtf(message);
  },

  onActivityChangedNtf(message) {
    gameGlobal.manager.aiActivity.updateActivityChangedNtf(message);
  },

  onAiActivityConditionChangeNtf(message) {
    gameGlobal.manager.aiActivity.updateActivityConditionChangedNtf(message);
  },

  onRedPointNtf(message) {
    gameGlobal.manager.aiActivity.parseRedPointNtf(message);
  },

  onAiActivityGoodsChangeNtf({ goods }) {
    gameGlobal.manager.player.me.updateData(goods);
    // The goods are already credited when the rewards dialog is asked for. Its result is not
    // awaited, so the event below fires without waiting for the player to close the dialog.
    void gameGlobal.manager.show.popReceiveRewardsDlg(goods);
    eventBus.event(GameEvent.AI_ACTIVITY_JOIN);
  },
};
