/** An amount of the wallet, which counts in cents. Nothing is shown as 0.00 before the server has told. */
export const toYuan = (fen = 0): string => (fen / 100).toFixed(2);
