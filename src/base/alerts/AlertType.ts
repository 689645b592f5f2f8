/** What a row of the table of alerts is about. */
export const AlertType = {
  guildBoss: 1,
  personalBoss: 2,
  wildBoss: 3,
  multiBoss: 6,
  cityWar: 7,
  cityHarvest: 8,
} as const;
