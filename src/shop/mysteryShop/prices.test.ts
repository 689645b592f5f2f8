/*
 * Checks the discount arithmetic of both mystery shop cells on plain numbers.
 */
import { expect, it } from 'vitest';
import { fullPrice, tenthsOf } from './MysteryShopCellView';
import { digitsOf } from './MysteryTraderDlg';

// A discount of 3500 is 3.5 tenths, or 35 percent, so 350 / 0.35 = 1000.
it.each([
  { price: 350, discount: 3500, full: 1000, tenths: 3.5 },
  { price: 70, discount: 1000, full: 700, tenths: 1 },
  { price: 120, discount: 7000, full: 200, tenths: 7 },
])('$price at $tenths tenths was $full', ({ price, discount, full, tenths }) => {
  expect([fullPrice(price, discount), tenthsOf(discount)]).toEqual([full, tenths]);
});

// 5 must give '0' as its small digit, which the cell compares with.
it('writes tenths with a large and a small digit', () => {
  expect([3.5, 5, 4.9].map(digitsOf)).toEqual([
    ['3', '5'],
    ['5', '0'],
    ['4', '9'],
  ]);
});
