const patienceMs = 5000;

/**
 * Text is measured and drawn to textures once, so the fonts that the host page has asked for have to be there first.
 * A line that stalls holds the game up for a moment only.
 */
export async function fontsReady(): Promise<void> {
  const coming = [...document.fonts].filter(({ status }) => status === 'loading');
  const patience = new Promise((resolve) => setTimeout(resolve, patienceMs));
  await Promise.race([Promise.allSettled(coming.map(({ loaded }) => loaded)), patience]);
}

/** Those of the host page that the login could do without. */
export function loadOtherFonts(): void {
  for (const face of document.fonts) face.load().catch(() => {}); // another font takes its place
}
