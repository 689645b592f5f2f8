/** Pictures on the graphics card; the stage knows how many bytes they take. */
export const graphicsMemory = {
  measure: (): number => 0,
};
