/** By the kind of treasure. */
export const treasuresOf = () => ({
  levels: {} as Record<number, number>,
  wakenings: {} as Record<number, number>,
});
