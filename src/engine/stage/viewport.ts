/** How design points come to the screen; the stage keeps it up to date. */
export const viewport = {
  /** Page pixels for one point. */
  scale: 1,
  /** Device pixels for one point: pictures of text are made at this density. */
  pixelsPerPoint: 1,
};
