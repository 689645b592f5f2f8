/*
 * Lists the offers of a shop and carries out an exchange: look up, ask the player, check the
 * points, send the request.
 */
import { Data, rowsOf } from '#data';
import { pb } from '#pb';
import { claim } from '../../core/claim';
import { getOwnedCount } from '../../shell/costs';
import { playerConfirms, queueErrorMessage } from '../../shell/messages';
import { escapeHtml } from '../../shell/text/html';

export const listExchanges = (type: number): Data.TurnTableExchange[] =>
  rowsOf(Data.TurnTableExchanges, Data.getTurnTableExchange).filter((row) => row.type === type);

/** Asks first. True when the goods are the player's. */
export async function exchange(
  { id, item: [first], cost }: Data.TurnTableExchange,
  pointName: string,
): Promise<boolean> {
  const goods = first && Data.getItem(first.key);
  if (!goods || !cost) return false;
  const question = `是否用${cost.value}${escapeHtml(pointName)}兑换${escapeHtml(goods.name)}`;
  if (!(await playerConfirms(question))) return false;
  // Counted after the answer, since the points may have changed while the question was open.
  if (getOwnedCount(cost.key) < cost.value) {
    queueErrorMessage(`${pointName}不足`);
    return false;
  }
  // A null from `claim` means that nothing was received and becomes false.
  return (await claim(new pb.TurntableExchangeReq({ id }), { show: 'dialog' })) !== null;
}
