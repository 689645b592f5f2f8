/** How a health bar of several layers is drawn; layers and colours count from the last one to fall. */
export interface HealthLayers {
  /** Colour of the layer that is being worn down. */
  color: number;
  /** Its filled share. */
  fill: number;
  colorBelow: number;
  hasLayerBelow: boolean;
  caption: string;
}

const colorCount = 5;

/** `share` of all layers is left. */
export function healthLayers(share: number, layers: number): HealthLayers {
  // An unhurt target shows its uppermost layer full, in that layer's own colour.
  const fullLayers = share === 1 ? layers - 1 : Math.floor(share * layers);
  return {
    color: fullLayers % colorCount,
    fill: share * layers - fullLayers,
    colorBelow: (fullLayers + colorCount - 1) % colorCount,
    hasLayerBelow: fullLayers > 0,
    caption: share === 1 ? `x${layers}` : fullLayers > 0 ? `x${fullLayers + 1}` : '',
  };
}
