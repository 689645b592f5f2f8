const coverId = 'launchDiv';

/** The host page's own cover lies over the stage until the login is on it. */
export function removeLaunchCover(): void {
  document.getElementById(coverId)?.remove();
}

/** For what the stage can't show: tells the player on the cover, or across the page. Answers how to take it back. */
export function tellOnPage(text: string): () => void {
  const cover = document.getElementById(coverId);
  const line = cover?.querySelector('p');
  if (cover && line) {
    cover.classList.add('failed');
    line.textContent = text;
    return () => {};
  }
  const strip = document.createElement('p');
  strip.textContent = text;
  strip.style.cssText =
    'position:fixed;z-index:100;inset:45% 0 auto;margin:0;padding:12px;text-align:center;font:18px SimHei,sans-serif;color:#fff;background:#000a';
  document.body.append(strip);
  return () => strip.remove();
}
