/** The 2D engine, on the page as `engine`. */
export * from '#engine';
