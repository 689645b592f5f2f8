/*
 * Asks the server for the current node on each call and checks whether the costs of the one with
 * the next id are covered; without a next one the answer is false.
 */
import { Data } from '#data';
import { pb } from '#pb';
import { netService } from '../../net/netService';
import { checkCostsEnough } from '../../shell/costs';

/** Null when all are lit. */
export const nodeAfter = (nodeId: number): Data.BloodLineageNode | null =>
  Data.getBloodLineageNode(nodeId + 1);

export async function canLightBloodline(): Promise<boolean> {
  const { nodeId } = await netService.sendAndWait(new pb.BloodLineageReq());
  const next = nodeAfter(nodeId);
  return next !== null && checkCostsEnough(next.activeCost);
}
