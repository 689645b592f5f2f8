import type { Player } from '../player';

/** A client has asked for the record of its player. The rest comes as pushes, after that answer. */
export function hasLoaded(player: Player): void {
  player.session!.knowsPlayer = true;
  setImmediate(() => {
    for (const feature of player.server.features) feature.entered?.(player);
  });
}

/** Who was cut off loads nothing when he comes back, but goes straight to his scene. */
export function goesToScene(player: Player): void {
  if (player.session!.knowsPlayer) return;
  player.session!.knowsPlayer = true;
  setImmediate(() => {
    for (const feature of player.server.features) {
      feature.returned?.(player);
      feature.entered?.(player);
    }
  });
}
