/** Errors that the run has caused itself are none of the game's. */
export const plannedFault = 'A fault on purpose';
