import { Data } from '#data';
import { reportError } from '#engine';
import { pb } from '#pb';
import { netService } from '../../net/netService';

/** Requests by item id. Those that the server has no row for stay, so that nobody asks again. */
const requests = new Map<number, Promise<void>>();
const iconColumn = 3;
/** The name becomes part of a path. */
const iconName = /^[\w-]+(\.[\w-]+)*$/;

/** Fetches what the table of items lacks. */
export async function fetchItemRows(itemIds: readonly number[]): Promise<void> {
  const missing = itemIds.filter((id) => !Data.getItem(id));
  const unasked = missing.filter((id) => !requests.has(id));
  if (unasked.length) {
    const request = ask(unasked);
    for (const id of unasked) requests.set(id, request);
  }
  await Promise.all(missing.map((id) => requests.get(id)));
}

async function ask(ids: number[]): Promise<void> {
  try {
    const { data } = await netService.sendAndWait(new pb.GetItemGiftTableReq({ ids }));
    for (const text of data) storeItemRow(text);
  } catch (error) {
    for (const id of ids) requests.delete(id);
    throw error;
  }
}

/** Takes the row of an item as the server writes it: a JSON array that begins with the id. */
export function storeItemRow(text: string | null | undefined): void {
  if (!text) return;
  try {
    const row = JSON.parse(text) as unknown;
    if (!Array.isArray(row) || !Number.isInteger(row[0])) throw new Error('No item id');
    if (row[iconColumn] && !iconName.test(String(row[iconColumn]))) throw new Error('No icon name');
    (Data.items as Record<number, unknown>)[row[0]] = row;
  } catch (cause) {
    reportError(new Error(`Damaged row of an item: ${text}`, { cause }));
  }
}
