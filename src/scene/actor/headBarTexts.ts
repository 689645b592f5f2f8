const tenThousand = 10_000;

/** Health is rounded down: nobody is shown with more than he has. */
export function formatHealth(value: number): string {
  if (value < 10 * tenThousand) return String(value);
  const share = value / tenThousand;
  return share < tenThousand ? `${Math.floor(share)}万` : `${Math.floor(share / tenThousand)}亿`;
}
