/** Ways back to life, as scenes list them and the server takes them. */
export const ReviveType = {
  /** At a random point of the scene. */
  AUTO: 1,
  CITY: 2,
  /** Where the role fell, for a price. */
  IDLE: 3,
  /** Where one enters the scene. */
  AUTO_ORIGIN: 4,
} as const;
export type ReviveType = (typeof ReviveType)[keyof typeof ReviveType];
