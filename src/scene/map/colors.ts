/** Four rows of five: each colour becomes the brightness, the transparency stays. */
export const GRAY_COLOR_MATRIX = [
  ...[0.3086, 0.6094, 0.082, 0, 0],
  ...[0.3086, 0.6094, 0.082, 0, 0],
  ...[0.3086, 0.6094, 0.082, 0, 0],
  ...[0, 0, 0, 1, 0],
];
