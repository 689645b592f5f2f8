/** Dark lacquer and warm gold; jade for "yes" and progress, cinnabar for warnings, parchment to read on. */
export const colors = {
  lacquer: '#241713',
  gold: '#e6bf73',
  brightGold: '#ffe9b0',
  jade: '#6fd0a0',
  cinnabar: '#f0604a',
  /** Usual text on lacquer. */
  text: '#f3e6c8',
  /** Notes and hints on lacquer. */
  dim: '#c2b795',
  /** Text on parchment. */
  ink: '#4a3320',
  outline: '#2a160c',
} as const;

export const fontSizes = { title: 34, heading: 28, text: 24, small: 22 } as const;
