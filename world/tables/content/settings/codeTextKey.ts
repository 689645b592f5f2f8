import type { CodeTextKey } from '../../../../src/data/settings';

/** Escort log lines by event; "%s" takes names and figures in order. */
export const codeTextKey: Record<CodeTextKey, string> = {
  yabiaojiebao1: '<span style="color:#ffb900">%s</span>劫了你的镖车，速去讨回公道！',
  yabiaojiebao2: '你成功劫下<span style="color:#ffb900">%s</span>的镖车，夺得%s%的镖银。',
  yabiaojiebao3: '镖车平安抵达，押镖完成。',
  yabiaojiebao4: '你已将被劫的镖银夺回。',
  yabiaojiebao5: '<span style="color:#ffb900">%s</span>击退了你，劫镖失败。',
};
