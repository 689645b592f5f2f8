/** Removes the first occurrence of each item. */
export function removeFrom<Item>(list: Item[], ...items: Item[]): void {
  for (const item of items) {
    const index = list.indexOf(item);
    if (index >= 0) list.splice(index, 1);
  }
}

/** Appends the items that the list does not hold yet. */
export function pushOnce<Item>(list: Item[], ...items: Item[]): void {
  for (const item of items) if (!list.includes(item)) list.push(item);
}
