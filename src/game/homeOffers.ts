/// <reference types="vite/client" />
import type { HomeOffer } from '../hud/offers/HomeOffer';

const features = Object.values(
  import.meta.glob<{ homeOffers: Record<string, HomeOffer> }>(
    ['../*/homeOffers.ts', '../*/*/homeOffers.ts'],
    {
      eager: true,
    },
  ),
);

/** Buttons that come and go on the home screen, as the features list them. */
export const homeOffers: Readonly<Record<string, HomeOffer>> = Object.assign(
  {},
  ...features.map((feature) => feature.homeOffers),
);
